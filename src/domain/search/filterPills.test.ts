import type { Id } from '#/domain/listing/listingRecord';
import { restart } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { filterPills, formatNumberToK, withoutFilter } from './filterPills';
import { chooseOnly, type FilterEntry, getPriceBuyRent } from './filters';
import { bathroomsData, bedroomsData, furnishingsData, parkingData, propertyAgeData } from './filterTables';

beforeAll(() => {
  setI18nConfig('en');
  restart();
});

const TABLES = {
  [consts.BEDROOMS]: bedroomsData,
  [consts.BATHROOMS]: bathroomsData,
  [consts.FURNISHINGS]: furnishingsData,
  [consts.PROPERTY_AGE]: propertyAgeData,
  [consts.PARKING_COUNT]: parkingData,
};
const chosen = (name: keyof typeof TABLES, ...ids: Id[]): FilterEntry => ({
  name,
  data: chooseOnly(TABLES[name], ids),
});
const range = (name: string, [min, max]: readonly number[]): FilterEntry => ({ name, data: [{ min, max }] });
const { PROPERTY_BUY, PROPERTY_RENT } = consts;

test.each<[string, FilterEntry[], string[], string?]>([
  ['nothing', [], []],
  ['a filter without a choice', [chosen(consts.BEDROOMS)], []],
  ['one number', [chosen(consts.BEDROOMS, 1)], ['1 bed']],
  ['two', [chosen(consts.BATHROOMS, 1, 2)], ['1, 2 baths']],
  ['a studio', [chosen(consts.BEDROOMS, 0)], ['Studio']],
  ['more than show', [chosen(consts.BEDROOMS, 0, 3, 4)], ['Studio, 3, ... beds']],
  ['less than a year', [chosen(consts.PROPERTY_AGE, '0_1')], ['Less than a year']],
  ['and older', [chosen(consts.PROPERTY_AGE, '0_1', '1_5')], ['Less than a year, 1-5 years']],
  ['all prices of a sale', [range(consts.PROPERTY_PRICE, getPriceBuyRent(PROPERTY_BUY))], []],
  [
    'the same for rent',
    [range(consts.PROPERTY_PRICE, getPriceBuyRent(PROPERTY_BUY))],
    ['0 - 10000k+ SAR'],
    PROPERTY_RENT,
  ],
  [
    'all of them, in their own order',
    [
      chosen(consts.PARKING_COUNT, 1),
      chosen(consts.FURNISHINGS, 481),
      range(consts.PROPERTY_SIZE, [100, 1500]),
      range(consts.PROPERTY_PRICE, [500_000, 2_000_000]),
      chosen(consts.BEDROOMS, 2),
    ],
    ['2 beds', '500k - 2000k SAR', '100 - 1.5k m²', 'Furnished', '1 parking space'],
  ],
])('pills for %s', (_, selection, expected, purpose = PROPERTY_BUY) => {
  expect(filterPills(selection, purpose).map(({ text }) => text)).toEqual(expected);
});

test.each([
  [999, consts.PROPERTY_SIZE, '999'],
  [35_000, consts.PROPERTY_SIZE, '35k'],
  [35_001, consts.PROPERTY_SIZE, '35k+'],
  [500_000, PROPERTY_RENT, '500k'],
  [500_001, PROPERTY_RENT, '500k+'],
  [10_000_000, PROPERTY_BUY, '10000k'],
  [10_000_001, PROPERTY_BUY, '10000k+'],
  [10_000_001, '', '10000k'],
])('%d on the scale of %s reads %s', (value, scale, text) => {
  expect(formatNumberToK(value, scale)).toBe(text);
});

test('taking one filter back keeps the others as they are', () => {
  const type = { name: consts.PROPPERTY_TYPE, data: [{ id: 'villa', selected: true }] };
  const size = range(consts.PROPERTY_SIZE, [100, 200]);
  const district = { name: consts.NEIGHBORHOODS, data: [{ id: 5, selected: true }] };
  expect(withoutFilter([type, chosen(consts.BEDROOMS, 2), district, size], consts.BEDROOMS)).toEqual([
    type,
    size,
  ]);
});
