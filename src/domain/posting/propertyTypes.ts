import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { codes } from '#/services/names/codes';
import { consts } from '#/services/names/consts';
import { plainWord } from './words';

/** The property sub types; the rules of the forms go by these ids. */
export const propertyTypesObj = {
  APARTMENT_ID: '401',
  VILLA_ID: '402',
  PALACE_ID: '403',
  FARM_HOUSE_ID: codes.FARM_HOUSE_ID,
  BUILDING_ID: '405',
  RESIDENTIAL_LAND_ID: codes.RESIDENTIAL_LAND_ID,
  CHALET_ID: '407',
  DUPLEX_ID: '408',
  REST_HOUSE_ID: '409',
  RETAIL_ID: consts.RETAIL_ID,
  OFFICE_SPACE_ID: consts.OFFICE_SPACE_ID,
  WAREHOUSE_ID: codes.WAREHOUSE_ID,
  LABOR_CAMP_ID: '413',
  COMMERCIAL_BUILDING_ID: codes.COMMERCIAL_BUILDING_ID,
  SHOWROOM_ID: consts.SHOWROOM_ID,
  COMMERCIAL_LAND_ID: codes.COMMERCIAL_LAND_ID,
  FLOOR_ID: '417',
  TOWNHOUSE_ID: codes.TOWNHOUSE_ID,
} as const;

const types = propertyTypesObj;
/** The same by their slugs in the master lists, without separators. */
const BY_SLUG: Record<string, string | undefined> = {
  apartment: types.APARTMENT_ID,
  villa: types.VILLA_ID,
  palace: types.PALACE_ID,
  farm: types.FARM_HOUSE_ID,
  farmhouse: types.FARM_HOUSE_ID,
  residentialbuilding: types.BUILDING_ID,
  residentialland: types.RESIDENTIAL_LAND_ID,
  chalet: types.CHALET_ID,
  duplex: types.DUPLEX_ID,
  resthouse: types.REST_HOUSE_ID,
  retail: types.RETAIL_ID,
  retailoutlet: types.RETAIL_ID,
  office: types.OFFICE_SPACE_ID,
  officespace: types.OFFICE_SPACE_ID,
  warehouse: types.WAREHOUSE_ID,
  laborcamp: types.LABOR_CAMP_ID,
  labourcamp: types.LABOR_CAMP_ID,
  commercialbuilding: types.COMMERCIAL_BUILDING_ID,
  showroom: types.SHOWROOM_ID,
  commercialland: types.COMMERCIAL_LAND_ID,
  floor: types.FLOOR_ID,
  townhouse: types.TOWNHOUSE_ID,
};

/** An entry of a master list. */
type Entry = { id: Id; slug?: string; name?: string };
export type TypeLists = { residential: readonly Entry[]; commercial: readonly Entry[] };

export const UNKNOWN_TYPE = 'unknown';

/** What an entry of a type list is: its slug tells, and else its id, unless that is only assumed. */
export function typeOfEntry({ id, slug = '' }: Entry, main: keyof TypeLists = 'residential'): string {
  const word = plainWord(slug);
  // Both lists may have a "land".
  const said = BY_SLUG[word] ?? BY_SLUG[main + word];
  if (said) return said;
  const coded = Object.entries(types).find(([, own]) => same(own, id));
  return coded && !(word && coded[0] in codes) ? coded[1] : UNKNOWN_TYPE;
}

/** The type that a listing names by its id; empty while none is chosen. */
export function typeOf(id: Id | null | undefined, lists: TypeLists) {
  if (!id) return '';
  for (const main of ['residential', 'commercial'] as const) {
    const entry = lists[main].find(each => same(each.id, id));
    if (entry) return typeOfEntry(entry, main);
  }
  return typeOfEntry({ id });
}

const SALE = /sale|sell|buy|بيع/i;
const COMPLETED = /^(completed?|ready|مكتمل|جاهز)/i;

const idOf = (word: RegExp, list: readonly Entry[]) =>
  list.find(({ slug = '', name = '' }) => [slug, name].some(text => word.test(text)))?.id;

/** Whether a listing type is a sale; any other is a rent. */
export const isForSale = (id: Id | undefined, purposes: readonly Entry[] = []) =>
  same(id, idOf(SALE, purposes) ?? consts.PP_SALE_ID);

/** Whether a possession status says that the building is finished. */
export const isCompleted = (id: Id, possessions: readonly Entry[]) =>
  same(id, idOf(COMPLETED, possessions) ?? consts.POS_COMPLETED_ID);

/** The main types; the names are text keys. */
export const mainTypeData = [
  { id: consts.RESIDENTIAL_ID, name: 'postProperty.field.residential' },
  { id: consts.COMMERCIAL_ID, name: 'postProperty.field.commercial' },
] as const;

/** The kinds of number that identify a property's owner; the names are text keys. */
export const propertyIdTypeData = [
  { id: 'nid', idType: consts.NATION_ID, name: 'postProperty.field.nationalId' },
  { id: 'iqama', idType: consts.IQAMA, name: 'postProperty.field.iqama' },
  { id: 'crno', idType: consts.CR_NUMBER, name: 'postProperty.field.cr' },
] as const;

/** The city id that stands for a place outside Saudi Arabia. */
export const OTHER_COUNTRY_ID = '0';
