import { setI18nConfig } from '#/services/texts';
import { kinds } from '../../../sandbox/world/kinds';
import {
  choose,
  chooseOnly,
  countSet,
  deriveChoice,
  type FilterEntry,
  filterPropertiesPayload,
  getPremiumFilterData,
  getPriceBuyRent,
  isWhole,
  priceSteps,
  returnAllFilterString,
  summaryOf,
  typesOf,
  updateFilter,
} from './filters';
import * as tables from './filterTables';
import { getUnitFilters, unitChoice } from './unitFilters';

const { bedroomsData, furnishingsData, parkingData, propertyTypeData } = tables;

beforeEach(() => setI18nConfig('en'));

const entry = (name: string, options: tables.Options, ...ids: (number | string)[]): FilterEntry => ({
  name,
  data: chooseOnly(options, ids),
});

test('a stored choice with older names of types is searched and shown under today’s', () => {
  const data = [
    { id: 'farm', selected: true },
    { id: 'villa', selected: true },
    { id: 'chalet', selected: false },
  ];
  const ids = ['farm-house', 'villa-townhouse'];
  expect(filterPropertiesPayload([{ name: 'propertyType', data }])).toEqual({ propertyTypeData: ids });
  const marked = typesOf('residential', data).filter(({ selected }) => selected);
  expect(marked.map(({ id }) => id)).toEqual(ids.toReversed());
});

test.each([
  ['propertyType', 'propertyType', propertyTypeData],
  ['propertyType', 'propertyType', tables.commercialPropertyTypeData],
  ['Bedrooms', 'bedrooms', bedroomsData],
] as const)('a choice of %s from before an update shows today’s options', (name, key, today) => {
  const [first, second] = today;
  const data = [
    { ...first, propertyTitle: 'gone.title', selected: false },
    { ...second, selected: true },
  ];
  expect(deriveChoice([{ name, data }])[key]).toEqual(chooseOnly(today, [second?.id]));
});

test('the types are those of the marketplace, in both categories', () => {
  for (const category of ['residential', 'commercial'] as const) {
    const slugs = kinds.filter(kind => kind.category === category).map(({ slug }) => tables.searchSlug(slug));
    expect(new Set(typesOf(category).map(({ id }) => id))).toEqual(new Set(slugs));
  }
});

test('nobody can spoil a table, and what is chosen from it is a copy', () => {
  for (const table of Object.values(tables)) {
    if (Array.isArray(table)) expect([table, ...table].every(Object.isFrozen)).toBe(true);
  }
  const [first] = deriveChoice().bedrooms;
  expect(Object.isFrozen(first)).toBe(false);
});

test('the open top of a scale is a step of no other scale', () => {
  const scales = [tables.propertyPriceData, tables.projectPriceDataForRent, tables.propertySizeData];
  const tops = scales.map(scale => scale.at(-1)!.val);
  for (const scale of scales) {
    expect(scale[0]!.val).toBe(0);
    expect(scale.filter(({ val }) => tops.includes(val))).toHaveLength(1);
  }
});

test.each<[string, FilterEntry[], object]>([
  ['nothing chosen', [], {}],
  [
    'options that are all unmarked',
    [
      entry('propertyType', propertyTypeData),
      entry('Bedrooms', bedroomsData),
      entry('NEIGHBORHOODS', [{ id: 1 }]),
      entry('furnishings', furnishingsData),
      entry('PARKING_COUNT', parkingData),
    ],
    { propertyTypeData: [], bedroomsCount: [] },
  ],
  ['parking as one text', [entry('PARKING_COUNT', parkingData, 1, 2)], { parkingCount: '1,2' }],
  ['one furnishing alone', [entry('furnishings', furnishingsData, 482, 483)], { furnishingTypeId: 482 }],
  ['ids in the order of the table', [entry('Bedrooms', bedroomsData, 3, 0)], { bedroomsCount: [0, 3] }],
  ['a range', [{ name: 'PropertyPrice', data: [{ min: 1, max: 2 }] }], { priceRange: [{ min: 1, max: 2 }] }],
  ['an unknown filter', [{ name: 'toString', data: [{ id: 1, selected: true }] }], {}],
])('a request carries %s', (_, selection, fields) => {
  expect(filterPropertiesPayload(selection)).toEqual(fields);
});

