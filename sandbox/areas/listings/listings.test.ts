import { FILTERS } from '#/domain/search/filters';
import { propertyPriceData, propertySizeData } from '#/domain/search/filterTables';
import type { Listing, Project } from '../../world/records';
import { createWorld } from '../../world/world';
import { pageOf, search } from './listings';
import type { Wish } from './wishes';

const world = createWorld(7, new Date('2026-03-01T09:00:00Z'));
const { listings, projects } = world;
const isHere = ({ district }: Listing) => district.city.country.id === 1;

/** Filters of what stands in the whole country. */
const filters: [name: string, wish: Wish, fits: (home: Listing) => boolean][] = [
  ['nothing', {}, () => true],
  ['a purpose', { propertyFor: 'rent' }, home => home.purpose === 'rent'],
  ['a category', { type: 'commercial' }, home => home.kind.category === 'commercial'],
  ['types', { propertyTypeData: ['villa', 'farm'] }, home => /^(villa|farm)$/.test(home.kind.slug)],
  ['the word for a type', { propertyTypeData: ['فيلا'] }, home => home.kind.slug === 'villa'],
  [
    'a price, its ends among it',
    { priceRange: [{ min: '500000', max: 800_000 }] },
    home => home.price >= 500_000 && home.price <= 800_000,
  ],
  ['a price without an upper end', { priceRange: [{ min: 10_000_000 }] }, home => home.price >= 10_000_000],
  [
    'a price up to the top step, which is no limit',
    { propertyFor: 'sale', priceRange: [{ min: 5_000_000, max: propertyPriceData.at(-1)?.val }] },
    home => home.purpose === 'sale' && home.price >= 5_000_000,
  ],
  [
    'a size up to the top step',
    { propertySizeRange: [{ min: 500, max: propertySizeData.at(-1)?.val }] },
    home => home.area >= 500,
  ],
  ['a size', { propertySizeRange: [{ min: 300, max: 350 }] }, home => home.area >= 300 && home.area <= 350],
  ['studios', { bedroomsCount: [0] }, home => home.bedrooms === 0],
  [
    'a count and the last one, which stands for all above it',
    { bedroomsCount: ['2', '9'] },
    ({ bedrooms = 0 }) => bedrooms === 2 || bedrooms >= 9,
  ],
  ['counts in one text', { parkingCount: '2,3' }, home => home.parking === 2 || home.parking === 3],
  ['an age up to, but not at, its end', { propertyAgeArray: ['1_5'] }, ({ age = 0 }) => age >= 1 && age < 5],
  ['a furnishing', { furnishingTypeId: 482 }, home => home.furnishing === 'partly'],
  ['rent by the month', { priceFrequency: ['monthly'] }, home => Boolean(home.rent?.monthly)],
  ['verified ones', { isVerified: true }, home => home.verified],
  [
    'a part of the map',
    {
      geo_bounding_box: {
        top_left: { lat: '24.80000', lon: '46.60000' },
        bottom_right: { lat: '24.70000', lon: '46.70000' },
      },
    },
    ({ point: [lon, lat] }) => lat <= 24.8 && lat >= 24.7 && lon >= 46.6 && lon <= 46.7,
  ],
];

const places: typeof filters = [
  [
    'a zone of a city',
    { countryId: 1, cityId: '273', zoneId: 5 },
    ({ district }) => district.city.id === 273 && district.zone?.id === 5,
  ],
  [
    'districts, from the search and from the filters',
    { cityId: 273, districtId: ['27301', '27304'], neighborhoodsData: [27302] },
    ({ district }) => [27301, 27302, 27304].includes(district.id),
  ],
  ['all other countries', { regionId: 2, countryId: '' }, home => !isHere(home)],
  ['a country abroad', { regionId: 2, countryId: 4 }, ({ district }) => district.city.country.id === 4],
];

const idsOf = (homes: readonly { id: number }[]) => homes.map(({ id }) => id).sort((a, b) => a - b);
const offersOf = (wish: Wish) => search(world, wish).map(({ offer }) => offer);

test.each([
  ...filters.map(
    ([name, wish, fits]) => [name, wish, (home: Listing) => isHere(home) && fits(home)] as const,
  ),
  ...places,
])('filters by %s', (_, wish, fits) => {
  const expected = listings.filter(fits);
  expect(expected.length).toBeGreaterThan(0);
  expect(idsOf(offersOf(wish).filter(({ type }) => type === 'listing'))).toEqual(idsOf(expected));
});

