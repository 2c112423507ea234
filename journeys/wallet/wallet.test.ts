import type { Page } from '@playwright/test';
import { passIdentityCheck } from '../support/identity';
import { expect, open, signedIn, test } from '../support/test';

const NEWCOMER = '500000002';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const balance = (page: Page) => page.getByTestId('walletBalance').filter({ visible: true }).first();
const history = (page: Page) => page.getByTestId('walletHistory').getByRole('button', { name: / at \d\d:/ });

async function signIn(page: Page, phone: string) {
  await press(page, 'Sign in');
  await page.getByLabel('Mobile number').fill(phone);
  await press(page, 'Continue');
  await page.getByLabel('Verification code').fill('1234');
}

async function openFromMore(page: Page) {
  await page
    .getByRole('button', { name: /^Auctions/ })
    .first()
    .click();
  await press(page, 'Auctions eWallet');
}

test('a first wallet is created once, after the terms and the identity check', async ({ page, backEnd }) => {
  await open(page, '/introe-wallet-page', { language: 'en' });
  await signIn(page, NEWCOMER);
  await press(page, 'Create e-wallet');
  await expect(page.getByText('Please confirm this')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Please confirm this')).toBeHidden();
  expect(await backEnd.requests('raduz/create')).toEqual([]);

  await backEnd.fault('raduz/create', { body: { status: false, message: 'The bank is busy.' }, times: 1 });
  await page.getByRole('checkbox').click();
  await press(page, 'Create e-wallet');
  await passIdentityCheck(page, backEnd);
  await expect(page.getByText('The bank is busy.')).toBeVisible();

  await backEnd.fault('raduz/create', { delayMs: 500 });
  await button(page, 'Create e-wallet').dblclick();
  await expect(page.getByText('Your e-wallet is ready!')).toBeVisible();
  await expect(balance(page)).toHaveText('SAR 0.00');
  await expect(page.getByText('No transactions yet')).toBeVisible();
  await expect(button(page, 'Withdraw')).toBeHidden();

  await page.goto('/more');
  await openFromMore(page);
  await expect(balance(page)).toHaveText('SAR 0.00');
  await page.goto('/introe-wallet-page');
  await expect(page).toHaveURL(/wallet-design$/);
  expect(await backEnd.requests('raduz/create')).toHaveLength(2);
});

test('the history pages, filters and explains its movements and the hold', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  await history(page).nth(9).scrollIntoViewIfNeeded();
  await expect(history(page)).toHaveCount(13);

  await press(page, /^Withdrawal failed/);
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('Request ID : 60002');
  await expect(sheet).toContainText('Reason : The bank refused the transfer.');
  await expect(sheet).not.toContainText('Transaction ID');
  await press(page, 'Close');
  await press(page, /^Debited/);
  const download = page.waitForEvent('download');
  await press(page, 'Download invoice');
  expect((await download).suggestedFilename()).toBe('invoice.pdf');

  await press(page, 'Filters');
  await page.getByRole('checkbox', { name: 'Returned' }).click();
  await page.getByRole('checkbox', { name: 'Added' }).click();
  await press(page, 'Apply');
  await expect(history(page)).toHaveCount(6);
  await expect(button(page, /^Filters/)).toContainText('2');
  const asked = await backEnd.requests('transaction-history');
  expect(asked.at(-1)?.body).toEqual({ page: 0, pageSize: 10, status: ['credited', 'reversed'] });

  // The hold is found although the filter hides it, and the three that have ended are not listed.
  await press(page, 'SAR 5,000 on hold');
  await expect(sheet.getByText(/^For auction/)).toHaveText(['For auction 1']);
  await press(page, 'Close');

  await press(page, 'Help');
  await expect(page.getByRole('menuitem')).toHaveCount(4);
  await page.getByRole('menuitem', { name: 'Contact us' }).click();
  await expect(page).toHaveURL(/zaruva-contact/);
});

test('withdraw waits for the payout account, also after a failed balance', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await backEnd.fault('wallet/v1/balance', { status: 500 });
  await open(page, '/wallet-design', { language: 'en' });
  await expect(page.getByText('Your balance could not be updated.')).toBeVisible();
  await expect(balance(page)).toHaveText('SAR —');
  expect(await backEnd.requests('withdraw-status')).toEqual([]);

  await backEnd.mend();
  await backEnd.fault('withdraw-status', { delayMs: 500 });
  await press(page, /^Withdraw$/);
  await expect(page).toHaveURL(/wallet-withdraw-page-route$/);
});
