import { useStore } from 'react-redux';
import { locationData } from '#/domain/places/places';
import { getPremiumFilterData, returnAllFilterString } from '#/domain/search/filters';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { EventParams } from '#/services/names/params';
import type { AppState } from '#/state/actions';
import { readCopy } from './state/copies';

export type SearchEvent = {
  search_keyword?: string;
  search_result_clicked?: unknown;
  search_result_displayed?: unknown;
  recentSearch?: boolean;
  topLocation?: boolean;
  currentLoc?: boolean;
  popularDistrict?: boolean;
  nearbyDistrict?: boolean;
  on_boarding_screen?: boolean;
  city?: string;
  city_id?: unknown;
  district_list?: string;
  district_id?: unknown;
  district_count?: number;
  search_type?: string;
  service?: string;
  previous_screen?: string;
  onSearchBarTap?: boolean;
  property_sub_category?: string;
  isLoginDone?: boolean;
};

/** Tells that somebody chose a place, and how they came to it. */
export const searchTrackEvent = (told: SearchEvent) =>
  trackEventName(events.PP_SEARCH_EVENT, {
    search_keyword: told.search_keyword ?? null,
    search_result_clicked: told.search_result_clicked ?? null,
    search_result_displayed: told.search_result_displayed ?? null,
    recent_search_clicked: told.recentSearch ?? false,
    top_location_clicked: told.topLocation ?? false,
    use_my_current_loc: told.currentLoc ?? false,
    popular_district: told.popularDistrict ?? false,
    nearby_district: told.nearbyDistrict ?? false,
    city: told.city ?? null,
    district_list: told.district_list ?? null,
    search_type: told.search_type ?? null,
    service: told.service ?? null,
    screen_type: told.on_boarding_screen ? 'on_boarding_screen' : consts.SEARCH_SCREEN,
    on_boarding_screen: told.on_boarding_screen,
    district_count: told.district_count ?? 0,
    district_id: told.district_id,
    city_id: told.city_id,
    login_status: told.isLoginDone,
    previous_screen: told.previous_screen,
    onSearchBarTap: told.onSearchBarTap,
    property_sub_category: told.property_sub_category ?? '',
  });

/** Sends events about filters with the search as it stands then: that of the projects tab, or of the results. */
export function useFilterEvent({ isProjectOnlySRP = true } = {}) {
  const store = useStore<AppState>();
  return {
    fireEvent(name: string, screen_type: string, own: EventParams = {}) {
      if (!name) return;
      const state = store.getState();
      const { selection, places, purpose, category } = readCopy(
        state,
        isProjectOnlySRP ? 'general' : 'results',
      );
      const { cityId, cityName, district, districtId } = locationData(places);
      const filters = selection ?? [];
      trackEventName(name, {
        city_id: cityId,
        city: cityName,
        district: String(district),
        district_id: String(districtId),
        searched_district_id: String(districtId),
        searched_district_name: String(district),
        property_type: getPremiumFilterData(filters, consts.PROPPERTY_TYPE),
        service: purpose,
        filter_applied: returnAllFilterString(filters, state.filterReducer.isVerifiedSRP || null),
        property_sub_category: category,
        price: getPremiumFilterData(filters, consts.PROPERTY_PRICE),
        screen_type,
        ...own,
      });
    },
  };
}
