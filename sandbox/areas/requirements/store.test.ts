import { createWorld } from '../../world/world';
import { type FormBody, wishOf } from './body';
import { startRequirements } from './seeds';
import { assign, brokersFor, isEligible, upgrade, type Wish } from './store';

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
  expect(counts).toEqual([3, 8, 0, 0, 3, 3, 1, 0, 0, 3, 8, 3, 3]);
});

test('the premium plan brings five brokers to whoever has six, and is on offer while so many are left', () => {
  const { requirements } = startRequirements(world);
  const [few, many] = [9001, 9112].map(number => requirements.find(({ id }) => id === number)!);
  for (const requirement of [few!, many!]) assign(world, requirement, 3);
  expect([few!, many!].map(each => isEligible(world, each))).toEqual([false, true]);
  upgrade(world, many!, {});
  expect(many!.assignments.map(({ isUnlocked }) => isUnlocked).filter(Boolean)).toHaveLength(5);
});
