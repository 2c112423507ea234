/*
 * Checks how typed amounts are read and judged, how amounts are worded, how a buyer's costs are
 * rounded and how a countdown is worked out. The language is shared state, so English is set again
 * before each test, and a switch to Arabic does not reach the next one.
 */
import { timeLeft } from '#/domain/auction/auction';
import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { amountError, amountText, balanceText, costOf, readAmount, withCurrency } from './money';

const speak = (language: 'ar' | 'en') => {
  setI18nConfig(language);
  restart();
};
beforeEach(() => speak('en'));

test.each([
  ['1,250', 1250, undefined],
  ['١٬٢٥٠', 1250, undefined],
  ['100.5', 100.5, 'broken'],
  ['12.5', 12.5, 'small'],
  ['50', 50, 'small'],
  ['5001', 5001, 'large'],
  ['', null, 'empty'],
  ['abc', null, 'empty'],
])('the amount %j', (typed, amount, error) => {
  expect([readAmount(typed), amountError(typed, { atLeast: 51, atMost: 5000 })]).toEqual([amount, error]);
});

test('the currency stands before an amount in English and after it in Arabic', () => {
  // Must be worked out before the switch, since the language is read at each call.
  const english = withCurrency(1250);
  speak('ar');
  expect([english, withCurrency(1250)]).toEqual(['SAR 1,250', '1,250 ر.س']);
});

// VAT is taken on the rounded commission: 2.5 % of 441 is 11.025, so 11.03, and 15 % of that is
// 1.65.
test.each([
  [480, { commission: 2.5, vat: 15 }, { commission: 12, vat: 1.8, total: 493.8 }],
  [441, { commission: 2.5, vat: 15 }, { commission: 11.03, vat: 1.65, total: 453.68 }],
  [100, { commission: 2.5 }, { commission: 2.5, vat: 0, total: 102.5 }],
])('%i costs its buyer more', (amount, rates, cost) => {
  expect(costOf(amount, rates)).toEqual(cost);
});

const left = (seconds: number) => timeLeft({ leftOverMs: 5000, leftOverServerMs: seconds * 1000 }, {}, 5000);

// 90,061 is 86,400 + 3600 + 60 + 1. Half a second left still counts as ending, not as ended.
test.each([
  [90_061, [1, 1, 1, 1], '1d 1h 1m 1s', false, false],
  [65, [0, 0, 1, 5], ' 1m 5s', false, false],
  [0.5, [0, 0, 0, 0], ' 0m 0s', true, false],
  [-30, [-1, -1, -1, 0], ' -1m 0s', false, true],
])('%d seconds before the end', (seconds, parts, text, ends, ended) => {
  const { days, hours, minutes, seconds: rest, ...told } = left(seconds);
  expect([days, hours, minutes, rest]).toEqual(parts);
  expect(told).toEqual({ timeLeft: text, isTimeLaps: ends, isTimeError: ended });
});

test('the countdown goes by the server’s clock', () => {
  const pair = { leftOverMs: 0, leftOverServerMs: 60_000 };
  // Ten seconds passed; the phone is four ahead, and the question took one.
  expect(timeLeft(pair, { auctionTimeDifference: 4000, apiTime: 1000 }, 10_000).seconds).toBe(55);
});

// An empty text must stay unknown, although Number('') is 0. 0.75 is a zero balance because its
// whole part is 0.
test.each([
  [1500, '1,500', '1,500'],
  ['24500.00', '24,500', '24,500'],
  [12.5, '12.50', '12.50'],
  ['100.004', '100', '100'],
  ['0.75', '0.75', '0.00'],
  [0, '0', '0.00'],
  [undefined, '—', '—'],
  ['', '—', '—'],
])('%j reads %s as an amount and %s as a balance', (amount, text, balance) => {
  expect([amountText(amount), balanceText(amount)]).toEqual([text, balance]);
});
