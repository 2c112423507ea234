import { createWorld } from '../../world/world';
import { type FormBody, wishOf } from './body';
import { startRequirements } from './seeds';
import { brokersFor, type Wish } from './store';

const world = createWorld();
const BODY: Partial<FormBody> = {
  listingType: 'req-buy',
  purposeType: ['villa'],
  bedrooms: '',
  cityId: '273',
  districtId: [27301, '27303'],
  minPrice: 0,
  maxPrice: 5_000_000,
};

test('only brokers who sell in the chosen districts match, those with the wanted type first', () => {
  const wish = wishOf(world, BODY) as Wish;
  const offered = brokersFor(world, wish).map(broker =>
    world.listings.filter(
      ({ advertiser, district, purpose, status }) =>
        advertiser === broker &&
        wish.districts.includes(district) &&
        purpose === 'sale' &&
        status === 'available',
    ),
  );
  const hasVilla = offered.map(listings => listings.some(({ kind }) => kind.slug === 'villa'));
  expect(offered.filter(listings => !listings.length)).toEqual([]);
  expect(hasVilla.indexOf(false)).toBe(hasVilla.lastIndexOf(true) + 1);
});

test.each<Partial<FormBody>>([
  { districtId: [] },
  { districtId: [27301, 27401] },
  { purposeType: '' },
  { maxPrice: '' },
])('a requirement with %j is incomplete', change =>
  expect(wishOf(world, { ...BODY, ...change })).toBeUndefined(),
);

test('the world has enough brokers for the seeded requirements', () => {
  const counts = startRequirements(world).requirements.map(({ assignments }) => assignments.length);
  expect(counts).toEqual([3, 5, 0, 0, 3, 3, 1, 0, 0, 3, 5, 3, 3]);
});
