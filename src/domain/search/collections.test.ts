import { getLocationIds } from '#/domain/places/places';
import { restart } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { type Collection, collectionLocation, collectionSearch, collectionTitle } from './collections';
import { entryOf } from './filters';

beforeEach(() => {
  setI18nConfig('en');
  restart();
});

const VILLAS: Collection = {
  title: 'Villas for sale in Riyadh',
  cityId: '273',
  zoneId: 3,
  propertyTypeData: consts.VILLA,
};

test.each<[string | undefined, string, string]>([
  ['Villas for sale in Riyadh', 'Villas for sale', 'Riyadh'],
  ['Homes in a compound in Jeddah', 'Homes', 'a compound'],
  ['Inland farms', 'Inland farms', ''],
  [undefined, '', ''],
])('the title %p stands in two lines', (title, what, city) => {
  expect(collectionTitle({ title })).toEqual({ what, city });
});

test('a collection searches for one type of home in its city, for sale unless told otherwise', () => {
  const { purpose, places, selection } = collectionSearch(VILLAS);
  expect(purpose).toBe(consts.PROPERTY_BUY);
  expect(places).toMatchObject([{ cityId: 273, title: 'Central Riyadh' }]);
  expect(getLocationIds(places)).toEqual({ cityId: 273, zoneId: 3, kmlFor: consts.DISTRICT });
  const inCity = collectionSearch({ ...VILLAS, zoneId: undefined }).places;
  expect(inCity).toMatchObject([{ title: 'Riyadh' }]);
  expect(getLocationIds(inCity)).toEqual({ cityId: 273 });
  expect(selection).toHaveLength(1);
  const types = entryOf(selection ?? [], consts.PROPPERTY_TYPE)?.data.filter(({ selected }) => selected);
  expect(types?.map(({ id }) => id)).toEqual([consts.VILLA_TOWNHOUSE]);
  expect(collectionSearch({ ...VILLAS, categ: consts.PROPERTY_RENT }).purpose).toBe(consts.PROPERTY_RENT);
});

test('the older record of the place takes over the zone, or none', () => {
  const before = { cityName: 'Jeddah', zoneName: 'East', zoneId: 1, countryId: 1 };
  expect(collectionLocation(VILLAS, before)).toMatchObject({
    cityName: 'Riyadh',
    cityId: 273,
    hasZone: true,
    countryId: 1,
    zoneName: 'Central',
    zoneId: 3,
    kmlFor: consts.DISTRICT,
  });
  expect(collectionLocation({ cityId: 276 }, before)).toMatchObject({
    cityName: 'Madinah',
    cityId: 276,
    hasZone: false,
    zoneName: undefined,
    zoneId: null,
    kmlFor: consts.ZONE,
  });
});
