import type { Id } from '#/domain/listing/listingRecord';
import type { Requirement } from '#/domain/search/handOver';

type Named = { id: Id; name: string; slug?: string };
type Described = {
  purpose?: string;
  propertyType?: string;
  bedrooms?: string;
  city?: string;
  district?: readonly string[];
  min?: Id;
  max?: Id;
};
type Tables = Record<'cities' | 'districts' | 'types', readonly Named[]>;

const listOf = (text = '') => text.split(',').flatMap(part => part.trim() || []);

/** What `setMatchmakerToSRP` takes, from a requirement that the server describes by names. `types` are the residential ones. */
export function searchOfRequirement(record: Described | undefined, tables: Tables): Requirement {
  if (!record) return {};
  const typeNames = listOf(record.propertyType);
  return {
    listingType: /rent|إيجار/i.test(record.purpose ?? '') ? 'req-rent' : 'req-buy',
    purposeType: tables.types.flatMap(({ name, slug }) => (slug && typeNames.includes(name) ? slug : [])),
    minPrice: record.min,
    maxPrice: record.max,
    cityId: tables.cities.find(({ name }) => name === record.city)?.id,
    city: record.city,
    bedrooms: listOf(record.bedrooms),
    districtListData: tables.districts.filter(({ name }) => record.district?.includes(name)),
  };
}
