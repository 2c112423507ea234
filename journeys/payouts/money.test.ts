import path from 'node:path';
import type { Page } from '@playwright/test';
import { AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import {
  FIRST_WALLET_WITHDRAW_INITIATE,
  SADAD_CREATE_INVOICE,
  UPDATE_USER_BANK_DETAILS,
  VERIFY_IBAN_URL,
  WALLET_IMAGE_UPLOAD,
} from '../../src/services/endpoints/payouts';
import {
  GET_BANK_NAME,
  WALLET_CREATE_URL,
  WALLET_WITHDRAW_REQUEST_URL,
  WALLET_WITHDRAW_STATUS_URL,
} from '../../src/services/endpoints/wallet';
import { routes } from '../../src/services/names/routes';
import { button, field, press } from '../support/find';
import { goTo } from '../support/openAt';
import { expect, open, signedIn, test } from '../support/test';

const BROKER = '500000004';
const GOOD_IBAN = 'SA0410000000000000005523';
const FOREIGN_IBAN = 'SA8720000000000000006631';
const OFFLINE_IBAN = 'SA0380000000608010167519';
const LETTER = path.resolve('sandbox/areas/content/papers/licence.en.pdf');

const shows = (page: Page, text: string) => expect(page.getByText(text).last()).toBeVisible();
const balance = (page: Page) => page.getByTestId('walletBalance').first();
const enterCode = (page: Page, code = '1234') => field(page, 'Verification code').fill(code);

async function uploadLetter(page: Page) {
  await press(page, 'Upload proof of the IBAN');
  const chooser = page.waitForEvent('filechooser');
  await press(page, /PDF/);
  await (await chooser).setFiles(LETTER);
}

test('a top-up issues one invoice, whose payment is credited once', async ({ page, context, backEnd }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  await press(page, 'Add money');
  const amount = field(page, 'Amount to add');
  await amount.fill('50');
  await shows(page, 'Enter at least SAR 51');
  await amount.fill('9999982');
  await shows(page, 'The total can’t exceed SAR 10,000,000');
  await press(page, 'Create SADAD invoice');
  await amount.fill('');
  await amount.pressSequentially('12.345');
  await expect(amount).toHaveValue('12,345');
  await shows(page, 'Total SAR 12,364');
  await backEnd.fault(SADAD_CREATE_INVOICE, { delayMs: 500 });
  await button(page, 'Create SADAD invoice').dblclick();
  await shows(page, 'Your SADAD invoice is ready');
  expect(await backEnd.bodies(SADAD_CREATE_INVOICE)).toEqual([
    { depositAmount: 12_345, auctionId: null, taxedAmount: 12_364 },
  ]);

  for (const [label, value] of [
    ['Invoice number', '9100000015'],
    ['Biller code', '207'],
  ]) {
    await press(page, `Copy, ${label}`);
    await shows(page, `${label} copied`);
    expect(await page.evaluate('navigator.clipboard.readText()')).toBe(value);
  }
  await press(page, 'Go to e-wallet');
  const entry = button(page, /^View SADAD invoices/);
  await expect(entry).toContainText('1');

  await entry.click();
  const rows = page.getByRole('button', { name: /^9100/ });
  await rows.nth(11).scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(15);
  await page.getByRole('radio', { name: 'Pending' }).click();
  await expect(rows).toHaveCount(1);
  await rows.click();
  await expect(page.getByRole('dialog')).toContainText('Awaiting payment');
  await press(page, 'Close');
  await press(page, 'Back');
  await expect(entry).toContainText('1');

  await backEnd.steer('POST', 'invoice', {});
  await press(page, 'Refresh');
  await expect(balance(page)).toHaveText('SAR 36,845');
  await expect(page.locator('[aria-live]').filter({ has: balance(page) })).toHaveCount(1);
  await expect(page.getByRole('button', { name: /^Added/ }).first()).toContainText('12,345');
  await expect(entry).not.toContainText('1');
  expect((await backEnd.steer('GET', 'ledger/500000001')).entries).toHaveLength(14);
});

test('a new wallet pays out with a proof, and again only after a new code', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, BROKER);
  await open(page, '/create-wallet-page-route', { language: 'en' });
  await field(page, 'IBAN').fill(GOOD_IBAN);
  await expect(field(page, 'Bank')).toHaveValue('Orvane Bank');
  await field(page, 'Account holder').fill('Faisal Alqahtani');
  await page.getByRole('checkbox').click();
  await press(page, 'Continue');
  await shows(page, 'E-wallet details');
  expect(await backEnd.bodies(WALLET_CREATE_URL)).toMatchObject([
    { accountHolderName: 'Faisal Alqahtani', iban: GOOD_IBAN, bankName: 'Orvane Bank' },
  ]);
  const { token } = (await backEnd.signIn(BROKER)).data;
  await backEnd.ask(SADAD_CREATE_INVOICE, { depositAmount: 5000, taxedAmount: 5019 }, token);
  await backEnd.steer('POST', 'invoice', {});
  await backEnd.steer('DELETE', 'log');
  await press(page, 'Get started');

  await test.step('the first payout', async () => {
    // The server knows no earlier withdrawal. The app must not take that for a refusal.
    const none = { status: false, message: 'No withdrawal' };
    await backEnd.fault(WALLET_WITHDRAW_STATUS_URL, { body: none, times: 2 });
    await press(page, 'Withdraw');
    await field(page, 'Amount').fill('1,500');
    await field(page, 'IBAN').fill('sa03 8000 0000 6080 1016 7519');
    await expect(field(page, 'IBAN')).toHaveValue('03 8000 0000 6080 1016 7519');
    await expect(field(page, 'Bank')).toHaveValue('Wadi Bank');
    await page.getByRole('checkbox').click();
    await press(page, 'Request withdrawal');
    await shows(page, 'Verify the IBAN to continue');
    await press(page, 'Verify');

    await backEnd.fault(WALLET_IMAGE_UPLOAD, { status: 500, times: 1 });
    await uploadLetter(page);
    await shows(page, 'The file wasn’t uploaded');
    await press(page, 'Request withdrawal');
    await backEnd.fault(WALLET_IMAGE_UPLOAD, { delayMs: 600_000, times: 1 });
    await uploadLetter(page);
    await press(page, 'Delete, licence.en.pdf');
    await uploadLetter(page);
    await shows(page, 'licence.en.pdf');
    await press(page, 'Delete, licence.en.pdf');
    await press(page, 'Request withdrawal');
    await shows(page, 'Upload a bank letter that shows your name');
    const upload = page.waitForResponse(response => response.url().endsWith(WALLET_IMAGE_UPLOAD));
    await uploadLetter(page);
    const [walletDoc] = (await (await upload).json()).data;
    await shows(page, 'licence.en.pdf');

    await press(page, 'Request withdrawal');
    await enterCode(page, '9999');
    await shows(page, 'The code is not right');
    expect(await backEnd.bodies(FIRST_WALLET_WITHDRAW_INITIATE)).toEqual([]);
    await shows(page, 'to withdraw SAR 1,500 to Wadi Bank');
    await enterCode(page);
    await shows(page, 'Withdrawal requested');
    await shows(page, '**********519');
    expect(await backEnd.bodies(FIRST_WALLET_WITHDRAW_INITIATE)).toEqual([
      {
        amount: '1500',
        iban: OFFLINE_IBAN,
        bankName: 'Wadi Bank',
        walletDoc,
        isConcede: true,
        paymentSourceType: 'wallet',
        paymentSourceTypeId: 4,
      },
    ]);
    expect(await backEnd.bodies(GET_BANK_NAME)).toHaveLength(1);
    await press(page, 'Done');
    await expect(balance(page)).toHaveText('SAR 3,500');
  });

  await test.step('the next payouts', async () => {
    await press(page, 'Withdraw');
    for (const [amount, problem] of [
      ['-5', 'Enter digits only, without decimals'],
      ['3501', 'The amount is more than your balance'],
      ['1.5', 'Enter digits only, without decimals'],
    ] as const) {
      await field(page, 'Amount').fill(amount);
      await press(page, 'Request withdrawal');
      await shows(page, problem);
    }
    await field(page, 'Amount').fill('500');
    await shows(page, 'To Wadi Bank');
    await press(page, 'Request withdrawal');
    await shows(page, 'to withdraw SAR 500 to Wadi Bank');
    await press(page, 'Back');
    expect(await backEnd.bodies(WALLET_WITHDRAW_REQUEST_URL)).toEqual([]);
    await press(page, 'Request withdrawal');
    await enterCode(page);
    await press(page, 'Done');
    await expect(balance(page)).toHaveText('SAR 3,000');
    expect(await backEnd.steer('GET', `ledger/${BROKER}`)).toMatchObject({
      available: 3000,
      entries: [{ amount: 500 }, { amount: 1500 }, { amount: 5000 }],
    });
  });

  // The registration reads the wallet's details. Their IBAN differs from that of the payout account.
  await test.step('a registration for an auction', async () => {
    await goTo(page, routes.CONFIRM_PAYMENT, { auctionId: AUCTIONS.upcoming, amount: 500 });
    await press(page, 'Register now');
    await enterCode(page);
    await press(page, 'Done');
    await expect(balance(page)).toHaveText('SAR 2,500');
  });

  await test.step('a change of the account', async () => {
    await press(page, 'Withdraw');
    await press(page, 'View account details');
    await press(page, 'Edit details');
    await expect(field(page, 'IBAN')).toHaveValue('03 8000 0000 6080 1016 7519');
    await field(page, 'IBAN').fill(FOREIGN_IBAN);
    await press(page, 'Verify');
    await shows(page, 'This account is not in your name.');
    await field(page, 'IBAN').fill(GOOD_IBAN);
    await press(page, 'Verify');
    await shows(page, 'The IBAN is verified');
    await page.getByRole('checkbox').click();
    await press(page, 'Save account');
    await enterCode(page);
    await shows(page, 'Your payout account was saved');
    expect(await backEnd.bodies(UPDATE_USER_BANK_DETAILS)).toEqual([
      { iban: GOOD_IBAN, bankName: 'Orvane Bank', walletDoc: '', isConcede: true },
    ]);
    await press(page, 'View account details');
    await expect(page.getByRole('dialog')).toContainText('SA04 1000 0000 0000 0000 5523');
  });

  await test.step('an account that is saved unchanged keeps its proof', async () => {
    const userIban = GOOD_IBAN;
    const data = { userIban, isIbanVerified: true, bankName: 'Orvane Bank', walletDocFile: 'letter.pdf' };
    await backEnd.fault(WALLET_WITHDRAW_STATUS_URL, { body: { status: true, data } });
    await backEnd.fault(UPDATE_USER_BANK_DETAILS, { body: { status: true } });
    await press(page, 'Edit details');
    await page.getByRole('checkbox').click();
    await press(page, 'Save account');
    await shows(page, 'to save this payout account: Orvane Bank');
    await enterCode(page);
    // The notice of the last change may still be there.
    const sent = async () => (await backEnd.bodies(UPDATE_USER_BANK_DETAILS)).slice(1);
    await expect.poll(sent).toMatchObject([{ walletDoc: 'letter.pdf' }]);
    await shows(page, 'Your payout account was saved');
  });
});

