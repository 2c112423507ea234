import type { Page } from '@playwright/test';
import {
  FIRST_WALLET_WITHDRAW_INITIATE,
  SADAD_CREATE_INVOICE,
  WALLET_IMAGE_UPLOAD,
} from '../../src/services/endpoints/payouts';
import {
  WALLET_CREATE_URL,
  WALLET_DETAILS_URL,
  WALLET_TRANSACTION_HISTORY,
  WALLET_WITHDRAW_REQUEST_URL,
} from '../../src/services/endpoints/wallet';
import { button, press } from '../support/find';
import { passIdentityCheck } from '../support/identity';
import { leaveSlow } from '../support/moments';
import { type BackEnd, expect, open, signedIn, test } from '../support/test';
import { turnTo } from '../support/turnTo';

const OWNER = '500000001';
const NEWCOMER = '500000002';
const BROKER = '500000004';
/** Has no wallet yet. */
const VERIFIED = '500000005';

const balance = (page: Page) => page.getByTestId('walletBalance').filter({ visible: true }).first();
const history = (page: Page) => page.getByTestId('walletHistory').getByRole('button', { name: / at \d\d:/ });

async function signIn(page: Page, phone: string) {
  await press(page, /Sign in/);
  await page.getByLabel('Mobile number').fill(phone);
  await press(page, 'Continue');
  await page.getByLabel('Verification code').fill('1234');
}

/** Checks the amounts and the number of entries in the ledger, and that the dashboard shows these amounts. */
async function expectBooks(
  page: Page,
  backEnd: BackEnd,
  phone: string,
  books: [available: number, blocked: number, entries: number],
) {
  const { available, blocked, entries } = await backEnd.steer('GET', `ledger/${phone}`);
  expect([available, blocked, entries.length]).toEqual(books);
  await expect(balance(page)).toHaveText(`SAR ${available.toLocaleString('en')}`);
  await expect(page.getByRole('button', { name: / on hold$/ })).toHaveText(
    blocked ? [`SAR ${blocked.toLocaleString('en')} on hold`] : [],
  );
}

/** Withdraws money, with a double tap on the way, and returns to the dashboard. */
async function withdraw(page: Page, amount: string) {
  await press(page, 'Withdraw');
  await page.getByRole('textbox', { name: 'Amount' }).fill(amount);
  await button(page, 'Request withdrawal').dblclick();
  await page.getByLabel('Verification code').fill('1234');
  await press(page, 'Done');
}

async function openFromMore(page: Page) {
  await page
    .getByRole('button', { name: /^Auctions/ })
    .first()
    .click();
  await press(page, /Auctions eWallet/);
}

test('a first wallet is created once, after the terms and the identity check', async ({ page, backEnd }) => {
  test.slow();
  // The dashboard sends a user without a wallet to the introduction.
  await open(page, '/wallet-design', { language: 'en' });
  await signIn(page, NEWCOMER);
  await press(page, 'Create e-wallet');
  await expect(page.getByText('Please confirm this')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Please confirm this')).toBeHidden();
  expect(await backEnd.requests('raduz/create')).toEqual([]);

  await page.getByRole('link', { name: 'Terms and conditions' }).click();
  await expect(page.frameLocator('iframe').getByText('Your balance')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  await page.getByText('I agree to').click({ position: { x: 5, y: 5 } });
  await expect(page.getByRole('checkbox')).toBeChecked();

  await backEnd.fault('raduz/create', { body: { status: false, message: 'The bank is busy.' }, times: 1 });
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

test('a wallet whose creation got no answer opens all the same', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, VERIFIED);
  await open(page, '/introe-wallet-page', { language: 'en' });
  await page.getByRole('checkbox').click();
  await backEnd.fault(WALLET_DETAILS_URL, { body: { status: true, data: { isWallet: true } } });
  await backEnd.fault('raduz/create', { drop: true });
  await press(page, 'Create e-wallet');
  await expect(page).toHaveURL(/wallet-design$/);
  await expect(balance(page)).toHaveText('SAR 0.00');

  // The wallet gets money while the user is in the bank's app.
  await turnTo(page, 'hidden');
  await backEnd.steer('POST', `ledger/${VERIFIED}`, { available: 300 });
  await turnTo(page, 'visible');
  await expect(balance(page)).toHaveText('SAR 300');
});

test('the history pages, filters and explains its movements and the hold', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  await history(page).nth(9).scrollIntoViewIfNeeded();
  await expect(history(page)).toHaveCount(13);

  await press(page, /^Withdrawal failed/);
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('Request number: 60002');
  await expect(sheet).toContainText('Reason: The bank refused the transfer.');
  await expect(sheet).not.toContainText('Transaction ID');
  await press(page, 'Close');
  await press(page, /^Debited/);
  const download = page.waitForEvent('download');
  await press(page, 'Download invoice');
  expect((await download).suggestedFilename()).toBe('invoice.pdf');

  await press(page, /^Filters/);
  await page.getByRole('checkbox', { name: 'Returned' }).click();
  await page.getByRole('checkbox', { name: 'Added' }).click();
  await press(page, 'Apply');
  await expect(history(page)).toHaveCount(6);
  await expect(button(page, /^Filters/)).toContainText('2');
  const asked = await backEnd.requests('transaction-history');
  expect(asked.at(-1)?.body).toEqual({
    page: 0,
    pageSize: 10,
    status: ['credited', 'small_credited', 'reversed'],
  });

  // The sheet lists the current hold, although the filter hides it, but not the three that have ended.
  await press(page, /SAR 5,000 on hold/);
  await expect(sheet.getByText(/^For auction/)).toHaveText(['For auction 1']);
  await press(page, 'Close');

  await press(page, /Help/);
  await press(page, /Contact us/);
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
  await press(page, 'Withdraw');
  await expect(page).toHaveURL(/wallet-withdraw-page-route$/);
});

test('a slow withdrawal stands in the whole history, which can be filtered again meanwhile', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  const filter = async () => {
    await press(page, /^Filters/);
    await page.getByRole('checkbox', { name: 'Returned' }).click();
    await press(page, 'Apply');
    await expect(history(page)).toHaveCount(2);
  };
  await filter();
  await backEnd.fault(WALLET_WITHDRAW_REQUEST_URL, { lateMs: 60_000 });
  await press(page, 'Withdraw');
  await page.getByRole('textbox', { name: 'Amount' }).fill('700');
  await press(page, 'Request withdrawal');
  await page.getByLabel('Verification code').fill('1234');
  await expect.poll(() => backEnd.requests(WALLET_WITHDRAW_REQUEST_URL)).toHaveLength(1);
  await leaveSlow(page);
  await expect(history(page).first()).toContainText('Withdrawal requested');
  await filter();
});

