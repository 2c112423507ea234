/*
 * Checks how a requirement that is described by names turns into a search by ids and slugs. Each
 * case hands over its own small tables, and `toMatchObject` compares only the fields that the case
 * is about.
 */
import { searchOfRequirement } from './search';

const named = (...names: string[]) => names.map((name, id) => ({ id, name, slug: name.toLowerCase() }));
/**
 * "Lease" holds no word that the fallback pattern for renting knows, so that purpose can be
 * recognised only through its id, 420.
 */
const lists = {
  requirement_listing_type: [
    { id: 419, name: 'Purchase' },
    { id: 420, name: 'Lease' },
  ],
  requirement_property_type_residential: named('Villa', 'Floor', 'Farm'),
  requirement_property_type_commercial: named('Showroom'),
};

test('names become the ids and slugs of a search', () => {
  const olaya = { id: 5, name: 'Olaya' };
  const tables = {
    cities: [{ id: 273, name: 'Riyadh' }],
    districts: [olaya, { id: 6, name: 'Malqa' }],
    lists,
  };
  // The record names Floor first, yet the slugs come out as villa, floor: the order is that of the
  // type list.
  const record = { propertyType: 'Floor, Villa', bedrooms: '0,10', city: 'Riyadh' };
  expect(searchOfRequirement({ ...record, district: ['Olaya'] }, tables)).toMatchObject({
    purposeType: ['villa', 'floor'],
    bedrooms: ['0', '10'],
    cityId: 273,
    districtListData: [olaya],
  });
});

// Showroom stands only in the commercial list, so a residential or unstated requirement finds no
// type for it.
test.each([
  ['Commercial', 'commercial', ['showroom']],
  ['تجاري', 'commercial', ['showroom']],
  ['Residential', 'residential', []],
  [undefined, 'residential', []],
])('a requirement for what is "%s" is searched among that', (lookingFor, mainType, purposeType) => {
  const record = { lookingFor, propertyType: 'Showroom' };
  expect(searchOfRequirement(record, { cities: [], districts: [], lists })).toMatchObject({
    mainType,
    purposeType,
  });
});

// Purposes that the list lacks are judged by spelling, and a missing one counts as buying.
test.each([
  ['req-rent', ['Lease', 'Rent', 'إيجار', 'ايجار', 'استئجار', 'تأجير']],
  ['req-buy', ['Purchase', 'Buy', 'شراء', undefined]],
])('%s is what is meant by %j', (listingType, purposes) => {
  for (const purpose of purposes)
    expect(searchOfRequirement({ purpose }, { cities: [], districts: [], lists })).toMatchObject({
      listingType,
    });
});
