import type { City } from '#/domain/places/places';
import { trackScreenName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { setFbEventName } from '#/services/names/params';

/** How the selector of cities and zones is opened. */
export const CLOSE_SEARCH_MODAL = 0;
export const WITH_ITEM_OPEN_SEARCH_MODAL = 1;
export const FRESH_OPEN_SEARCH_MODAL = 2;

/** What the selector shows. */
export type SearchModalState = {
  searchText: string;
  isCityListShowing: boolean;
  isAutoSuggestListShowing: boolean;
  /** The city whose zones are offered in place of the cities. */
  selectedCityHaveZone: City | null;
  /** When the lists were last called up to date. */
  updateTime?: number;
};

export type SearchModalAction =
  | { type: 'SEARCH_TEXT'; data: string }
  | { type: 'SHOW_CITY_LIST' }
  | { type: 'SHOW_AUTO_SUGGEST_LIST' }
  | { type: 'SELECTED_CITY_HAVE_ZONE'; data: City | null }
  | { type: 'UPDATE_TIME_REDUCER' }
  | { type: 'RESET_SEARCH_REDUCER'; data: SearchModalState };

export const searchInitialState: SearchModalState = {
  searchText: '',
  isCityListShowing: false,
  isAutoSuggestListShowing: false,
  selectedCityHaveZone: null,
};

export function searchReducer(state: SearchModalState, action: SearchModalAction): SearchModalState {
  switch (action.type) {
    case 'SEARCH_TEXT':
      return { ...state, searchText: action.data };
    case 'SHOW_CITY_LIST':
      return { ...state, isCityListShowing: true, isAutoSuggestListShowing: false };
    case 'SHOW_AUTO_SUGGEST_LIST':
      return { ...state, isCityListShowing: false, isAutoSuggestListShowing: true };
    case 'SELECTED_CITY_HAVE_ZONE':
      return { ...state, selectedCityHaveZone: action.data };
    case 'UPDATE_TIME_REDUCER':
      return { ...state, updateTime: Date.now() };
    case 'RESET_SEARCH_REDUCER':
      return action.data;
  }
}

type Opening = {
  isVisibleByDefault?: boolean;
  /** The route's parameters: a link that opened the page brings its place along. */
  params?: { isDeepLinking?: boolean };
  setOpenSearchByIdModal?: (mode: typeof FRESH_OPEN_SEARCH_MODAL) => void;
  open: () => void;
  setIsVisible?: (isVisible: boolean) => void;
};

/** Opens the selector with the page where it is wanted at once. */
export function updateSetIsLocFilterVisible(opening: Opening) {
  const { isVisibleByDefault, params, setOpenSearchByIdModal, open, setIsVisible } = opening;
  if (!isVisibleByDefault || params?.isDeepLinking) return setIsVisible?.(false);
  setOpenSearchByIdModal?.(FRESH_OPEN_SEARCH_MODAL);
  open();
}

/** Tells which list of the open selector is seen. */
export function trackScreenEvent(seen: 'zones' | 'cities' | undefined, purpose: string) {
  if (!seen) return;
  const screen =
    seen === 'zones' ? events.LOCATION_DROPDOWN_ZONE_SCREEN : events.LOCATION_DROPDOWN_CITY_SCREEN;
  trackScreenName(setFbEventName(screen, purpose));
}
