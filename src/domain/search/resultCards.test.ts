import { makePlace, type Place, returnSaudiRegionSelected } from '#/domain/places/places';
import { chooseOnly, type FilterEntry } from './filters';
import { BUY_BUDGET_LAST_VAL, propertyTypeData, RENT_BUDGET_LAST_VAL } from './filterTables';
import { cardRows, getCountPlusNumber, nearbyDistrictSearch, withBudget, withTypes } from './resultCards';

const city = makePlace('city', { cityId: 7, name: 'Abha' });
const district = (districtId: number) => makePlace('district', { cityId: 7, districtId, name: 'D' });
const zone = makePlace('zone', { cityId: 7, name: 'North' });

test.each<[string, Place[], object | undefined]>([
  ['a city', [city], { cityId: 7 }],
  ['one district', [district(5)], { cityId: 7, districtId: [5] }],
  ['a zone', [zone], { cityId: 7 }],
  ['two districts', [district(5), district(6)], undefined],
  ['the whole country', returnSaudiRegionSelected(), undefined],
  ['no place', [], undefined],
])('districts nearby are asked for in a search of %s', (_, places, expected) => {
  const asked = nearbyDistrictSearch(places, 'sale');
  if (expected) expect(asked).toMatchObject(expected);
  else expect(asked).toBeUndefined();
  expect(asked && 'districtId' in asked).toBe(expected && 'districtId' in expected);
});

const type = { name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) };
const budget = (min: number, max: number): FilterEntry => ({ name: 'PropertyPrice', data: [{ min, max }] });
const [first, second, third] = [
  [4, 20],
  [7, 23],
  [10, 26],
];
test.each<[string, Place[], FilterEntry[], unknown[] | undefined, unknown[]]>([
  ['all of them', [city], [], undefined, [first, second, third]],
  ['no districts found', [city], [], [], [undefined, first, second]],
  ['a wide search', returnSaudiRegionSelected(), [], [1], [undefined, first, second]],
  ['a chosen type', [city], [type], [1], [first, undefined, second]],
  ['a chosen type and budget', [city], [type, budget(0, 500_000)], [1], [first, undefined, undefined]],
  ['all prices of a rent', [city], [budget(0, RENT_BUDGET_LAST_VAL)], [1], [first, second, third]],
  [
    'all chosen in a wide search',
    [],
    [type, budget(1, BUY_BUDGET_LAST_VAL)],
    [],
    [undefined, undefined, undefined],
  ],
])('cards between the results with %s', (_, places, selection, nearby, expected) => {
  const { district: a, propertyType: b, budget: c } = cardRows(places, selection, nearby);
  expect([a, b, c]).toEqual(expected);
});

test('a card changes the selection only when it says something new', () => {
  expect(withTypes([type], type.data)).toBeUndefined();
  expect(withTypes(undefined, type.data)).toEqual([type]);
  expect([withBudget(undefined, [0, 0]), withBudget([budget(5, 9)], ['5', '9'] as never)]).toEqual([
    undefined,
    undefined,
  ]);
  expect(withBudget([type], [5, 9])).toEqual([type, budget(5, 9)]);
});

test('counts in round figures', () => {
  expect([9, 10, 1499, '1500'].map(getCountPlusNumber)).toEqual(['9', '10+', '1000+', '1500+']);
});