test('a verified IBAN stays verified beneath another form', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  await shows(page, 'Current balance');
  await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
  await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
  await field(page, 'IBAN').fill(GOOD_IBAN);
  await press(page, 'Verify');
  await shows(page, 'The IBAN is verified');
  await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true, currentBalance: 0 });
  await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
  await press(page, 'Back');
  await expect(field(page, 'IBAN')).toHaveValue(/5523$/);
  await shows(page, 'The IBAN is verified');
});

test('a gateway’s error invites no second payout, and an expired session takes the form with it', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await signedIn(page, backEnd);
  await open(page, '/wallet-design', { language: 'en' });
  await press(page, 'Withdraw');
  await field(page, 'Amount').fill('500');
  await backEnd.fault(WALLET_WITHDRAW_REQUEST_URL, { status: 504, html: '<h1>Gateway Time-out</h1>' });
  await press(page, 'Request withdrawal');
  await enterCode(page);
  await shows(page, 'We couldn’t confirm your withdrawal');
  await press(page, 'Check the status');
  await shows(page, 'SAR 500 may be on its way');
  await expect(field(page, 'Amount')).toHaveCount(0);
  await press(page, 'Back');
  await press(page, 'Withdraw');
  await shows(page, 'SAR 500 may be on its way');

  await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
  await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
  await field(page, 'IBAN').fill(GOOD_IBAN);
  await backEnd.fault(VERIFY_IBAN_URL, { status: 401 });
  await press(page, 'Verify');
  await expect(button(page, 'Sign in')).toBeVisible();
  await expect(page.locator('input:not([type=checkbox]):visible')).toHaveCount(0);
});
