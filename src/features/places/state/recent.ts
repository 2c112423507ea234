import { useEffect } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import type { Place, Places } from '#/domain/places/places';
import { PROPERTY_SORT_BY, type SortOption } from '#/domain/search/filterTables';
import { type RecentCity, recentPlaceChange, type StoredSearch } from '#/domain/search/recentSearches';
import { selectSearch } from '#/features/search/selectors';
import { setRecentSearches } from '#/features/search/state/context';
import { selectSession } from '#/features/session/selectors';
import { CREATE_RECENT_SEARCH, GET_RECENT_SEARCH } from '#/services/endpoints/places';
import { same } from '#/services/formats';
import { isRTL } from '#/services/texts';
import {
  type AppAction,
  type AppState,
  dataAction,
  plainAction,
  useApp,
  useAppDispatch,
} from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Time = { data: { cityId?: Id | null; newTimestamp: number } };
type Districts = {
  data: readonly { cityId?: Id | null; newTimestamp: number; disdata: RecentCity['districtData'] }[];
};
type Searches = { status?: boolean; message?: string; data?: StoredSearch[] | null };

declare module '#/state/actions' {
  interface AppActions {
    // Places searched in, one list for each language.
    RECENT_SEARCH_CITY_DATA: { data: readonly RecentCity[] };
    ADD_RECENT_CITY: { data: RecentCity };
    UPDATE_CITY_TIMESTAMP: Time;
    UPDATE_RECENT_DISTRICT: Districts;
    RECENT_ARABIC_CITY_DATA: { data: readonly RecentCity[] };
    ADD_ARABIC_RECENT_CITY: { data: RecentCity };
    UPDATE_ARABIC_CITY_TIMESTAMP: Time;
    UPDATE_ARABIC_RECENT_DISTRICT: Districts;
    PROJECT_SORTING_CHANGE: { data: { sortBy?: SortOption } };
    IS_PROJECT_SORTING_CHANGED: boolean;
    // The person's searches on the server.
    GET_RECENT_SEARCH_REQUEST: undefined;
    CREATE_RECENT_SEARCH_REQUEST: { data: { param?: { userSearch: StoredSearch[] } } };
  }
  interface AppState {
    recentSearchReducer: RecentState;
  }
}

type Cities = readonly RecentCity[] | null;
export type RecentState = {
  recentSearchCityData: Cities;
  recentArabicSearchCityData: Cities;
  /** The order of the projects tab. */
  projectSortBy?: SortOption;
  /** The list has not taken up the new order yet. */
  sortingLogicChanged: boolean;
};
const initial: RecentState = {
  recentSearchCityData: null,
  recentArabicSearchCityData: null,
  sortingLogicChanged: false,
};

const add = (cities: Cities, city: RecentCity) => [...(cities ?? []), city];
const change = (cities: Cities, cityId: Id | null | undefined, news: Partial<RecentCity>) =>
  cities?.map(city => (same(city.cityId, cityId) ? { ...city, ...news } : city)) ?? null;
const touch = (cities: Cities, { data }: Time) =>
  change(cities, data.cityId, { timeStamp: data.newTimestamp });
const fill = (cities: Cities, { data: [news] }: Districts) =>
  change(cities, news?.cityId, { timeStamp: news?.newTimestamp, districtData: news?.disdata });

