import { makePlace, type Places, returnSaudiRegionSelected } from '#/domain/places/places';
import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { chooseOnly, getPriceBuyRent, type Selection } from './filters';
import { bedroomsData, commercialPropertyTypeData, propertyTypeData } from './filterTables';
import { ofDeals, ofRequirement, toRequirement } from './handOver';
import { listingBody, removeDefaultFilterInReq } from './listingBody';
import {
  mergeSearches,
  openStored,
  type RecentCity,
  recentPlaceChange,
  rememberSearch,
  type StoredSearch,
  searchesFor,
  storedPhrase,
  storedTitle,
  storedTypes,
  toStored,
} from './recentSearches';
import { searchOf } from './search';

beforeEach(() => {
  setI18nConfig('en');
  restart();
});

const district = (districtId: number, cityId = 1) =>
  makePlace('district', { districtId, cityId, name: `D${districtId}`, city: 'Riyadh' });
const city = (cityId: number) => makePlace('city', { cityId, name: 'Riyadh', city: 'Riyadh' });

test.each<[string, Parameters<typeof listingBody>[0], object]>([
  [
    'the whole country',
    { newSrpPage: true, selectedLocationList: [] },
    { countryId: 1, title: 'Saudi Arabia' },
  ],
  ['no place at all', { newSrpPage: true }, {}],
  [
    'districts in the order of choosing, in the last city',
    { newSrpPage: true, selectedLocationList: [city(9), district(6), district(5)] },
    { cityId: 1, districtId: [6, 5] },
  ],
  ['the older record', undefined, { countryId: '', kmlFor: 'zone' }],
  [
    'lists in the older record',
    { locationInfo: { cityId: [7, 9] as never, countryId: [] } },
    { cityId: 7, countryId: '', kmlFor: 'zone' },
  ],
])('a search names %s', (_, filters, place) => {
  const { regionId, srpTitle, category, locationType, ...body } = listingBody(filters) as Record<
    string,
    unknown
  >;
  expect(JSON.parse(JSON.stringify(body))).toEqual(place);
});

const [, topSale] = getPriceBuyRent('sale');
const [, topRent] = getPriceBuyRent('rent');
test.each<[string, object, object]>([
  ['all prices', { propertyFor: 'sale', priceRange: [{ min: '0', max: String(topSale) }] }, {}],
  [
    'all prices of the other purpose',
    { propertyFor: 'sale', priceRange: [{ min: 0, max: topRent }] },
    { priceRange: [{ min: 0, max: topRent }] },
  ],
  ['prices without a purpose', { priceRange: [{ min: 1, max: 2 }] }, {}],
  [
    'prices from one on, the dearest too',
    { propertyFor: 'rent', priceRange: [{ min: 50_000, max: topRent }] },
    { priceRange: [{ min: 50_000, max: topRent }] },
  ],
])('a search with %s', (_, body, sent) => {
  const { propertyFor, ...ranges } = JSON.parse(JSON.stringify(removeDefaultFilterInReq({ ...body })));
  expect(ranges).toEqual(sent);
});

const chosen = (selection: Selection | null, name: string) =>
  selection
    ?.find(entry => entry.name === name)
    ?.data.filter(({ selected }) => selected)
    .map(({ id }) => id);

test('a search from elsewhere: ids as texts or numbers, older names of types, open ends', () => {
  const { selection, purpose, category } = searchOf({
    propertyFor: 'rent',
    propertyTypeData: ['villa-townhouse', 'nothing'],
    bedroomsCount: ['3'],
    parkingCount: '1,2',
    priceRange: [{ min: '5000' }],
  });
  expect([purpose, category]).toEqual(['rent', 'residential']);
  expect(chosen(selection, 'propertyType')).toEqual(['villa-townhouse']);
  expect(chosen(selection, 'Bedrooms')).toEqual([3]);
  expect(chosen(selection, 'PARKING_COUNT')).toEqual([1, 2]);
  expect(selection?.find(({ name }) => name === 'PropertyPrice')?.data).toEqual([
    { min: 5000, max: topRent },
  ]);
  expect(
    chosen(searchOf({ type: 'commercial', propertyTypeData: 'building' }).selection, 'propertyType'),
  ).toEqual(['building-1']);
});

