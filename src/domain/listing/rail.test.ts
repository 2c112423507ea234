import type { ListingRecord } from './listingRecord';
import { HorizontalPriceLogic } from './rail';

const rental = (id: number, hasMonthly: boolean): ListingRecord => ({
  id,
  propertyInfo: {
    propertyFor: 'rent',
    rentFreq: { yearly: { amount: 60_000 }, ...(hasMonthly && { monthly: { amount: 5400 } }) },
  },
});

test.each([
  { length: 3, twoRentsAt: 1, flags: [true, true, true] },
  { length: 7, twoRentsAt: 0, flags: [true, true, true, true, true, false, false] },
  { length: 7, twoRentsAt: 5, flags: Array(7).fill(undefined) },
])('two rents at $twoRentsAt of $length listings', ({ length, twoRentsAt, flags }) => {
  const list = Array.from({ length }, (_, index) => rental(index, index === twoRentsAt));
  expect(HorizontalPriceLogic(list).map(({ isTwoPrice }) => isTwoPrice)).toEqual(flags);
  expect(list[0]).not.toHaveProperty('isTwoPrice');
});
