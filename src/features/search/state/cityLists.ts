import { put } from 'redux-saga/effects';
import type { Id } from '#/domain/listing/listingRecord';
import type { City, Place } from '#/domain/places/places';
import type { Problem } from '#/features/listings/state/lists';
import { SEARCH_CITY_LIST_URL } from '#/services/endpoints/places';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { type ActionOf, type AppAction, dataAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { getApi, OK, request } from '#/state/request';
import { outcome } from '#/state/slice';

// The lists of cities, which two slices keep: that of the place search and that of the pickers.

/** What the typed text finds: places, and listings by their reference number. */
export type Suggestion = Omit<Place, 'locationType'> & {
  locationType?: Place['locationType'];
  /** "location" for a place. */
  searchType?: string;
  id?: Id;
  listingReference?: string;
  distanceString?: string;
};
export type CityAnswer = {
  status?: boolean;
  message?: string;
  data?: { allCities?: City[] };
};
export type SuggestAnswer = { status?: boolean; message?: string; data?: Suggestion[] };

type Question = { searchData?: object };
type CityQuestion = Question & {
  // What the list is for; the first one that is set counts.
  suggest?: boolean;
  nearBySuggest?: boolean;
};

declare module '#/state/actions' {
  interface AppActions {
    SEARCH_CITY_LIST_REQUEST: { data: CityQuestion };
    SEARCH_CITY_LIST_SUCCESS: { searchCityList: CityAnswer };
    SEARCH_CITY_LIST_ERROR: Problem;
    /** Places were suggested; only who asked takes them. */
    SUGGEST_LIST_SUCCESS: undefined;
    ALL_CITY_LIST_ENGLISH_SUCCESS: { searchCityList: CityAnswer };
    ALL_CITY_LIST_ARABIC_SUCCESS: { searchCityList: CityAnswer };
    /** The cities in the language of `locale`, whichever the app speaks. */
    OTHER_LNG_ALL_CITY_REQUEST: {
      data: Question & { locale: string; onSuccess?: (answer: CityAnswer) => void; onFail?: () => void };
    };
  }
  interface AppAnswers {
    SEARCH_CITY_LIST_REQUEST: CityAnswer & SuggestAnswer;
  }
}

export type CityLists = {
  searchCityFetching?: boolean;
  searchCityFail?: boolean;
  searchCityAllList?: City[] | null;
  allCitiesEnglishList?: City[];
  allCitiesArabicList?: City[];
};

const cityListFlags = outcome('SEARCH_CITY_LIST', { busy: 'searchCityFetching', fail: 'searchCityFail' });
export const ended = { searchCityFetching: false, searchCityFail: false };

/** What both slices do with the answers. */
export const cityListCases = {
  ...cityListFlags,
  SEARCH_CITY_LIST_SUCCESS: ({ searchCityList: { data } }: { searchCityList: CityAnswer }) => ({
    ...ended,
    searchCityAllList: data?.allCities,
  }),
  ALL_CITY_LIST_ENGLISH_SUCCESS: ({ searchCityList: { data } }: { searchCityList: CityAnswer }) => ({
    allCitiesEnglishList: data?.allCities,
  }),
  ALL_CITY_LIST_ARABIC_SUCCESS: ({ searchCityList: { data } }: { searchCityList: CityAnswer }) => ({
    allCitiesArabicList: data?.allCities,
  }),
};

export const fetchSearchCityList = dataAction('SEARCH_CITY_LIST_REQUEST');
export const fetchOtherLangAllCityList = dataAction('OTHER_LNG_ALL_CITY_REQUEST');

/** Asks for the districts near the chosen ones. */
export const fetchNearbyDistricts = (chosen: {
  propertyStatus: string;
  cityId?: Id | null;
  districtId: readonly Id[];
}) =>
  fetchSearchCityList({
    nearBySuggest: true,
    searchData: {
      propertyFor: chosen.propertyStatus,
      pageSize: 15,
      newAutoSuggest: true,
      searchText: '',
      cityId: chosen.cityId,
      districtId: [...new Set(chosen.districtId)],
    },
  });

const PURPOSES = ['suggest', 'nearBySuggest'] as const;
const purposeOf = (data: CityQuestion) => PURPOSES.find(flag => data[flag]);

const LANGUAGES: Record<string, 'ALL_CITY_LIST_ENGLISH_SUCCESS' | 'ALL_CITY_LIST_ARABIC_SUCCESS'> = {
  [consts.EN]: 'ALL_CITY_LIST_ENGLISH_SUCCESS',
  [consts.AR]: 'ALL_CITY_LIST_ARABIC_SUCCESS',
};
/** All cities, for the language that they were asked in. */
function inLanguage(locale: string, searchCityList: CityAnswer): AppAction[] {
  const type = LANGUAGES[locale];
  return type ? [{ type, payload: { searchCityList } }] : [];
}

export const handleFetchSearchCityList = request<'SEARCH_CITY_LIST_REQUEST', CityAnswer & SuggestAnswer>({
  on: 'SEARCH_CITY_LIST_REQUEST',
  headers: 'plain',
  about: ({ payload: { data } }) => data.searchData,
  lane: ({ payload: { data } }) => purposeOf(data),
  send: (api, { payload: { data } }) => api.ask(SEARCH_CITY_LIST_URL, data.searchData),
  // There may be no district nearby, but there are always cities.
  list: ({ data }, { payload: { data: query } }) =>
    query.suggest ? data : (data?.allCities ?? (query.nearBySuggest ? [] : false)),
  success: (answer, { payload: { data } }) => {
    if (purposeOf(data)) return { type: 'SUGGEST_LIST_SUCCESS' };
    return inLanguage(isRTL() ? consts.AR : consts.EN, answer).concat({
      type: 'SEARCH_CITY_LIST_SUCCESS',
      payload: { searchCityList: answer },
    });
  },
  error: 'SEARCH_CITY_LIST_ERROR',
});

/** Names for the language that does not show; a refusal reaches only who asked. */
export function* handleOtherLangAllCity(action: ActionOf<'OTHER_LNG_ALL_CITY_REQUEST'>): Generator {
  const { locale, searchData, onSuccess, onFail } = action.payload.data;
  const api = yield* getApi('plain');
  try {
    const { status, data = {} } = (yield api.ask(SEARCH_CITY_LIST_URL, searchData, {
      headers: { locale },
    })) as ApiResponse<CityAnswer>;
    if (status !== OK) return onFail?.();
    onSuccess?.(data);
    for (const found of inLanguage(locale, data)) yield put(found);
  } catch {
    onFail?.();
    yield put({ type: 'SEARCH_CITY_LIST_ERROR' });
  }
}
