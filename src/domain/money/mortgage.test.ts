/*
 * Checks the mortgage arithmetic: instalments, the loan an income allows, the debt-burden limit, a
 * lender's terms and the gauge's bands. Small round figures let most rows be worked out by hand.
 * Lender tables go through termsOf first, and its result supplies the rates and the longest tenure
 * to the loan calculation.
 */
import { calculateLabelFromValue, limitValue, loanAffordabiltyPercentage } from './affordability';
import * as mortgage from './mortgage';

const { calculateEMI2, calculateEMI3, termsOf } = mortgage;

// Interest is flat: 90 × 5 % × 2 years = 9, and 99 / 24 months rounds to 4. Without interest, 10 /
// 24 is below one riyal and stays '0.417'.
test.each([
  [calculateEMI2(100, 90, 5, 2), { montlyEMI: 4, interestPay: 9, homeEstimate: 109, principalAmout: 90 }],
  [calculateEMI3(100, 10, 5, 2), { montlyEMI: 4, interestPay: 9, propertyPrice: 100, principalAmout: '90' }],
  [calculateEMI3(10, 0, 0, 2), { montlyEMI: '0.417', interestPay: 0 }],
  [calculateEMI3(10, 10, 5, 2), { montlyEMI: '0', principalAmout: '0' }],
])('instalment %#', (result, expected) => expect(result).toMatchObject(expected));

// (300 × 0.4 − 50) × 1 year × 12 = 840. At 61 the years are held at 0; otherwise −10 × −1 × 12
// would turn two negatives into a loan of 120.
test.each([
  [300, 50, 59, 840],
  [20_000, 3000, 40, 1_200_000],
  [300, 50, 60, 0],
  [100, 50, 30, 0],
  [100, 50, 61, 0],
  [Number.NaN, 0, 30, 0],
])('an income of %d with obligations of %d at %d is eligible for %d', (income, obligations, age, amount) =>
  expect(mortgage.eligibleLoanAmount(income, obligations, age)).toBe(amount),
);

// 1,824,000 / 1.57 gives the first loan. In the second, 25 of 38 years count: 2,400,000 / 1.875.
// Zero payments return early, because at 60 the division would be 0 / 0.
test.each([
  // The first two pay 8,000 a month: one for 19 years at 3 %, one for the lender's longest 25 years at 3.5 %.
  [1_824_000, 41, 1_161_783],
  [3_648_000, 22, 1_280_000],
  [0, 60, 0],
])('payments of %d from the age of %d repay a loan of %d', (payments, age, loan) => {
  const tenure = [
    { tenure_interval: 19, Interest_rate: 3 },
    { tenure_interval: 25, Interest_rate: 3.5 },
  ];
  expect(mortgage.loanRepaidBy(payments, age, termsOf({ tenure }))).toBe(loan);
});

// The limit itself is already too much, and the higher limit of 0.65 starts above 15,000, not at
// it. An income of 0 gives Infinity and a missing one NaN, and neither is below a limit.
test.each([
  [100, 54, true],
  [100, 55, false],
  [15_000, 9000, false],
  ['20000', 12_999, true],
  [20_000, 13_000, false],
  [0, 1, false],
  [undefined, 1, false],
])('debt burden of an income of %s with a payment of %d: %s', (income, payment, isBearable) =>
  expect(mortgage.getDbrValue(income, payment)).toBe(isBearable),
);

/**
 * Numbers and texts are mixed, and 10 and 25 occur twice. For a chosen tenure the last entry wins,
 * so 25 gives 4, but the fallback comes from the first entry of the longest, 3.5. It serves 12,
 * which has no entry, and 15, whose rate is 0.
 */
const TABLE = [
  [10, 2],
  ['25', '3.5'],
  [25, 4],
  ['10', '2.75'],
  [15, 0],
];
test.each([
  ['sets the limit and the rate of those that lack one', TABLE, 25, [2.75, 3.5, 3.5, 4]],
  ['is unknown in a table without one', [['[0, 5]', 1]], 30, [8.75, 8.75, 8.75, 8.75]],
  ['is unknown without a table', undefined, 30, [8.75, 8.75, 8.75, 8.75]],
])("a lender's longest tenure %s", (_, rows, longest, rates) => {
  const tenure = rows?.map(([tenure_interval, Interest_rate]) => ({ tenure_interval, Interest_rate }));
  const { TenureSliderMax, getInterestRateFromTenure } = termsOf({ tenure });
  expect([TenureSliderMax, [10, 15, 12, 25].map(getInterestRateFromTenure)]).toEqual([longest, rates]);
});

test.each([
  [200, 70, 35],
  ['200.9', '70.9', 35],
  [100, 178, 178],
  [0, 1, 100],
  [0, 0, 0],
  [100, 'x', 0],
])('of %s, %s is %d per cent', (total, part, percent) =>
  expect(loanAffordabiltyPercentage(total, part)).toBe(percent),
);

test.each([
  [33, 30, 'easy', 'b'],
  [35, 30, 'easy', 'b'],
  [36, 36, 'medium', 'b'],
  [50, 50, 'medium', 'b'],
  [51, 70, 'hard', 'b'],
  [150, 100, 'hard', 'c'],
  ['x', 0, 'easy', 'a'],
])('the gauge shows %s at %d as %s', (value, rest, band, labelColor) => {
  const labels = [...'abc'].map(colour => ({ labelColor: colour }));
  expect(limitValue(value, 0, 100)).toBe(rest);
  // The band is looked up from the resting value, not from the raw one.
  expect(calculateLabelFromValue(rest, labels, 0, 100)).toEqual({ name: `calculator.${band}`, labelColor });
});
