import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { CountItem } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import type { OutlineProperties } from '#/features/maps/widgets/outlines';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';

export const placeName = ({ name_ar, name_en }: Pick<CountItem, 'name_ar' | 'name_en'>) =>
  isRTL() ? name_ar : name_en;

/** An outline in the form of a count entry. */
export const placeOf = ({
  type,
  name_en,
  name_ar,
  city_id,
  zone_id,
  district_id,
}: OutlineProperties): CountItem => ({
  type,
  name_en,
  name_ar,
  cityId: city_id,
  zoneId: zone_id,
  districtId: district_id,
});

export const locationClickEvent = (item: CountItem, clickType: string, zoom?: number) =>
  trackEventName(events.LOCATION_CLICKED_EVENT, {
    location_type_selected: item.type,
    selected_location_name: placeName(item),
    zoom_level: zoom,
    click_type: clickType,
    screen_type: consts.SRP_MAP_PAGE,
    city_id: item.cityId,
    zone_id: item.zoneId || null,
    district_id: item.districtId || null,
  });

/** The event parameters of a pin tap; `district` is the first chosen one. */
export const pinEvent = (
  listing: ListingRecord,
  district: OutlineProperties & { cityID?: Id },
  cityId?: Id | null,
  zoom?: number,
): EventParams => ({
  ...getEventsInfoFromAPI(listing),
  [params.SCREEN_NAME]: consts.SRP_MAP_PAGE,
  [params.SCREEN_TYPE]: consts.SRP_MAP_PAGE,
  [params.VIEW]: params.MAP,
  zoom_level: zoom,
  district_name: placeName(district),
  city_id: district.cityID ?? cityId,
  zone_id: district.zone_id,
  district_id: district.district_id,
});
