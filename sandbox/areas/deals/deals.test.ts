/*
 * Checks the size and the paging of a city's deals, and the widening of an exact price, against
 * one world that all cases share.
 */
import { createWorld } from '../../world/world';
import { pageOf } from '../listings/listings';
import { dealsFor } from './deals';

const world = createWorld();

test.each([
  [273, [10, 10, 3, 0]],
  [274, [5, 0, 0, 0]],
  [277, [0, 0, 0, 0]],
])('the deals of city %i come in pages of ten', (cityId, sizes) => {
  // Pages count from zero, so the 23 deals of city 273 fill 10, 10 and 3, and the fourth page is
  // empty.
  const pages = sizes.map((_, page) => pageOf(dealsFor(world, { cityId }), { page, pageSize: 10 }));
  expect(pages.map(({ length }) => length)).toEqual(sizes);
  expect(new Set(pages.flat().map(({ offer }) => offer.id)).size).toBe(pages.flat().length);
});

test('the exact price of one home finds others that cost about as much', () => {
  const [first] = dealsFor(world, { cityId: 273, propertyFor: 'sale' });
  const price = first?.offer.type === 'listing' ? first.offer.price : 0;
  const found = dealsFor(world, {
    cityId: 273,
    propertyFor: 'sale',
    priceRange: [{ min: price, max: price }],
  });
  expect(found.length).toBeGreaterThan(5);
});