describe('what was searched before', () => {
  const stored = (
    cityId: number | undefined,
    searchTimestamp: number,
    more: StoredSearch = {},
  ): StoredSearch => ({
    cityId: cityId ? [cityId] : [],
    propertyForSlug: 'sale',
    searchTimestamp,
    ...more,
  });
  const times = (searches: readonly StoredSearch[]) => searches.map(search => search.searchTimestamp);

  test('a new search takes the place of all like it, and the newest stands first', () => {
    const held = [stored(1, 9), stored(2, 8), stored(1, 7, { propertySubTypeSlug: ['villa'] })];
    const again = stored(1, 10, { propertySubTypeSlug: ['villa-townhouse'] });
    expect(times(rememberSearch(held, again))).toEqual([10, 9, 8]);
    const older = stored(1, 6, { propertySubTypeSlug: ['villa', 'townhouse'] });
    expect(times(rememberSearch([older], again))).toEqual([10]);
    expect(times(rememberSearch(held, stored(1, 5, { districtId: [4] })))).toEqual([8, 7, 5]);
    expect(times(rememberSearch([stored(undefined, 1)], stored(undefined, 2)))).toEqual([2]);
    expect(times(mergeSearches(held, [stored(2, 3), stored(3, 4)]))).toEqual([9, 8, 7, 4]);
  });

  test.each([
    ['building', 'residential', 'building'],
    ['building-1', 'commercial', 'building-1'],
    ['commercial-land', 'commercial', 'land'],
  ])('the type %s is searched again in its own category', (slug, category, type) => {
    const again = openStored({ propertySubTypeSlug: [slug] });
    expect([again.category, chosen(again.selection, 'propertyType')]).toEqual([category, [type]]);
  });

  test('a search can be opened again as it was stored', () => {
    const places: Places = [district(5), district(6)];
    const selection = [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) }];
    const item = toStored({ purpose: 'rent', places, selection }, 1);
    expect(item).toMatchObject({
      district: ['D5', 'D6'],
      city: ['Riyadh'],
      propertySubType: ['Villa / townhouse'],
    });
    const again = openStored(item!);
    expect(again).toMatchObject({ purpose: 'rent', selection });
    expect(again.places?.map(({ title }) => title)).toEqual(['D5, Riyadh', 'D6, Riyadh']);
    expect(toStored({ places: returnSaudiRegionSelected(), selection: [] })).toBeUndefined();
    expect(openStored({ countryId: [1], country: ['Saudi Arabia'] }).places).toMatchObject([
      { locationType: 'country', cityId: null, districtId: null },
    ]);
  });

  test('the whole country is stored in the language of the search, whenever it was chosen', () => {
    setI18nConfig('ar');
    const places = returnSaudiRegionSelected();
    setI18nConfig('en');
    const selection = [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) }];
    expect(toStored({ places, selection })).toMatchObject({ country: ['Saudi Arabia'] });
  });

  test.each([[['warehouse']], [[]]])('a commercial search for the types %j stays commercial', ids => {
    const selection = [{ name: 'propertyType', data: chooseOnly(commercialPropertyTypeData, ids) }];
    const item = toStored({ category: 'commercial', places: [city(1)], selection });
    expect(openStored(item!)).toMatchObject({ category: 'commercial', selection });
    expect(rememberSearch([toStored({ places: [city(1)] })!], item!)).toHaveLength(2);
  });

  test.each<[StoredSearch, string, string]>([
    [
      { district: ['A', 'B', 'C'], city: ['Riyadh'], propertySubType: ['1', '2', '3', '4', '5'] },
      'A,... +2',
      '1, 2, 3, ...+2',
    ],
    [{ district: ['A'], city: ['Riyadh'], propertySubType: ['1', '2', '3'] }, 'A, Riyadh', '1, 2, 3'],
    [{ city: ['Riyadh'], country: ['Saudi Arabia'] }, 'Riyadh', ''],
    [{ country: ['Saudi Arabia'] }, 'Saudi Arabia', ''],
  ])('%j reads %j and %j', (search, title, types) => {
    expect([storedTitle(search), storedTypes(search)]).toEqual([title, types]);
  });

  test('only searches for the purpose, in the language that shows, are offered again', () => {
    const named = (name: string, propertyForSlug: string) => ({ city: [name], propertyForSlug });
    const mine = named('Riyadh', 'sale');
    const others = [named('الرياض', 'sale'), named('Riyadh', 'rent'), { propertyForSlug: 'sale' }];
    expect(searchesFor('sale', [...others, mine])).toEqual([mine]);
  });

  const riyadh = (...ids: number[]): RecentCity => ({
    ...city(1),
    timeStamp: 1,
    districtData: ids.map(id => ({ ...district(id), timeStamp: 1 })),
  });
  test.each<[string, RecentCity[] | null, number[], string]>([
    ['starts the list', null, [1], 'list'],
    ['adds a city', [{ ...riyadh(), cityId: 7 }], [1], 'city'],
    ['only moves the time of a whole city', [riyadh(1)], [], 'time'],
    ['puts new districts before the older ones', [riyadh(1, 2, 3, 4, 5)], [6, 2], 'districts'],
  ])('a search in a city %s', (_, list, ids, change) => {
    const found = recentPlaceChange(
      list,
      city(1),
      ids.map(id => district(id)),
      9,
    );
    expect(found.change).toBe(change);
    if (found.change === 'districts')
      expect(found.data[0].disdata.map(({ districtId }) => districtId)).toEqual([6, 2, 1, 3, 4]);
  });
});

