import type { Page } from '@playwright/test';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { LINK_TOKEN } from '../../sandbox/areas/session/accounts';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing, Plan, Project } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { GET_SPECIFIC_REQUIREMENT } from '../../src/services/endpoints/requirements';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { openLink, recorded } from '../support/door';
import { goTo, start } from '../support/openAt';
import { expect, open, test } from '../support/test';
import { shownPage } from './steps';

const world = createWorld();
const home = world.find(EXAMPLES.detailed) as Listing;
const [toHome, toUnit, toPlot] = [
  EXAMPLE_LINKS.signInForListing[0],
  EXAMPLE_LINKS.signInForUnit[0],
  EXAMPLE_LINKS.signInForPlot[0],
];

/** Who is signed in, in the More tab. */
const owner = (page: Page) => page.getByTestId('userProfile');
const seller = (page: Page) => page.getByTestId('sellerInfo');

test('a link that starts the app signs a guest in and shows the advertiser of their home', async ({
  page,
}) => {
  await open(page, `/?link=${encodeURIComponent(toHome)}`, { language: 'en' });
  await expect(seller(page)).toContainText(home.title.en);
  await expect(seller(page).getByRole('button', { name: 'Call' })).toBeVisible();
  expect(page.url()).not.toContain(LINK_TOKEN);
  const told = JSON.stringify(await recorded(page));
  expect(told).toContain('redirected_from_signin_deeplink');
  expect(told).not.toContain(LINK_TOKEN);

  // It may have been somebody else's link.
  await expect(page.getByRole('alert')).toContainText('Signed in as Noura Saad Ali Alharbi');
  await page.getByRole('button', { name: 'Not your account? Sign out' }).click();
  await expect(page.getByText('Signed in as')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page).toHaveURL(/more$/);
});

test('who is signed out at the page of a reminder’s link stays out of its account', async ({
  page,
  backEnd,
}) => {
  await start(page);
  await openLink(page, '/link/mmlandingpage?id=9112&source=wa_submit_requirement');
  await expect(page.getByRole('button', { name: 'Not your account? Sign out' })).toBeVisible();
  // It asks as a guest whom the answer signs in, and then as the person.
  const asked = () => backEnd.requests(GET_SPECIFIC_REQUIREMENT);
  await expect.poll(asked).toHaveLength(2);
  await backEnd.steer('POST', 'endSessions');
  // Back in the foreground, the app asks for news.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect.poll(asked).toHaveLength(3);
  expect((await asked()).filter(({ query }) => query.source)).toHaveLength(1);
});

for (const [part, link, id] of [
  ['unit', toUnit, 250_000],
  ['plot', toPlot, 350_000],
] as const)
  test(`the link of a ${part} shows what it belongs to, also over an open sign-in`, async ({ page }) => {
    await open(page, '/more', { language: 'en' });
    await page.getByRole('button', { name: 'Sign in' }).click();
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    await openLink(page, link);
    await expect(seller(page)).toContainText((world.find(id) as Project | Plan).title.en);
    await page.goBack();
    await expect(owner(page)).toContainText('Noura Saad Ali Alharbi');
    await expect(page.getByLabel('Mobile number')).toBeHidden();
  });

test('an expired link leads to the phone number each time, and one without its home stays', async ({
  page,
  backEnd,
}) => {
  const failed = page.getByText('The sign-in link did not work. Please use your mobile number.');
  await open(page, '/more', { language: 'en' });
  await page.getByRole('button', { name: 'Sign in' }).waitFor();
  for (const _ of ['first', 'again']) {
    await openLink(page, toHome.replace(LINK_TOKEN, 'expired'));
    await expect(failed).toBeVisible();
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    await page.getByRole('alert').getByRole('button', { name: 'Close' }).click();
    await expect(failed).toBeHidden();
  }
  await page.goBack();

  await backEnd.fault(RESOLVE_DEEPLINK_URL.replace(/\?.*/, ''), { status: 404 });
  await openLink(page, toUnit);
  await expect(owner(page)).toContainText('Noura Saad Ali Alharbi');
  await expect(page.getByText('Signing you in…')).toBeHidden();
  await expect(page).toHaveURL(/more$/);
});

test('links over a form ask a guest to sign in once, and Back leads through them to what was typed', async ({
  page,
}) => {
  test.slow();
  // By role: covered pages keep a field of that name.
  const number = page.getByRole('textbox', { name: 'Mobile number' });
  await start(page);
  await goTo(page, routes.POST_SHARE_REQUIREMENT, { isHomePage: true });
  await page.getByRole('radio', { name: 'Rent' }).click();
  await openLink(page, EXAMPLE_LINKS.ownListings[0]);
  await expect(number).toBeVisible();
  await openLink(page, EXAMPLE_LINKS.listing[0]);
  await expect(page.getByTestId('detailPage')).toBeVisible();
  await openLink(page, EXAMPLE_LINKS.requirements[0]);
  await number.fill(PEOPLE.resident);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('Verification code').fill('1234');

  const name = async () => (await shownPage(page)).name;
  await expect.poll(name).toBe(routes.MY_REQUIREMENTS_PAGE_ROUTE);
  await openLink(page, EXAMPLE_LINKS.microsite[0]);
  await expect.poll(name).toBe(routes.MM_MICROSITE_ROUTE);
  await openLink(page, EXAMPLE_LINKS.matched[0]);
  await expect.poll(name).toBe(routes.MATCHMAKER_SUCCESS_REVAMP);
  for (const beneath of [
    routes.MM_MICROSITE_ROUTE,
    routes.MY_REQUIREMENTS_PAGE_ROUTE,
    routes.PROPERTY_DETAIL_PAGE_ROUTE,
    routes.POST_SHARE_REQUIREMENT,
  ]) {
    await page.goBack();
    await expect.poll(name).toBe(beneath);
  }
  await expect(page.getByRole('radio', { name: 'Rent' })).toBeChecked();
});

test('after an expired link, who signs in by phone number still gets to the advertiser', async ({ page }) => {
  await open(page, '/more', { language: 'en' });
  await page.getByRole('button', { name: 'Sign in' }).waitFor();
  await openLink(page, toHome.replace(LINK_TOKEN, 'expired'));
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('500000003');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill('1234');
  // Whoever remembers another number begins anew, for the same purpose.
  await page.getByRole('link', { name: 'Sign in' }).click();
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('500000002');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill('1234');
  await expect(seller(page)).toContainText(home.title.en);
  await page.goBack();
  await expect(owner(page)).toContainText('Khalid Alotaibi');
});
