import type { Id } from '#/domain/listing/listingRecord';
import {
  getCityName,
  getZoneName,
  isHasZones,
  type LocationInfo,
  largeCities,
} from '#/domain/places/geography';
import { locationTypes, makePlace } from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL, strings } from '#/services/texts';
import { searchOf } from './search';

/** A kind of home in a city, chosen by the editors of the home page. */
export type Collection = {
  id?: Id;
  /** What it is, and after "in" where. */
  title?: string;
  image?: string;
  cityId?: Id;
  /** A part of the city; none for all of it. */
  zoneId?: Id;
  /** The purpose that it searches for; to buy without one. */
  categ?: string;
  /** The id of one type of home. */
  propertyTypeData?: string;
};
type Cities = Parameters<typeof isHasZones>[1] & Parameters<typeof getCityName>[1];

/** What a collection holds, and the city that it is in. */
export function collectionTitle({ title = '' }: Collection) {
  const [what = '', city = ''] = title.split(` ${strings('app.in')} `);
  return { what, city };
}

const numberOf = (id?: Id) => (id ? Number(id) : null);

/** The place of a collection as the older searches keep it. */
export function collectionLocation(
  { cityId, zoneId }: Collection,
  before: LocationInfo,
  cities?: Cities,
): LocationInfo {
  const city = getCityName(cityId, cities);
  const zone = zoneId ? getZoneName(zoneId) : undefined;
  return {
    ...before,
    cityName: city.citynameEn,
    cityNameAr: city.cityNameAr,
    cityId: numberOf(cityId),
    zoneName: zone?.zoneNameEn,
    zoneNameAr: zone?.zoneNameAr,
    zoneId: numberOf(zoneId),
    kmlFor: zone ? consts.DISTRICT : consts.ZONE,
    kmlUpdateRequied: true,
    districtId: null,
    center: null,
    hasZone: isHasZones(cityId, cities),
    isRegionChanged: true,
  };
}

/** The search that a collection stands for: its place, purpose and one type of home, without any other filter. */
export function collectionSearch(collection: Collection, cities?: Cities) {
  const { cityId, zoneId, categ: propertyFor = consts.PROPERTY_BUY, propertyTypeData } = collection;
  const names = getCityName(cityId, cities);
  const city = collectionTitle(collection).city || (isRTL() ? names.cityNameAr : names.citynameEn);
  const part = zoneId && getZoneName(zoneId, largeCities.find(({ id }) => same(id, cityId))?.zones);
  const name = (part && (isRTL() ? part.zoneNameAr : part.zoneNameEn)) || city;
  const ids = { countryId: consts.COUNTRY_ID, cityId: numberOf(cityId), districtId: null };
  return searchOf({
    places: cityId
      ? [makePlace(locationTypes.CITY, { ...ids, zoneId: numberOf(zoneId), propertyFor, name, city })]
      : [],
    propertyFor,
    propertyTypeData,
  });
}
