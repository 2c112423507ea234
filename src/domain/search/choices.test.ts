import { cardFacts, getAtributeTitle, getAtributeTitleCompact } from '#/domain/listing/facts';
import { checkIfRequiredToUpdate, idToObjectWithUniqueValue } from '#/domain/listing/marks';
import {
  getLocationIds,
  getLocationInfoAPIdata,
  getLocationInfoValue,
  type Place,
  returnSaudiRegionSelected,
} from '#/domain/places/places';
import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { type FilterOption, getPropertyTitle, selectedChipAsText } from './filters';

const speak = (language: 'ar' | 'en') => {
  setI18nConfig(language);
  restart();
};
beforeEach(() => speak('en'));

const places: Place[] = [
  { locationType: 'city', title: 'Riyadh', cityId: 1 },
  { locationType: 'district', title: 'A', cityId: 2, districtId: 5 },
  { locationType: 'district', title: 'B', cityId: 2, districtId: 6 },
];

test('chosen places as events and as requests tell them', () => {
  expect(getLocationInfoValue(places)).toEqual({ selected_city: 'Riyadh', selected_districts: 'A,B' });
  expect(getLocationIds(places)).toEqual({ cityId: 2, districtId: [5, 6] });
  expect([getLocationInfoValue(), getLocationIds()]).toEqual([{}, {}]);
  expect(getLocationInfoAPIdata({ city: 'Dubai', territory: 'x' }, 2)).toEqual({
    selected_country: 'Saudi Arabia',
    selected_city: 'Dubai',
    selected_zone: 'NA',
  });
});

test('the whole country is called as the current language does', () => {
  const english = returnSaudiRegionSelected()[0]?.title;
  speak('ar');
  expect([english, returnSaudiRegionSelected()[0]?.title]).toEqual([
    expect.stringMatching(/Saudi/),
    expect.stringMatching(/السعودية/),
  ]);
});

const rooms = { propertyTitle: '3', fullName: 'search.rentType' };
test.each<[string, FilterOption, string, string | undefined]>([
  ['a type', { propertyTitle: 'detailCarousal.projects' }, 'propertyType', 'Projects'],
  ['a studio', { id: 0, propertyTitle: 'detailCarousal.projects' }, 'Bedrooms', 'Projects'],
  ['bedrooms', { id: 3, ...rooms }, 'Bedrooms', '3 year'],
  ['a new building', { id: '0_1', ...rooms }, 'PROPERTY_AGE', 'year'],
  ['a district', { en: { title: 'Olaya' }, ar: { title: 'العليا' } }, 'NEIGHBORHOODS', 'Olaya'],
  ['anything else', rooms, 'PARKING_COUNT', undefined],
])('the title of %s', (_, option, filter, title) => {
  expect(getPropertyTitle(option, filter)).toBe(title);
});

test('all filters as one text, the last one first', () => {
  const chosen = [
    { name: 'propertyType', data: [{ propertyTitle: 'Villa', selected: true }, { propertyTitle: 'Land' }] },
    { name: 'PropertyPrice', data: [{ min: 1000, max: 2000 }] },
    { name: 'PropertySize', data: [] },
  ];
  expect(selectedChipAsText(chosen)).toBe('1K - 2K,Villa,');
  expect(selectedChipAsText()).toBe('');
});

test('older lists of bare ids become records, and none stands twice', () => {
  expect(idToObjectWithUniqueValue([1, { id: '2' }, null, 0], [2, 3]).map(({ id }) => id)).toEqual([
    1,
    '2',
    3,
  ]);
  const records = [{ id: 1, propIdentityType: 96 }];
  expect(checkIfRequiredToUpdate(records)).toEqual({ isRequiredToUpgrade: false, data: records });
  expect(checkIfRequiredToUpdate([7])).toEqual({
    isRequiredToUpgrade: true,
    data: [{ id: 7, propIdentityType: 95 }],
  });
});

test.each([
  ['an area', getAtributeTitle({ key: 'builtUpArea', value: 1250 }, 'm²'), '1,250 m²'],
  ['many plots', getAtributeTitle({ key: 'noOfHomes', value: 1231 }), '1,231'],
  ['a year', getAtributeTitle({ key: 'completionYear', value: 2024 }), '2024'],
  [
    'a year with a unit',
    cardFacts([{ key: 'completionYear', value: 2015, unit: 'م' }], 'brief')[0]?.text,
    '2015 م',
  ],
  [
    'decimals that tell nothing',
    getAtributeTitle({ key: 'masterplanArea', value: '350.00-1200.50' }),
    '350-1,200.50',
  ],
  ['no bedrooms told', getAtributeTitle({ key: 'noOfBedrooms' }, 'beds'), '0'],
  ['nothing told', getAtributeTitle({ key: 'facing' }), ''],
  ['a long list', getAtributeTitleCompact({ value: ['Villa', 'Land', 'Shop'] }), 'Villa, Land'],
  ['a long text', getAtributeTitleCompact({ value: 'Villa,Land , Shop' }), 'Villa, Land...'],
  ['a long Arabic text', getAtributeTitleCompact({ value: 'فيلا، أرض، محل' }), 'فيلا، أرض...'],
  ['a card’s area', getAtributeTitleCompact({ key: 'carpetArea', value: 1250 }), '1,250'],
])('%s as a fact', (_, text, expected) => {
  expect(text).toBe(expected);
});