describe('searches that are handed over', () => {
  test('the requirement form counts a studio as none, ends at ten and not at nine, and has a villa for villas', () => {
    const selection = [
      { name: 'Bedrooms', data: chooseOnly(bedroomsData, [0, 1, 9]) },
      { name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) },
    ];
    expect(toRequirement({ selection })).toMatchObject({
      propertyTypeData: ['villa'],
      bedroomsCount: ['0', '1', '10'],
      cityId: 273,
      min_price: 2_000_000,
      max_price: 10_000_000,
    });
    const back = ofRequirement({ bedrooms: toRequirement({ selection }).bedroomsCount });
    expect(chosen(back.selection, 'Bedrooms')).toEqual([0, 1, 9]);
  });

  test.each([
    ['sale', 1, 2, 1, 2],
    ['sale', 0, topSale, 2_000_000, 10_000_000],
    ['sale', 500_000, topSale, 500_000, 10_000_000],
    ['sale', 10_000_000, topSale, 10_000_000, topSale],
    ['rent', 0, topRent, '', ''],
    ['rent', 60_000, 90_000, 60_000, 90_000],
  ])('a budget for %s from %p to %p starts the form with %p to %p', (purpose, min, max, from, to) => {
    const selection = [{ name: 'PropertyPrice', data: [{ min, max }] }];
    expect(toRequirement({ purpose, selection })).toMatchObject({ min_price: from, max_price: to });
  });

  test('a requirement becomes its search', () => {
    const search = ofRequirement({
      listingType: 'req-rent',
      cityId: 4,
      city: 'Jeddah',
      purposeType: ['villa'],
      minPrice: 10,
      districtListData: [{ id: 5, name: 'Shati' }, {}],
    });
    expect(search.purpose).toBe('rent');
    expect(search.places.map(({ title, locationType }) => [title, locationType])).toEqual([
      ['Shati, Jeddah', 'district'],
      ['Jeddah', 'city'],
    ]);
  });

  test.each<[Parameters<typeof ofRequirement>[0], string, number | undefined]>([
    [{ city: 'Tabuk', cityId: 4 }, 'Tabuk', 4],
    [{ city: 'جدة' }, 'جدة', 274],
    [{ cityId: 274 }, 'Jeddah', 274],
    [{ city: 'Tabuk' }, 'Saudi Arabia', undefined],
    [{}, 'Riyadh', 273],
  ])('the requirement %j is searched in the city that the results name', (requirement, title, cityId) => {
    const { places } = ofRequirement(requirement);
    expect(places).toHaveLength(1);
    expect(places[0]).toMatchObject(cityId ? { title, cityId } : { title, countryId: '1' });
  });

  test('a commercial requirement is searched among its own types, whatever was searched before', () => {
    const { category, selection } = ofRequirement(
      { mainType: 'commercial', purposeType: ['showroom'] },
      'residential',
    );
    expect([category, chosen(selection, 'propertyType')]).toEqual(['commercial', ['showroom-1']]);
  });

  test('deals need a city, and their types match by how they begin', () => {
    expect(ofDeals({ cityId: 1 })).toBeUndefined();
    const search = ofDeals({ cityId: 1, cityName: 'Riyadh', propertyTypeData: ['apartments'] });
    expect(chosen(search!.selection, 'propertyType')).toEqual(['apartment']);
    const building = ofDeals({ cityId: 1, cityName: 'Riyadh', propertyTypeData: ['residential-building'] });
    expect(chosen(building!.selection, 'propertyType')).toEqual(['building']);
  });
});

test.each<[StoredSearch, string | undefined]>([
  [
    { propertySubType: ['Apartment', 'Villa', 'Floor'], district: ['A', 'B', 'C'], city: ['R'] },
    'Rent apartment, ...+2 in A, ...+2',
  ],
  [
    { propertySubType: ['Apartment', 'Villa'], district: ['A'], city: ['R'] },
    'Rent apartment, villa in A, R',
  ],
  [{ propertySubType: ['شقة'], district: ['أ', 'ب'], city: ['الرياض'] }, 'Rent شقة in أ، ...+1'],
  [{ city: ['R'], country: ['S'] }, 'Rent property in R'],
  [{ country: ['S'] }, 'Rent property in S'],
  [{ countryId: ['1'], country: ['السعودية'] }, 'Rent property in Saudi Arabia'],
  [
    { propertySubType: ['Villa'], district: [null], city: ['R'] } as unknown as StoredSearch,
    'Rent villa in R',
  ],
  [{ propertySubType: ['Villa'] }, undefined],
  [{ propertyFor: '', city: ['R'] }, undefined],
])('a stored search reads as a phrase', (stored, read) => {
  const phrase = storedPhrase({ propertyFor: 'Rent', ...stored });
  expect(phrase && `${phrase.what} ${phrase.where}`).toBe(read);
});
