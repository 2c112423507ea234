import type { Id } from '#/domain/listing/listingRecord';
import type { LocationInfo } from '#/domain/places/geography';
import type { City } from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL, strings } from '#/services/texts';
import {
  entryOf,
  filterPropertiesPayload,
  type Range,
  readBack,
  type Selection,
  updateFilter,
} from './filters';
import { muhakatatPropertyTypeData, type Options, type SortOption } from './filterTables';

export type PlanCriteria = {
  locationInfo?: LocationInfo;
  selectedFilter?: Selection;
  propertyStatus?: Options | '';
  sortBy?: SortOption;
};

/** The purpose options with their marks. The quick filters store them in `propertyStatus` alone. */
export function planPurposes({ propertyStatus, selectedFilter }: PlanCriteria): Options {
  const purposes = propertyStatus || [];
  const held = purposes.length ? purposes : entryOf(selectedFilter, consts.PROPPERTY_TYPE)?.data;
  return readBack(muhakatatPropertyTypeData, held);
}

export const rangeEntry = (name: string, [min, max]: Range) => ({ name, data: [{ min, max }] });

/** All that is chosen. After a quick filter the selection itself still holds the purposes of the filter page. */
export function planSelection(criteria: PlanCriteria) {
  const { selectedFilter } = criteria;
  const purposes = planPurposes(criteria);
  const hasPurposes = entryOf(selectedFilter, consts.PROPPERTY_TYPE) || purposes.some(each => each.selected);
  return hasPurposes ? updateFilter(consts.PROPPERTY_TYPE, selectedFilter, purposes) : selectedFilter;
}

/** The body of a plan list request; without `includeProperties` it asks for the count alone. */
export function planQuery(criteria: PlanCriteria, page = 0, includeProperties = true) {
  const { locationInfo, sortBy } = criteria;
  const { priceRange, propertySizeRange, propertyTypeData } = filterPropertiesPayload(
    planSelection(criteria),
  );
  return {
    page,
    pageSize: consts.LRP_MIN_COUNT,
    cityId: locationInfo?.cityId,
    zoneId: locationInfo?.zoneId,
    includeProperties,
    isComPropFilter: false,
    propertyFor: consts.PROPERTY_BUY,
    priceRange,
    propertySizeRange,
    type: propertyTypeData,
    sort: sortBy?.id,
  };
}

/** A place whose name in the app's language wasn't known when it was chosen shows the other one. */
const shown = (name?: string | null, nameAr?: string | null) =>
  (isRTL() ? nameAr || name : name || nameAr) ?? '';

export const planCityLabel = ({ cityName, cityNameAr }: LocationInfo = {}) => shown(cityName, cityNameAr);

/** The place within a sentence: the zone, else the city, else the country. */
export const planPlaceLabel = (place: LocationInfo = {}) =>
  shown(place.zoneName, place.zoneNameAr) ||
  (Number(place.cityId) ? planCityLabel(place) : strings('search.allSaudi'));

type Choice = { city: City; zone?: { id: Id; name: string } };

/** The stored form of a chosen city or zone. `translated` is the city list in the language that doesn't show. */
export function placeRecord(
  { city, zone }: Choice,
  translated: readonly City[] = [],
  before: LocationInfo = {},
): LocationInfo {
  const twin = translated.find(({ cityId }) => same(cityId, city.cityId));
  const names = (shown: string, other = '') => (isRTL() ? [other, shown] : [shown, other]);
  const [cityName, cityNameAr] = names(city.title, twin?.title);
  const [zoneName, zoneNameAr] = zone
    ? names(zone.name, twin?.zones?.find(({ id }) => same(id, zone.id))?.name)
    : [null, null];
  return {
    cityName,
    cityNameAr,
    cityId: city.cityId,
    hasZone: Boolean(city.zones?.length),
    zoneName,
    zoneNameAr,
    zoneId: zone?.id ?? null,
    kmlFor: zone ? consts.DISTRICT : consts.ZONE,
    kmlUpdateRequied: true,
    districtId: null,
    isRegionChanged: Boolean(zone) && !same(before.cityId, city.cityId),
    center: city.center,
    zoomLevel: city.zoomLevel,
    countryId: 1,
  };
}
