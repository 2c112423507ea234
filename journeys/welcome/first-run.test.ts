import type { Page } from '@playwright/test';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { openLink } from '../support/door';
import { button } from '../support/find';
import { back, goTo } from '../support/openAt';
import { expect, open, signedIn, test, visited } from '../support/test';

const radio = (page: Page, name: string) => page.getByRole('radio', { name });
const ways = (page: Page) =>
  page.getByRole('button', { name: /^(Buy & Rental Listings|Auctions|Matchmaker|Add Listing)/ });
const welcome = (page: Page) => page.getByRole('heading', { name: /^(Welcome to|مرحبًا بك)/ });
const tabs = (page: Page) => page.getByRole('tablist');

/** A new installation. */
async function install(page: Page, language?: 'en') {
  await open(page, '/', { isFirst: true, language });
  await expect(welcome(page)).toBeVisible();
}

test('a new person says what they look for, and sees those homes from then on', async ({ page, backEnd }) => {
  await install(page, 'en');
  await expect(ways(page)).toHaveCount(4);
  await expect(tabs(page)).toBeHidden();

  await button(page, /^Buy & Rental Listings/).click();
  await expect(radio(page, 'Buy')).toBeChecked();
  await expect(radio(page, 'Residential')).toBeChecked();
  await back(page);
  await button(page, /^Buy & Rental Listings/).click();
  await radio(page, 'Rent').click();
  await radio(page, 'Commercial').click();
  await button(page, 'Continue').click();
  await page
    .getByRole('button', { name: /^Jeddah/ })
    .first()
    .click();
  expect(await backEnd.requests(PROPERTIES_FILTER_URL_V6)).toEqual([]);
  await button(page, 'Show homes').click();

  const home = page.getByTestId('virediroCard').first();
  await expect(home).toBeVisible();
  const [asked] = await backEnd.requests(PROPERTIES_FILTER_URL_V6);
  expect(asked?.body).toMatchObject({ propertyFor: 'rent', type: 'commercial', cityId: 274 });
  await page.reload();
  await expect(home).toBeVisible();
  await expect(welcome(page)).toBeHidden();
});

test('the welcome speaks the other language, and waits while a link shows a home', async ({ page }) => {
  await install(page);
  await button(page, 'English').click();
  await expect(button(page, 'العربية')).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');

  await openLink(page, EXAMPLE_LINKS.listing[0]);
  const title = (createWorld().find(EXAMPLES.detailed) as Listing).title.en;
  await expect(page.getByText(title).first()).toBeVisible();
  await page.goBack();
  await expect(tabs(page)).toBeVisible();
  await expect(welcome(page)).toBeHidden();

  await page.goto('/');
  await expect(welcome(page)).toBeVisible();
});

test('a guest who would rather not sign in to add a listing goes on to the home page', async ({ page }) => {
  await install(page, 'en');
  await button(page, /^Add Listing/).click();
  await expect(page.getByLabel('Mobile number')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/home-page$/);
  await page.goBack();
  await expect(tabs(page)).toBeVisible();
  await expect(welcome(page)).toBeHidden();
});

for (const [way, shown] of [
  [/^Auctions/, (page: Page) => page.getByRole('tab', { name: 'Auctions', selected: true })],
  [/^Matchmaker/, (page: Page) => button(page, /Share your requirement/)],
] as const)
  test(`the way ${way.source} ends the first run, and back leads to the homes`, async ({ page }) => {
    await install(page, 'en');
    await button(page, way).click();
    await expect(shown(page)).toBeVisible();
    await page.goBack();
    await expect(page.getByTestId('virediroCard').first()).toBeVisible();
    await expect(welcome(page)).toBeHidden();
  });

test('whoever has signed in to add a listing is past the first run', async ({ page }) => {
  await install(page, 'en');
  await button(page, /^Add Listing/).click();
  await page.getByLabel('Mobile number').pressSequentially('500000005');
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(page.getByLabel('Mobile number')).toBeHidden();
  await expect(page).toHaveURL(/\/post-property-on-boarding-page$/);
  await page.goBack();
  await expect(tabs(page)).toBeVisible();
  await expect(welcome(page)).toBeHidden();
});

test('the price estimate is promoted once, to somebody who compares homes', async ({ page }) => {
  const seen = Array.from({ length: 10 }, (_, place) => ({ id: 100_010 + place, propIdentityType: 95 }));
  await visited(page, { personalizeDataReducer: { lastSeenItems: seen } });
  await open(page, '/', { language: 'en' });
  const home = page.getByTestId('virediroCard').first();
  const promotion = page.getByRole('dialog', { name: 'what a home is worth' });
  const look = async () => {
    await goTo(page, 'PROPERTY_DETAIL_PAGE_ROUTE', { params: { id: EXAMPLES.deal } });
    await expect(button(page, 'Call')).toBeVisible();
    // Whoever leaves before the promotion's picture is known meets it on their next return.
    await page.waitForFunction(() =>
      JSON.stringify(window.testDoor.store.getState()).includes('"promptImage":"'),
    );
    await page.goBack();
  };
  await expect(home).toBeVisible();
  await expect(promotion).toBeHidden();
  await look();
  await promotion.getByRole('button', { name: 'Close' }).click();
  await expect(promotion).toBeHidden();
  await look();
  await expect(home).toBeVisible();
  await expect(promotion).toBeHidden();
});

test('the plus sheet leads to the requirements of somebody who has some', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000005');
  await open(page, '/', { language: 'en' });
  await expect.poll(async () => (await backEnd.requests('requirement')).length).toBeGreaterThan(0);
  await button(page, 'Add').click();
  await page.getByTestId('PP_CLICK').click();
  await expect(page).toHaveURL(/\/my-requirements/);
});