test.each(Object.values(FILTERS))('the filter $field leaves something out', ({ field, ...filter }) => {
  expect(offersOf({ [field]: 'steps' in filter ? [{ min: 1e12 }] : ['none'] }).length).toBe(0);
});

test('a project is found when one of its available units fits all filters, not several one each', () => {
  const [max, rooms] = [900_000, 4];
  const holds = (project: Project, fits: (unit: Listing) => boolean) =>
    project.units.some(unit => unit.status === 'available' && fits(unit));
  const expected = projects.filter(project =>
    holds(project, unit => unit.price <= max && unit.bedrooms === rooms),
  );
  const tempting = projects.filter(
    project =>
      !expected.includes(project) &&
      holds(project, unit => unit.price <= max) &&
      holds(project, unit => unit.bedrooms === rooms),
  );
  expect([expected.length, tempting.length].every(Boolean)).toBe(true);
  const found = offersOf({ project: true, priceRange: [{ max }], bedroomsCount: [rooms] });
  expect(idsOf(found)).toEqual(idsOf(expected));
});

test.each<[sort: string | null, value: (home: Listing) => number]>([
  ['newest', home => -home.postedAt],
  ['lowestPrice', home => home.price],
  ['highestPrice', home => -home.price],
  ['largestSize', home => -home.area],
])('sorts by %s, of equals the newest first', (sort, value) => {
  const homes = offersOf({ sort, propertyFor: 'sale' }).filter(offer => offer.type === 'listing');
  const isWrong = (home: Listing, next?: Listing) =>
    next && (value(home) > value(next) || (value(home) === value(next) && home.postedAt < next.postedAt));
  expect(homes.filter((home, i) => isWrong(home, homes[i + 1]))).toEqual([]);
});

test('pages neither skip nor repeat, and end with an empty one', () => {
  const wish = { propertyFor: 'sale', cityId: 273, type: 'residential', pageSize: 16 };
  const ids: number[] = [];
  for (let page = 0; ; page++) {
    const shown = pageOf(search(world, wish), { ...wish, page });
    if (!shown.length) break;
    ids.push(...shown.map(({ offer }) => offer.id));
  }
  const all = offersOf({ ...wish, sort: 'newest' });
  expect(new Set(ids).size).toBe(ids.length);
  expect(idsOf(all)).toEqual(ids.toSorted((a, b) => a - b));
});

test('nearby ones lie around the chosen district and not in it; those shown already stay out', () => {
  const wish = { cityId: '273', districtId: [27310], type: 'residential', page: 0 };
  const around = { distance: 5, location: [null, null] };
  const [first, ...others] = search(world, { ...wish, nearbySearch: around });
  const again = search(world, { ...wish, nearbySearch: around, excludePropertiesId: [first!.offer.id] });
  expect(again).toEqual(others);
  expect(others.length).toBeGreaterThan(0);
  const distances = [first!, ...others].map(({ distance = 0 }) => distance);
  expect(distances).toEqual(distances.toSorted((a, b) => a - b));
  expect(distances.at(-1)).toBeLessThanOrEqual(5);
  expect(others.filter(({ offer }) => offer.district.id === 27310)).toEqual([]);
});

test.each<[string, Wish, number[]]>([
  ['homes', { type: 'residential', propertyFor: 'sale', countryId: 1 }, [105_561, 105_524]],
  ['homes in Riyadh', { type: 'residential', propertyFor: 'sale', cityId: 273 }, [105_572, 105_562, 105_559]],
  [
    'homes to rent in Riyadh',
    { type: 'residential', propertyFor: 'rent', cityId: 273 },
    [105_569, 105_567, 105_565, 105_560],
  ],
  ['projects in Riyadh', { project: true, cityId: 273 }, [201_166, 200_695]],
  ['plans', { plans: 'all' }, [301_447, 302_286]],
])('untidy records are among the first %s', (_, wish, ids) => {
  const first = pageOf(search(world, wish), { page: 0 });
  expect(first.map(({ offer }) => offer.id)).toEqual(expect.arrayContaining(ids));
});