test.each<[Parameters<typeof choose>[2], number[], number[]]>([
  ['many', [1, 2], []],
  ['one', [2], [2]],
  ['atMostOne', [2], []],
])('a tap on 2 where %s may be marked, and another one', (mode, once, twice) => {
  const marked = (options: tables.Options) => options.filter(({ selected }) => selected).map(({ id }) => id);
  const options = chooseOnly([{ id: 1 }, { id: 2 }], [1]);
  const tapped = choose(options, '2', mode);
  expect(marked(tapped)).toEqual(once);
  expect(marked(choose(tapped, 2, mode))).toEqual(mode === 'many' ? [1] : twice);
  expect(marked(options)).toEqual([1]);
});

test.each<[string, FilterEntry[], Parameters<typeof countSet>[1], number]>([
  ['two options of one filter once', [entry('Bedrooms', bedroomsData, 1, 2)], {}, 1],
  [
    'a district tapped on the map not',
    [{ name: 'NEIGHBORHOODS', data: [{ id: 1, selected: true, ploygonClickedDistrict: true }] }],
    {},
    0,
  ],
  ['an empty range only when told', [{ name: 'PropertySize', data: [] }], { emptyCounts: true }, 1],
  [
    'all prices of a rent not',
    [{ name: 'PropertyPrice', data: [{ min: 0, max: getPriceBuyRent('rent')[1] }] }],
    { purpose: 'rent' },
    0,
  ],
])('the badge counts %s', (_, entries, options, expected) => {
  expect(countSet(entries, options)).toBe(expected);
});

test('a choice shows every option and both ends of each range; a summary only what is chosen', () => {
  const selection = [
    entry('Bedrooms', bedroomsData, 0, 3),
    { name: 'PropertyPrice', data: [{ min: 500_000, max: 0 }] },
    { name: 'RENT_FREQUENCY', data: [{ id: 'monthly' }] },
  ];
  const choice = deriveChoice(selection, 'sale');
  expect(choice.propertyPrice).toEqual([500_000, getPriceBuyRent('sale')[1]]);
  expect(choice.propertyType).toEqual(propertyTypeData);
  expect(summaryOf(choice)).toMatchObject({ bedrooms: ['studio', '3'], propertyType: [], neighbourhood: [] });
  expect(isWhole(deriveChoice([], 'rent').propertyPrice, priceSteps('rent'))).toBe(true);
});

test('a filter that is chosen anew keeps its place, and the old selection stays as it was', () => {
  const selection = [entry('Bedrooms', bedroomsData, 1), { name: 'PropertySize', data: [] }];
  expect(updateFilter('Bedrooms', selection, [{ id: 9 }]).map(({ data }) => data)).toEqual([[{ id: 9 }], []]);
  expect(selection[0]!.data).toHaveLength(bedroomsData.length);
  expect(updateFilter('PropertyPrice', undefined)).toEqual([{ name: 'PropertyPrice', data: [] }]);
});

test('events tell what is chosen', () => {
  const selection = [
    entry('Bedrooms', bedroomsData, 0, 3, 4),
    entry('propertyType', propertyTypeData, 'villa-townhouse'),
  ];
  expect(getPremiumFilterData(selection, 'Bedrooms')).toBe('Studio, 3 , 4 ');
  expect(returnAllFilterString([], null)).toBe(
    'property_type: , bedroom: ,bathroom: , budget: , property_size: , furnishment: , is_verified: null',
  );
});

test('the filter of a project’s units is written and read back', () => {
  const selection = [
    entry('PARKING_COUNT', parkingData, 1, 3),
    entry('furnishings', furnishingsData, 482, 483),
    { name: 'PropertyPrice', data: [{ min: 5, max: 9 }] },
  ];
  const filter = getUnitFilters(selection, { propertyFor: 'sale', includeParking: true });
  expect(filter).toMatchObject({
    parkingCount: '1, 3',
    furnishingTypeId: 482,
    priceRange: [5, 9],
    propertySizeRange: [],
    page: 0,
  });
  expect(getUnitFilters(selection, {})).not.toHaveProperty('parkingCount');
  const choice = unitChoice(filter);
  expect(choice.parkingCount.filter(({ selected }) => selected).map(({ id }) => id)).toEqual([1, 3]);
  expect(choice).toMatchObject({
    propertyPrice: [5, 9],
    propertySize: [0, tables.propertySizeData.at(-1)?.val],
  });
});
