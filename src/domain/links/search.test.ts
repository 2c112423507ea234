import { getLocationIds } from '#/domain/places/places';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { searchOfLink } from './search';

const riyadh = { countryid: 1, cityid: 273, cityNameEn: 'Riyadh', cityNameAr: 'الرياض' };
const districts = {
  ...riyadh,
  locationType: 'district',
  districtid: [27302, 27301],
  districtNameEn: ['Hittin', 'Al Malqa'],
  districtNameAr: ['حطين', 'الملقا'],
};
const ask = (parameters: Record<string, unknown>, type?: string) => {
  const { search, ...rest } = searchOfLink({ module: 'search', type, parameters })!;
  return { ...rest, ...search, sent: filterPropertiesPayload(search.selection ?? []) };
};

test('districts stand in the order of the link, each with its city', () => {
  const { places } = ask(districts);
  expect(places?.map(({ title }) => title)).toEqual(['حطين، الرياض', 'الملقا، الرياض']);
  expect(getLocationIds(places)).toEqual({ cityId: 273, districtId: [27302, 27301] });
});

test.each([
  ['projects', { ...districts, project: true }, { cityId: 273 }],
  [
    'a district link that names none',
    { ...riyadh, locationType: 'district', districtNameEn: [] },
    { cityId: 273 },
  ],
  ['a zone', { ...riyadh, locationType: 'zone' }, { cityId: 273 }],
  ['the country', { countryid: '1', locationType: 'country' }, { countryId: '1' }],
])('where a link looks for %s', (_, parameters, ids) => {
  expect(getLocationIds(ask(parameters).places)).toEqual(ids);
});

test('the filters are as the link says, and none is added', () => {
  const { sent, purpose, category, sortBy, isVerified } = ask({
    ...riyadh,
    propertyFor: 'rent',
    propertyTypeData: ['apartment'],
    bedroomsCount: [3],
    bathroomsCount: ['2'],
    propertyAge: '1_5',
    min_price: '30000',
    furnishingTypeId: 481,
    sort: 'newest',
    isVerified: 'true',
  });
  expect([purpose, category, sortBy.id, isVerified]).toEqual(['rent', 'residential', 'newest', true]);
  expect(sent).toEqual({
    propertyTypeData: ['apartment'],
    bedroomsCount: [3],
    bathroomsCount: [2],
    propertyAgeArray: ['1_5'],
    priceRange: [{ min: 30_000, max: expect.any(Number) }],
    furnishingTypeId: 481,
  });
});

test('what a link tells wrongly is left out', () => {
  const { sent, purpose, category, sortBy, isVerified } = ask(
    {
      ...riyadh,
      type: 'castle',
      propertyFor: 'steal',
      min_price: 'cheap',
      sort: 'luck',
      isVerified: 'True',
      bedroomsCount: { length: 2 },
    },
    'rent',
  );
  expect([purpose, category, sortBy.id, isVerified]).toEqual(['rent', 'residential', 'relevance', false]);
  expect(sent).toEqual({ propertyTypeData: [] });
});