export const recentSearchReducer = slice(initial, {
  RECENT_SEARCH_CITY_DATA: ({ data }) => ({ recentSearchCityData: data }),
  ADD_RECENT_CITY: ({ data }, state) => ({ recentSearchCityData: add(state.recentSearchCityData, data) }),
  UPDATE_CITY_TIMESTAMP: (news, state) => ({ recentSearchCityData: touch(state.recentSearchCityData, news) }),
  UPDATE_RECENT_DISTRICT: (news, state) => ({ recentSearchCityData: fill(state.recentSearchCityData, news) }),
  RECENT_ARABIC_CITY_DATA: ({ data }) => ({ recentArabicSearchCityData: data }),
  ADD_ARABIC_RECENT_CITY: ({ data }, state) => ({
    recentArabicSearchCityData: add(state.recentArabicSearchCityData, data),
  }),
  UPDATE_ARABIC_CITY_TIMESTAMP: (news, state) => ({
    recentArabicSearchCityData: touch(state.recentArabicSearchCityData, news),
  }),
  UPDATE_ARABIC_RECENT_DISTRICT: (news, state) => ({
    recentArabicSearchCityData: fill(state.recentArabicSearchCityData, news),
  }),
  PROJECT_SORTING_CHANGE: ({ data }) => ({
    projectSortBy: data.sortBy ?? PROPERTY_SORT_BY,
    sortingLogicChanged: true,
  }),
  IS_PROJECT_SORTING_CHANGED: sortingLogicChanged => ({ sortingLogicChanged }),
});

export const updateProjectSortingBy = dataAction('PROJECT_SORTING_CHANGE');
export const isProjectSortingByChanged = plainAction('IS_PROJECT_SORTING_CHANGED');
export const selectProjectSort = (state: AppState) => state.recentSearchReducer.projectSortBy;
export const selectIsProjectSortChanged = (state: AppState) => state.recentSearchReducer.sortingLogicChanged;
const getRecentSearch = plainAction('GET_RECENT_SEARCH_REQUEST');
const createRecentSearch = dataAction('CREATE_RECENT_SEARCH_REQUEST');

/** What a change of the list is called, in English and in Arabic. */
const TYPES = {
  list: ['RECENT_SEARCH_CITY_DATA', 'RECENT_ARABIC_CITY_DATA'],
  city: ['ADD_RECENT_CITY', 'ADD_ARABIC_RECENT_CITY'],
  time: ['UPDATE_CITY_TIMESTAMP', 'UPDATE_ARABIC_CITY_TIMESTAMP'],
  districts: ['UPDATE_RECENT_DISTRICT', 'UPDATE_ARABIC_RECENT_DISTRICT'],
} as const;

/** The cities searched in lately, in the current language, and how to remember a search in one. */
export function useRecentPlaces() {
  const dispatch = useAppDispatch();
  const cities = useApp(({ recentSearchReducer: recent }) =>
    isRTL() ? recent.recentArabicSearchCityData : recent.recentSearchCityData,
  );
  return {
    cities: cities ?? [],
    /** With the districts that were searched in, all of this city; without any the city as a whole. */
    remember(city: Place, districts?: Places) {
      const { change: kind, data } = recentPlaceChange(cities, city, districts);
      dispatch({ type: TYPES[kind][isRTL() ? 1 : 0], payload: { data } } as AppAction);
    },
  };
}

/** Brings what a guest searched to the account, and the account's searches to the device. */
export function useSearchSync() {
  const dispatch = useAppDispatch();
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  const searches = useApp(state => selectSearch(state).previousRecentSearchItems);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at start-up and sign-in, not for each new search or token
  useEffect(() => {
    if (!isLoginDone) return;
    dispatch(searches ? createRecentSearch({ param: { userSearch: searches } }) : getRecentSearch());
  }, [isLoginDone]);
}

export const recentSearchSaga = watch({
  every: {
    GET_RECENT_SEARCH_REQUEST: request({
      on: 'GET_RECENT_SEARCH_REQUEST',
      personal: true,
      // Names and ids are parallel lists.
      send: api => api.get<Searches>(GET_RECENT_SEARCH, { keepGaps: true }),
      list: 'data',
      lacking: 'empty',
      success: searches => setRecentSearches(searches),
    }),
    CREATE_RECENT_SEARCH_REQUEST: request({
      on: 'CREATE_RECENT_SEARCH_REQUEST',
      personal: true,
      send: (api, { payload: { data } }) => api.post<unknown>(CREATE_RECENT_SEARCH, data.param ?? {}),
      // Only now does the server's list hold what was just sent.
      after: () => getRecentSearch(),
    }),
  },
});
