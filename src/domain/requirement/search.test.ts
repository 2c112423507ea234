import { searchOfRequirement } from './search';

test('names become the ids and slugs of a search, and renting stays renting', () => {
  const olaya = { id: 5, name: 'Olaya' };
  const tables = {
    cities: [{ id: 273, name: 'Riyadh' }],
    districts: [olaya, { id: 6, name: 'Malqa' }],
    types: ['Villa', 'Floor', 'Farm'].map((name, id) => ({ id, name, slug: name.toLowerCase() })),
  };
  const record = { purpose: 'Rent', propertyType: 'Floor, Villa', bedrooms: '0,10', city: 'Riyadh' };
  expect(searchOfRequirement({ ...record, district: ['Olaya'] }, tables)).toMatchObject({
    listingType: 'req-rent',
    purposeType: ['villa', 'floor'],
    bedrooms: ['0', '10'],
    cityId: 273,
    districtListData: [olaya],
  });
});
