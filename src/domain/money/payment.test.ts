/*
 * Checks payment amounts, the methods offered on each system and the minutes and seconds of a
 * timer.
 */
import { APPLE_PAY, CARDS, calculate, minutesAndSeconds, offeredMethods, payable } from './payment';

// Halves go up: 250 with 15 % is 287.5, charged as 288.
test.each([
  [100, 15, '115'],
  [99, 15, '114'],
  [250, 15, '288'],
  [99.5, 0, '100'],
])('%d with a VAT of %d is %s', (amount, vat, total) => expect(calculate(amount, vat)).toBe(total));

// '' and '.' pass the pattern of digits and fail only because they are not above 0. '1e3' fails
// the pattern, though Number would read it as 1000.
test.each<[string | undefined, number | undefined]>([
  ['500', 500],
  ['12.50', 12.5],
  ...['', '.', '0', '-5', '1e3', '500&back=x', undefined].map((text): [typeof text, undefined] => [
    text,
    undefined,
  ]),
])('the amount %p is charged as %p', (text, amount) => expect(payable(text)).toBe(amount));

test('Apple Pay is not offered on Android', () => {
  const methods = [{ entityName: APPLE_PAY }, { entityName: CARDS }];
  expect(offeredMethods(methods, 'android')).toEqual([{ entityName: CARDS }]);
  expect(offeredMethods(methods, 'ios')).toEqual(methods);
});

// NaN is shown as zero in both parts.
test.each([
  [600, '10:00'],
  [65, '01:05'],
  [Number.NaN, '00:00'],
])('%d seconds read %s', (seconds, text) => expect(minutesAndSeconds(seconds)).toBe(text));
