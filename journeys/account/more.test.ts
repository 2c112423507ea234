import type { Page } from '@playwright/test';
import { DELETE_ACCOUNT_URL } from '../../src/services/endpoints/account';
import { LOGOUT_API_URL } from '../../src/services/endpoints/session';
import { openLink } from '../support/door';
import { holdBack, pressBack } from '../support/moments';
import { start } from '../support/openAt';
import { expect, open, signedIn, test } from '../support/test';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** What each card of the menu holds, and the page that each entry opens. */
const MENU: Record<string, Record<string, RegExp>> = {
  Properties: {
    'Search Residential': /search-revamp-route-v2$/,
    'Search Commercial': /search-revamp-route-v2$/,
    'Contacted and Seen': /user-activity-page-route$/,
    'Saved Properties': /saved-items-page-route$/,
    'My Bookings': /muhakatat-mybookings-page$/,
  },
  Auctions: {
    'Registered Auctions': /registered-auctions-page-route$/,
    'Followed Auctions': /registered-auctions-page-route$/,
    'Auctions eWallet': /wallet-design$/,
  },
  'Manage your properties': {
    'My Properties': /post-property-my-list-page-route$/,
    'Add Property': /post-property-on-boarding-page$/,
  },
};

for (const [card, entries] of Object.entries(MENU))
  test(`${card}: every entry opens its page`, async ({ page, backEnd }) => {
    await signedIn(page, backEnd);
    await open(page, '/more', { language: 'en' });
    await press(page, card);
    for (const [entry, address] of Object.entries(entries)) {
      await press(page, entry);
      await expect(page).toHaveURL(address);
      await page.goBack();
      await expect(page).toHaveURL(/more$/);
    }
  });

test('a search that the menu opens is closed onto the menu', async ({ page }) => {
  await open(page, '/more', { language: 'en' });
  await press(page, 'Properties');
  await press(page, 'Search Commercial');
  await press(page, 'Close');
  await expect(page).toHaveURL(/more$/);
});

test('a guest finds what is open to all, and the way to sign in', async ({ page }) => {
  await open(page, '/more', { language: 'en' });
  await press(page, 'Properties');
  await expect(page.getByRole('button', { name: 'Saved Properties' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'My Bookings' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'Manage your properties' })).toBeHidden();
  await press(page, /^Auctions/);
  await expect(page).toHaveURL(/auctions$/);
});

test('speaks the other language after one press, on the same page', async ({ page }) => {
  await open(page, '/more');
  await press(page, /English/);
  await expect(page.getByRole('button', { name: 'Help and support' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await press(page, /عربي/);
  await expect(page.getByRole('button', { name: 'المساعدة والدعم' })).toBeVisible();
});

async function deleteAccount(page: Page, reason: string) {
  await open(page, '/more', { language: 'en' });
  await page.getByTestId('userProfile').click();
  await press(page, 'Account settings');
  await press(page, 'Delete account');
  await expect(page.getByRole('button', { name: 'Delete', exact: true })).toBeDisabled();
  await page.getByLabel('Why are you leaving?').fill(reason);
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await press(page, 'Delete my account');
}

/** The message may disappear while the home page loads, so it is enough that the message has appeared. */
const isTold = (page: Page) => expect(page.getByText('Your account has been deleted').first()).toBeAttached();

test('a refused deletion says why and keeps what was typed', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000001');
  await deleteAccount(page, ' I found a home ');
  await expect(page.getByText('Withdraw the money in your e-wallet first.')).toBeVisible();
  await expect(page.getByLabel('Why are you leaving?')).toHaveValue(' I found a home ');
  const [sent] = await backEnd.requests('user/persona');
  expect(sent?.body).toEqual({ reason: ' I found a home ' });
});

test('a deleted account is gone, also after a restart', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000002');
  const letGo = await holdBack(page, DELETE_ACCOUNT_URL);
  await deleteAccount(page, 'I found a home');
  // A user who presses Back meanwhile still learns that the account was deleted.
  await page.getByTestId('loader').waitFor();
  await pressBack(page);
  letGo();
  await isTold(page);
  await expect(page).toHaveURL(/home-page$/);
  expect(await backEnd.requests(LOGOUT_API_URL)).toEqual([]);
  await backEnd.steer('DELETE', 'log');
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  expect(await backEnd.requests('access-token')).toEqual([]);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/Khalid|500000002/);
});

test('whoever leaves a slow deletion early is signed out all the same, and told', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await signedIn(page, backEnd, '500000002');
  const letGo = await holdBack(page, DELETE_ACCOUNT_URL);
  await deleteAccount(page, 'I found a home');
  const loader = page.getByTestId('loader');
  await loader.waitFor();
  await page.clock.runFor(13_000);
  await expect(loader).toContainText('longer than usual');
  await loader.getByRole('button', { name: 'Back' }).click();
  await expect(loader).toHaveCount(0);
  letGo();
  await isTold(page);
  await expect(page).toHaveURL(/home-page$/);
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/Khalid|500000002/);
});

test('signs out after a question, and leaves no search to the next person', async ({ page, backEnd }) => {
  const search = (place: string) => page.getByRole('heading', { name: `for sale in ${place}` });
  await signedIn(page, backEnd);
  await start(page);
  await openLink(page, '/link/search?cityid=273');
  await expect(search('Riyadh')).toBeVisible();
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('userProfile').click();
  await press(page, 'Log Out');
  await press(page, 'Cancel');
  await press(page, 'Log Out');
  await page.getByRole('button', { name: 'Log Out' }).last().click();
  await expect(page.getByText('You have been successfully logged out')).toBeVisible();
  await expect(page).toHaveURL(/more$/);
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(search('Saudi Arabia')).toBeVisible();
});