test('the next user gets nothing of the last one’s wallet, and both books add up', async ({
  page,
  backEnd,
}) => {
  test.slow();
  const { token, id } = (await backEnd.signIn(BROKER)).data;
  const iban = 'SA0410000000000000005523';
  await backEnd.ask(WALLET_CREATE_URL, { iban }, token);
  await backEnd.ask(SADAD_CREATE_INVOICE, { depositAmount: 5000, taxedAmount: 5019 }, token);
  await backEnd.steer('POST', 'invoice', {});
  const source = { paymentSourceType: 'wallet', paymentSourceTypeId: id };
  await backEnd.ask(
    FIRST_WALLET_WITHDRAW_INITIATE,
    { ...source, iban, isConcede: true, amount: 1000 },
    token,
  );

  await signedIn(page, backEnd, OWNER);
  await open(page, '/more', { language: 'en' });
  await openFromMore(page);
  await withdraw(page, '1,500');
  await expectBooks(page, backEnd, OWNER, [23_000, 5000, 14]);

  await test.step('the owner uploads a proof', async () => {
    await press(page, 'Withdraw');
    await press(page, 'View account details');
    await press(page, 'Edit details');
    await page.getByRole('textbox', { name: 'IBAN' }).fill('SA0380000000608010167519');
    await press(page, 'Verify');
    await press(page, /Upload proof of the IBAN/);
    const chooser = page.waitForEvent('filechooser');
    await press(page, /PDF/);
    await (await chooser).setFiles('sandbox/areas/content/papers/licence.en.pdf');
    await expect(button(page, /^Delete, licence/)).toBeVisible();
    await expect.poll(() => backEnd.requests(WALLET_IMAGE_UPLOAD)).toHaveLength(1);
  });

  // The owner's history is fetched now, and reaches the app only once the broker's wallet shows.
  let release = () => {};
  const released = new Promise<void>(done => {
    release = done;
  });
  const fetched = new Promise<void>(done => {
    page.route(
      `**${WALLET_TRANSACTION_HISTORY}`,
      async route => {
        const response = await route.fetch();
        done();
        await released;
        await route.fulfill({ response });
      },
      { times: 1 },
    );
  });
  await press(page, 'Back');
  await expect(page).toHaveURL(/wallet-withdraw-page-route$/);
  await press(page, 'Back');
  await fetched;
  await press(page, 'Back');
  await page.getByTestId('userProfile').click();
  await press(page, /Log Out/);
  await page
    .getByRole('dialog')
    .or(page.getByRole('alertdialog'))
    .getByRole('button', { name: 'Log Out' })
    .click();
  await signIn(page, BROKER);
  await expect(page).toHaveURL(/more$/);
  await openFromMore(page);
  await expect(history(page)).toHaveCount(2);
  release();
  await press(page, /^Withdrawal requested/);
  await expect(page.getByRole('dialog')).toContainText('SAR 1,000');
  await press(page, 'Close');
  await expect(history(page)).toHaveCount(2);

  await press(page, /^View SADAD invoices/);
  await expect(page.getByRole('button', { name: /^9100/ })).toHaveCount(1);
  await press(page, 'Back');
  await withdraw(page, '250');
  const payouts = await backEnd.requests(WALLET_WITHDRAW_REQUEST_URL);
  expect(payouts).toHaveLength(2);
  expect(payouts[1]?.body).toMatchObject({ ...source, amount: 250 });
  expect(JSON.stringify(payouts[1]?.body)).not.toContain('.pdf');
  await expectBooks(page, backEnd, BROKER, [3750, 0, 3]);
  await expect(history(page)).toHaveCount(3);
});
