import type { Page } from '@playwright/test';
import { AUCTIONS, BROKERS_AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import { INVOICE_SERVICE_CHARGE } from '../../src/domain/money/invoices';
import { NOTIFY_AUCTION__URL } from '../../src/services/endpoints/auctions';
import { ABSHER_USER_INFO_POST_URL } from '../../src/services/endpoints/identity';
import { PAYMENT_CHECKOUT_URL, PAYMENT_STATUS_URL } from '../../src/services/endpoints/payments';
import { SADAD_CREATE_INVOICE, SADAD_INVOICE_LISTING } from '../../src/services/endpoints/payouts';
import { DEV_AUCTION_REGISTRATION_WALLET } from '../../src/services/endpoints/wallet';
import { atCardPage, bankPage } from '../payments/steps';
import { button, heading } from '../support/find';
import { passIdentityCheck } from '../support/identity';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, settled, signedIn, test } from '../support/test';
import { toBids } from '../support/toBids';
import { turnTo } from '../support/turnTo';

const OWNER = '500000001';
const DEVELOPER = '500000007';
const RESIDENT = '500000005';
const UNVERIFIED = '500000002';

const openAuction = (page: Page, auctionId: number) =>
  openAt(page, 'AUCTION_DETAILS_PAGE_ROUTE', { params: { auctionId } });
const sheet = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });
const sent = async (backEnd: BackEnd, path: string) => (await backEnd.requests(path)).length;

test('a deposit is paid from a new wallet that was topped up for it, once', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, DEVELOPER);
  await openAuction(page, AUCTIONS.upcoming);
  await button(page, 'Register').click();
  await expect(heading(page, 'Two steps to take part')).toBeVisible();
  await button(page, 'Create e-wallet').click();
  await page.getByRole('checkbox').click();
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await button(page, 'Create e-wallet').click();

  // Back at the auction, the registration goes on by itself, also after a moment without a connection.
  await expect(page.getByText('Your e-wallet is ready.')).toBeVisible();
  await expect(page.getByText('You need SAR 500 more')).toBeVisible();
  // The wallet gets money while the user is in the bank's app.
  await turnTo(page, 'hidden');
  await backEnd.steer('POST', `ledger/${DEVELOPER}`, { available: 100 });
  await turnTo(page, 'visible');
  await expect(page.getByText('You need SAR 400 more')).toBeVisible();
  await backEnd.steer('POST', `ledger/${DEVELOPER}`, { available: 300 });
  await button(page, 'Refresh').click();
  await expect(page.getByText('You need SAR 200 more')).toBeVisible();
  await button(page, 'Add money').click();
  await expect(page.getByText('SAR 219')).toBeVisible();
  const unconfirmed = page.getByText('We couldn’t confirm your invoice');
  await backEnd.fault(SADAD_CREATE_INVOICE, { lost: true, times: 1 });
  await button(page, 'Create SADAD invoice').click();
  await expect(unconfirmed).toBeVisible();
  await button(page, 'Create SADAD invoice').click();
  await expect(heading(page, 'You have an unpaid invoice')).toBeVisible();
  await expect(unconfirmed).toBeHidden({ timeout: 1000 });
  await button(page, 'Back to auction').click();
  await button(page, 'Register').click();
  await expect(heading(page, 'You have an unpaid invoice')).toBeVisible();
  await button(page, 'Back to auction').click();

  await backEnd.steer('POST', 'invoice', {});
  await button(page, 'Register').click();
  await button(page, 'Register now').dblclick();
  await page.getByLabel('Verification code').fill('1234');
  await expect(heading(page, 'You are registered')).toBeVisible();
  await button(page, 'Done').click();
  await expect(button(page, 'Registered')).toBeDisabled();
  expect(await sent(backEnd, DEV_AUCTION_REGISTRATION_WALLET)).toBe(1);
  expect(await backEnd.steer('GET', `ledger/${DEVELOPER}`)).toMatchObject({ available: 0, blocked: 500 });
  await settled(page);
  await page.getByTestId('auctionStatusAlert').getByRole('button').click();
  await expect(sheet(page, 'Transaction details')).toContainText('500 SAR on hold');
});

