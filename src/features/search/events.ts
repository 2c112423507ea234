import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';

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
