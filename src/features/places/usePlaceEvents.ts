import { useStore } from 'react-redux';
import { getEventParam, locationTypes, type Places } from '#/domain/places/places';
import { selectSearchFacts } from '#/features/banners/searchFacts';
import { type SearchEvent, searchTrackEvent } from '#/features/search/events';
import { selectSearch } from '#/features/search/selectors';
import type { Suggestion } from '#/features/search/state/cityLists';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { AppState } from '#/state/actions';

type Told = {
  /** What stands in the search box. */
  keyword: () => string;
  chosen: Places;
};

/** What the page of places reports. The store is read only then: the page needs no drawing for it. */
export function usePlaceEvents({ keyword, chosen }: Told) {
  const store = useStore<AppState>();
  const read = () => {
    const state = store.getState();
    const opener = state.postPropertyReducer.screenData.Current_Screen;
    return {
      user: selectSession(state),
      search: selectSearch(state),
      resultCount: selectSearchFacts(state).resultCount,
      opener,
      search_keyword: keyword(),
      previous_screen: chosen.length ? consts.SRP_LIST_PAGE : opener,
    };
  };

  const tapped = (place: Suggestion, extra: SearchEvent) => {
    const { resultCount, opener, search_keyword } = read();
    searchTrackEvent({
      service: place.propertyFor,
      city: place.city,
      city_id: place.cityId ?? '',
      district_id: place.districtId ?? '',
      previous_screen: opener,
      search_type: place.locationType,
      search_result_clicked: place.title,
      search_result_displayed: place.propertyCount || resultCount,
      search_keyword,
      ...extra,
    });
  };

  return {
    /** A place that is searched in at once. */
    searched(place: Suggestion, onSearchBarTap: boolean) {
      const isTyped = keyword() !== '' && place.locationType !== locationTypes.CITY;
      const { propertyCount } = place;
      tapped(place, {
        topLocation: !keyword(),
        district_count: isTyped ? 1 : 0,
        search_result_displayed: propertyCount && propertyCount < 0 ? 1 : propertyCount,
        onSearchBarTap,
        district_list: isTyped ? place.title : '',
      });
    },
    listingOpened: (listing: Suggestion) =>
      tapped(listing, {
        search_result_clicked: listing.id,
        search_type: consts.ByPropertyID,
        search_result_displayed: 1,
      }),
    removed: (pill_name: string) =>
      trackEventName(events.PILL_REMOVED_EVENT, {
        pill_name,
        screen_type: consts.SEARCH_SCREEN,
        login_status: read().user.isLoginDone,
      }),
    left() {
      const { user, search_keyword, previous_screen } = read();
      trackEventName(events.SEARCH_BACK_EVENT, {
        ...getEventParam(chosen),
        search_keyword,
        previous_screen,
        login_status: user.isLoginDone,
        screen_type: consts.SEARCH_SCREEN,
      });
    },
    /** The choice was confirmed; the tags tell where its places were found. */
    confirmed(tags: Pick<SearchEvent, 'popularDistrict' | 'nearbyDistrict' | 'on_boarding_screen'>) {
      const { user, search, search_keyword, previous_screen } = read();
      searchTrackEvent({
        ...getEventParam(chosen),
        ...tags,
        search_keyword,
        previous_screen,
        isLoginDone: user.isLoginDone,
        property_sub_category: search.srpPropertyCategory,
        service: search.srpPurchaseOption,
      });
    },
  };
}