test('who tops up the wallet for a live auction is not asked for a card as well', async ({
  page,
  backEnd,
}) => {
  const { token } = await signedIn(page, backEnd);
  const [auctionId] = BROKERS_AUCTIONS;
  await backEnd.steer('POST', `ledger/${OWNER}`, { available: 0 });
  // The smaller invoice is from a time when the wallet held more money.
  for (const depositAmount of [5000, 400]) {
    const invoice = { depositAmount, taxedAmount: depositAmount + INVOICE_SERVICE_CHARGE, auctionId };
    await backEnd.ask(SADAD_CREATE_INVOICE, invoice, token);
  }
  await openAt(page, 'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE', { auctionId });
  await backEnd.fault(SADAD_INVOICE_LISTING, { status: 500, times: 1 });
  await button(page, 'Place a bid').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Place a bid').click();
  await expect(heading(page, 'You have an unpaid invoice')).toBeVisible();
  await expect(page.getByText('SAR 5,019')).toBeVisible();
  await button(page, 'Back to auction').click();

  // Once the wallet covers the deposit, the invoice need not be paid.
  await backEnd.steer('POST', `ledger/${OWNER}`, { available: 5000 });
  await button(page, 'Place a bid').click();
  await button(page, 'Register now').click();
  await page.getByLabel('Verification code').fill('1234');
  await button(page, 'Done').click();
  await button(page, 'Place a bid').click();
  await expect(sheet(page, 'Confirm your bid')).toBeVisible();
});

test('a guest without an account asks to be told when registration opens', async ({ page, backEnd }) => {
  test.slow();
  await openAuction(page, AUCTIONS.upcomingClosed);
  await button(page, 'Got it').click();
  await button(page, 'Register').click();
  await expect(sheet(page, 'Get notified')).not.toContainText('Hold the deposit');
  await button(page, 'Sign in to continue').click();
  await page.getByLabel('Mobile number').fill('512345678');
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await page.getByLabel('Full name').fill('Huda Salem');
  await page.getByLabel('Email').fill('huda@mail.example');
  await page.getByRole('checkbox').click();
  await button(page, 'Continue').click();

  await button(page, 'Verify my identity').click();
  await passIdentityCheck(page, backEnd);
  await expect(sheet(page, 'Get notified')).toContainText('We will let you know when registration opens.');
  await button(page, 'Done').click();
  await expect(button(page, 'We will notify you')).toBeDisabled();
  expect(await sent(backEnd, NOTIFY_AUCTION__URL)).toBe(1);
});

test('a guest who bids signs in, holds the deposit on a card, and comes to the bid', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await openAuction(page, AUCTIONS.live);
  await button(page, 'Got it').click();
  await toBids(page);
  await button(page, 'Place a bid').click();
  await expect(sheet(page, 'Register for the auction')).toContainText(/Sign in.*Verify.*Hold the deposit/);
  await button(page, 'Sign in to continue').click();
  await expect(page.getByTestId('sheetShade')).toHaveCount(0);
  await page.getByLabel('Mobile number').fill(RESIDENT);
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');

  await button(page, 'Hold the deposit').click();
  const cards = sheet(page, 'Hold the deposit');
  await cards.getByRole('radio', { name: /card/i }).click();
  await button(page, 'Continue to payment').click();
  await atCardPage(page, 'Let the bank refuse the card');
  await expect(cards).toContainText('Your bank refused the card.');

  // The app's first request for the payment's status fails. The app asks again, and opens no second order.
  await button(page, 'Continue to payment').click();
  await bankPage(page).waitFor();
  await backEnd.fault(PAYMENT_STATUS_URL, { status: 500, times: 1 });
  await atCardPage(page, 'Pay 500 SAR');
  await Promise.all([
    expect(page.getByText('Your deposit is held and you are registered for the auction')).toBeVisible(),
    expect(sheet(page, 'Confirm your bid')).toContainText('480 SAR'),
  ]);
  expect(await sent(backEnd, PAYMENT_CHECKOUT_URL)).toBe(2);
  expect(await sent(backEnd, PAYMENT_STATUS_URL)).toBe(4);

  // The auction's page then leads to the deposit.
  await button(page, 'Cancel').click();
  await expect(page.getByTestId('sheetShade')).toHaveCount(0);
  await button(page, 'Close').click();
  await settled(page);
  await page.getByTestId('auctionStatusAlert').getByRole('button').click();
  await expect(sheet(page, 'Transaction details')).toContainText('XXXX XXXX XXXX 4417');
});

test('whoever leaves the identity check is still at that step, and then goes on to the promised one', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, UNVERIFIED);
  await openAuction(page, AUCTIONS.live);
  await toBids(page);
  await button(page, 'Place a bid').click();
  await button(page, 'Verify my identity').click();
  await expect(heading(page, 'IAM Verification')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Place a bid').click();
  await expect(button(page, 'Verify my identity')).toBeVisible();
  expect(await sent(backEnd, ABSHER_USER_INFO_POST_URL)).toBe(0);

  await button(page, 'Verify my identity').click();
  await passIdentityCheck(page, backEnd);
  await expect(button(page, 'Hold the deposit')).toBeVisible();
});
