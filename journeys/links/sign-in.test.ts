import type { Page } from '@playwright/test';
import { cardOf } from '../../sandbox/areas/listings/cards';
import { LINK_TOKEN } from '../../sandbox/areas/session/accounts';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing, Project } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { listingView, shareLink } from '../../src/domain/listing/listing';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { expect, open, test } from '../support/test';

const world = createWorld();
const home = world.find(EXAMPLES.media) as Listing;
const project = world.find(DEVELOPMENTS.mixedProject) as Project;
const reader = { language: 'en', say: (en: string) => en, origin: 'http://localhost' } as const;

/** The link that an advertiser's message carries. */
function linkTo(offer: Listing, token: string, parent?: Project) {
  const redi_url = shareLink(
    listingView(cardOf(offer, reader), parent && { kind: 'unit', parent: parent.id }),
  );
  const [entType, srcPage] = parent ? ['96', '923'] : ['95', '921'];
  const query = { auth_token: token, entId: String(offer.id), entType, srcPage, redi_url };
  return `https://selvar.example/en/sign-in?${new URLSearchParams(query)}`;
}

type Scope = { testDoor: { openLink: (address: string) => void; recorder: unknown[] } };
const follow = (page: Page, link: string) =>
  page.evaluate(address => (globalThis as unknown as Scope).testDoor.openLink(address), link);
const seller = (page: Page) => page.getByTestId('sellerInfo');

test('a link that starts the app signs a guest in and shows the advertiser of their home', async ({
  page,
}) => {
  await open(page, `/more?link=${encodeURIComponent(linkTo(home, LINK_TOKEN))}`, { language: 'en' });
  await expect(seller(page)).toContainText(home.title.en);
  await expect(seller(page).getByRole('button', { name: 'Call' })).toBeVisible();
  expect(page.url()).not.toContain(LINK_TOKEN);
  const told = await page.evaluate(() => JSON.stringify((globalThis as unknown as Scope).testDoor.recorder));
  expect(told).toContain('redirected_from_signin_deeplink');
  expect(told).not.toContain(LINK_TOKEN);

  await page.goBack();
  await expect(page.getByText('Noura Saad Ali Alharbi')).toBeVisible();
});

test('a unit’s link shows its project, also over an open sign-in', async ({ page }) => {
  await open(page, '/more', { language: 'en' });
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect(page.getByLabel('Mobile number')).toBeVisible();
  await follow(page, linkTo(project.units[1]!, LINK_TOKEN, project));
  await expect(seller(page)).toContainText(project.title.en);
  await page.goBack();
  await expect(page.getByText('Noura Saad Ali Alharbi')).toBeVisible();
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
    await follow(page, linkTo(home, 'expired'));
    await expect(failed).toBeVisible();
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    await page.getByRole('alert').getByRole('button', { name: 'Close' }).click();
    await expect(failed).toBeHidden();
  }
  await page.goBack();

  await backEnd.fault(RESOLVE_DEEPLINK_URL.replace(/\?.*/, ''), { status: 404 });
  await follow(page, linkTo(project.units[1]!, LINK_TOKEN, project));
  await expect(page.getByText('Noura Saad Ali Alharbi')).toBeVisible();
  await expect(page.getByText('Signing you in…')).toBeHidden();
  await expect(page).toHaveURL(/more$/);
});
