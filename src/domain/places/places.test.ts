import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { calcDistance, getCityName, isHasZones } from './geography';
import {
  type City,
  chooseDistrict,
  getEventParam,
  getHeaderTitle,
  getLocationIds,
  makePlace,
  type Place,
  placeLabel,
  placeNames,
  placeRows,
  returnSaudiRegionSelected,
  searchedAs,
} from './places';

beforeEach(() => {
  setI18nConfig('en');
  restart();
});

const district = (districtId: number, cityId = 1) =>
  makePlace('district', { districtId, cityId, name: `D${districtId}`, city: `C${cityId}` });
const city = makePlace('city', { cityId: 1, name: 'C1', city: 'C1' });

test.each<[string, Place[], Place, number[]]>([
  ['joins others of its city', [district(1)], district(2), [1, 2]],
  ['is taken once', [district(1), district(2)], district(1), [1, 2]],
  ['takes the place of its city', [city], district(1), [1]],
  ['takes the place of another city’s', [district(1), district(2)], district(3, 9), [3]],
  ['finds no room after five', [1, 2, 3, 4, 5].map(id => district(id)), district(6), [1, 2, 3, 4, 5]],
])('a tapped district %s', (_, held, tapped, ids) => {
  expect(chooseDistrict(held, tapped).map(({ districtId }) => districtId)).toEqual(ids);
});

test.each<[string, Place[], string]>([
  ['the whole country', returnSaudiRegionSelected(), ''],
  ['the country and a city', [...returnSaudiRegionSelected(), city], ''],
  ['a district', [district(1)], 'D1, C1'],
  ['three districts', [district(1), district(2), district(3)], 'D1 and 2 more'],
  ['no place', [], ''],
])('the search box names %s', (_, places, text) => {
  expect(placeLabel(places)).toBe(text);
});

test('headings name the whole country in the language of the app, whenever it was chosen', () => {
  setI18nConfig('ar');
  const places = returnSaudiRegionSelected();
  setI18nConfig('en');
  expect([placeNames(places), getHeaderTitle(places)]).toEqual(['Saudi Arabia', 'Saudi Arabia']);
  expect([placeNames([city]), getHeaderTitle([district(1)])]).toEqual(['C1', 'C1']);
});

test('a zone is searched in its city, not in the whole country', () => {
  const zone = makePlace('zone', { cityId: 1, zoneId: 12, name: 'East', city: 'C1' });
  expect(getLocationIds([searchedAs(zone)])).toMatchObject({ cityId: 1, zoneId: 12 });
});

test('events tell the districts as texts', () => {
  expect(getEventParam([city, district(1), { ...district(2), propertyCount: 7 }])).toEqual({
    search_type: 'district',
    city_id: 1,
    city: 'C1',
    search_result_displayed: 7,
    district_id: '1,2',
    district_list: 'D1,D2',
    district_count: 2,
  });
});

test('the city picker: popular ones first, zones of the opened one, matches of the text', () => {
  const cities: City[] = [
    { cityId: 2, title: 'Riyadh', popular: true, propertyCount: 9, zones: [{ id: 1, name: 'East' }] },
    { cityId: 1, title: 'Jeddah', popular: true, propertyCount: 5 },
    { cityId: 3, title: 'Madinah', propertyCount: 0 },
  ];
  const titles = (...asked: Parameters<typeof placeRows>) => placeRows(...asked).map(({ title }) => title);
  expect(titles(cities)).toEqual(['Popular cities', 'Jeddah', 'Riyadh', 'All cities', 'Madinah']);
  expect(titles(cities, null, '', { hidesEmpty: true })).toEqual(['Popular cities', 'Jeddah', 'Riyadh']);
  expect(titles(cities, cities[0])).toEqual(['All of Riyadh', 'East']);
  expect(titles(cities, null, ' DAH ')).toEqual(['Jeddah']);
  expect(titles(cities, null, '(')).toEqual([]);
});

test('the large cities are known without asking', () => {
  expect([getCityName('274').citynameEn, getCityName(999, []).citynameEn]).toEqual(['Jeddah', 'Riyadh']);
  expect([isHasZones(273), isHasZones('276')]).toEqual([true, false]);
  expect(calcDistance(24.7136, 46.6753, 21.4858, 39.1925)).toBeCloseTo(845, -1);
});
