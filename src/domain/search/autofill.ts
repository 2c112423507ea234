import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** What the requirement form starts with. */
export type Autofill = {
  propertyFor: string;
  purchaseType: string;
  propertyTypeData: string[];
  bedroomsCount: string[];
  min_price: Id;
  max_price: Id;
  cityId?: Id;
  timeframe: string;
  distData: { id: Id; name: string; lat?: Id; lon?: Id }[];
  propertyCategory?: string;
};

/** The budget of somebody who has told none; for rents nothing is assumed. */
export const usualBudget = (purpose?: string): { min: Id; max: Id } =>
  purpose === consts.PROPERTY_RENT
    ? { min: '', max: '' }
    : { min: consts.TWO_MILLION, max: consts.TEN_MILLION };

/** The form's names for a studio, and for more bedrooms than it lists. */
const STUDIO = '0';
const MOST = '10';

function bedroomOf(value: unknown) {
  const text = String(value);
  if (text === 'filter.studio' || text === strings('filter.studio')) return STUDIO;
  return /^(9\+|\+9)$/.test(text) ? MOST : text;
}

/** A requirement like the home that somebody wants but can't have yet; nothing for projects and plans. */
export function setSrpToMatchMakerData(listing: ListingRecord): Autofill | undefined {
  if (!same(listing.propIdentityTypeId, consts.PROPERTY_TYPE_ID)) return undefined;
  const { propertyInfo: info = {}, attributes = [], location } = listing;
  const { propertySubType = '', districtId = '', district = '' } = info;
  const bedrooms = attributes.flatMap(({ key, value }) =>
    key === consts.BEDROOMS_NO && value != null ? bedroomOf(value) : [],
  );
  return {
    propertyFor: info.propertyFor ?? consts.PROPERTY_BUY,
    purchaseType: '',
    propertyTypeData: [propertySubType === strings('filter.duplex') ? 'duplex' : propertySubType],
    bedroomsCount: bedrooms.length ? bedrooms : ['4', '5'],
    min_price: 0,
    max_price: info.conversionPrice || usualBudget(info.propertyFor).max,
    cityId: info.cityId,
    timeframe: '',
    distData: [{ id: districtId, name: district, lat: location?.lat, lon: location?.lon }],
    propertyCategory: info.propertyMainType?.toLowerCase(),
  };
}
