import { isComplete, MaskCharacter, shortMask, wholeIban } from './iban';
import { raduzNumFormatter, topUpProblem } from './invoices';
import { payoutOutcome, payoutProblem } from './payout';

test.each([
  ['', 'EWallet.pleaseEnterAmount'],
  ['50', 'EWallet.minimumError'],
  ['12.5', 'EWallet.minimumError'],
  ['51', undefined],
  ['9,999,981', undefined],
  ['9,999,982', 'EWallet.maximumError'],
  ['100.5', 'EWallet.validNumber'],
  ['100.', 'EWallet.validNumber'],
  ['1e3', 'EWallet.validNumber'],
  [',', 'EWallet.validNumber'],
  ['-', 'EWallet.validNumber'],
])('a top-up of %p: %s', (text, problem) => expect(topUpProblem(text)).toBe(problem));

test.each([
  ['', 100, 'EWallet.pleaseEnterAmount'],
  ['1,500', 1500, undefined],
  ['1501', 1500.5, 'EWallet.balanceErrorMsg'],
  ['200.5', 100, 'EWallet.balanceErrorMsg'],
  ['1.5', 100, 'validation.validNumber'],
  ['-5', 100, 'validation.validNumber'],
  ['0x10', 100, 'validation.validNumber'],
  [',', 100, 'validation.validNumber'],
  ['0', 100, 'EWallet.enterAmountGreaterToZero'],
  ['5', undefined, 'EWallet.balanceUnknown'],
])('a payout of %p from %p: %s', (text, balance, problem) =>
  expect(payoutProblem(text, balance)).toBe(problem),
);

const payout = (productId: number, amount = 500, status = 'withdraw_initiate') => ({
  productId,
  amount,
  status,
});
test.each([
  ['is under way', { isWithdrawInitiated: true, amount: '500', requestId: 8, payouts: [] }, 1, 'made'],
  ['has been paid out already', { payouts: [payout(8), payout(7)] }, 1, 'made'],
  ['has failed', { payouts: [payout(8, 500, 'withdraw_failed')] }, 1, 'missing'],
  ['is not there yet', { payouts: [payout(7)] }, 119, undefined],
  ['never came', { payouts: [payout(7), payout(9, 200)] }, 121, 'missing'],
  [
    'follows one of the same amount',
    { isWithdrawInitiated: true, amount: 500, requestId: '7', payouts: [] },
    121,
    'missing',
  ],
  ['was sent before the clock was set back', { payouts: [] }, -7200, 'missing'],
])('a withdrawal without an answer that %s', (_, now, seconds, outcome) =>
  expect(payoutOutcome({ amount: 500, iban: '', known: ['7'], sentAt: 0 }, now, seconds * 1000)).toBe(
    outcome,
  ),
);

test('shortens the amounts of the invoice list', () =>
  expect(
    [500, 99_999, 100_000, 123_456, 999_998, 999_999, 1_250_000, undefined].map(raduzNumFormatter),
  ).toEqual(['500', '99,999', '100K', '123.46K', '1000K', '1M', '1.25M', '']));

test('completes and masks an IBAN', () => {
  const typed = '03 8000 0000 6080 1016 7519';
  expect([typed, typed.slice(0, -1), `${typed.slice(0, -1)}-`].map(isComplete)).toEqual([true, false, false]);
  expect(shortMask(wholeIban(typed))).toBe('**********519');
  expect(MaskCharacter(wholeIban(typed), '*', 2)).toBe(`${'*'.repeat(22)}19`);
});
