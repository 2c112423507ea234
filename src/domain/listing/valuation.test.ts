import { strings } from '#/services/texts';
import { bubbleShift, handleButtonText, markerOffset, priceConverterEnglishTillBillion } from './valuation';

test.each([
  [850, '850'],
  [999, '999'],
  [999.4, '1K'],
  [12_340, '12.3K'],
  [999_960, '1000K'],
  [1_150_000, '1.2M'],
  ['1240000', '1.2M'],
  [2_960_000, '3M'],
  [3_460_000_000, '3.5B'],
  ['', '0'],
  [null, ''],
  ['soon', ''],
  [-5, undefined],
])('%p is shortened to %p', (price, short) => expect(priceConverterEnglishTillBillion(price)).toBe(short));

test.each([
  { price: 1_240_000, offset: -14.04, shift: 0 },
  { price: 1_500_000, offset: 0, shift: 0 },
  { price: 1_000_000, offset: -27, shift: 0 },
  { price: 2_000_000, offset: 27, shift: 0 },
  { price: 2_010_000, offset: 27, shift: -10 },
  { price: 900_000, offset: -34, shift: 10 },
  { price: 2_500_000, offset: 34, shift: -10 },
])('$price in a range of 1M to 2M puts the marker at $offset %', ({ price, offset, shift }) => {
  expect(markerOffset(price, 1e6, 2e6)).toBeCloseTo(offset);
  expect(bubbleShift('Price: 1M SAR.', price, 1e6, 2e6)).toBe(shift);
});

test('bounds with the same short form put the marker on the lower end', () =>
  expect(markerOffset(1_010_000, 1_000_000, 1_020_000)).toBe(-27));

test.each([
  [
    false,
    { totalViews: 2, remaingViews: '0' },
    'unloackPropertyInsightsEx',
    'getTitleValuation',
    'freeViews',
  ],
  [
    true,
    { totalViews: '2', remaingViews: '0' },
    'usedFreeViews',
    'freeupgradePlabSubtitle',
    'upgradePackage',
  ],
  [
    true,
    { totalViews: 2, remaingViews: '1' },
    'unloackPropertyInsightsEx',
    'freeViewRemainig',
    'unloackInsights',
  ],
  [
    true,
    { totalViews: 2, remaingViews: '2' },
    'unloackPropertyInsightsEx',
    'freeViewsRemaining',
    'unloackInsights',
  ],
  [true, { totalViews: 10, remaingViews: '0' }, 'insightsExpired', 'getTitleValuation', 'upgradePackage'],
  [
    true,
    { totalViews: 10, remaingViews: '1' },
    'explorePropertyInsights',
    'remainingView',
    'unloackInsights',
  ],
  [
    true,
    { totalViews: 10, remaingViews: '7' },
    'explorePropertyInsights',
    'remainingViews',
    'unloackInsights',
  ],
  [true, {}, 'explorePropertyInsights', 'getTitleValuation', 'unloackInsights'],
] as const)('the lock for signed in %p with %j', (isSignedIn, allowance, ...keys) => {
  const values = { ...allowance, COUNT: 'remaingViews' in allowance ? allowance.remaingViews : '' };
  const texts = Object.values(handleButtonText(isSignedIn, allowance));
  expect(texts).toEqual(
    keys.map(key => strings(`propertyInsights.${key}` as 'propertyInsights.remainingViews', values)),
  );
  expect(texts.join()).not.toContain('{{');
});
