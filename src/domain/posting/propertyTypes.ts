import { codes } from '#/services/names/codes';
import { consts } from '#/services/names/consts';

/** The ids of the property sub types, as the back end's master lists give them. */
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
