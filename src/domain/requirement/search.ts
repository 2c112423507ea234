/*
 * Turns a requirement that is described by display names into search filters made of ids and
 * slugs. The category is settled first, because it decides which type list the names are looked up
 * in. Names are compared exactly, so the tables must be in the same language as the record; a name
 * that is not found is left out and raises no error.
 */
import type { Id } from '#/domain/listing/listingRecord';
import type { Requirement } from '#/domain/search/handOver';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';

/** The lists that name the types of homes and of offices. */
const TYPE_LISTS = ['requirement_property_type_residential', 'requirement_property_type_commercial'] as const;
/** The lists whose names describe a requirement. */
export const NAME_LISTS = ['requirement_listing_type', ...TYPE_LISTS] as const;

type Named = { id: Id; name: string; slug?: string };
type Described = {
  purpose?: string;
  lookingFor?: string;
  propertyType?: string;
  bedrooms?: string;
  city?: string;
  district?: readonly string[];
  min?: Id;
  max?: Id;
};
type Tables = Record<'cities' | 'districts', readonly Named[]> & {
  lists: Record<(typeof NAME_LISTS)[number], readonly Named[]>;
};

/** For a purpose that the list spells otherwise. */
const RENTING = /rent|[يئ]جار|تأجير/i;

/**
 * Empty parts vanish, since `flatMap` flattens `[]` to nothing: "Floor, ,Villa" gives two names,
 * and a missing text gives none.
 */
const listOf = (text = '') => text.split(',').flatMap(part => part.trim() || []);

/** What `setMatchmakerToSRP` takes, from a requirement that the server describes by names. */
export function searchOfRequirement(record: Described | undefined, tables: Tables): Requirement {
  if (!record) return {};
  const typeNames = listOf(record.propertyType);
  // Anything else, a missing value included, is treated as residential.
  const isCommercial = /commercial|تجاري/i.test(record.lookingFor ?? '');
  const types = tables.lists[TYPE_LISTS[isCommercial ? 1 : 0]];
  const purpose = tables.lists.requirement_listing_type.find(({ name }) => name === record.purpose);
  // The id decides when the list knows the name. Only an unknown name is tested by its spelling,
  // and one without a match means buying.
  const isRent = purpose ? same(purpose.id, consts.RENT_ID) : RENTING.test(record.purpose ?? '');
  // Types and districts follow the order of the tables, not of the record. A type without a slug
  // is skipped. An unknown city leaves `cityId` undefined, while its name is still passed on.
  return {
    mainType: isCommercial ? consts.COMMERCIAL : consts.RESIDENTIAL,
    listingType: isRent ? 'req-rent' : 'req-buy',
    purposeType: types.flatMap(({ name, slug }) => (slug && typeNames.includes(name) ? slug : [])),
    minPrice: record.min,
    maxPrice: record.max,
    cityId: tables.cities.find(({ name }) => name === record.city)?.id,
    city: record.city,
    bedrooms: listOf(record.bedrooms),
    districtListData: tables.districts.filter(({ name }) => record.district?.includes(name)),
  };
}
