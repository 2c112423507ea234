import { type Place, type Places, returnSaudiRegionSelected } from '#/domain/places/places';
import type { Problem } from '#/features/listings/state/lists';
import { FIND_CURR_LOCATION_DISTRICT, SEARCH_AUTO_SUGGEST } from '#/services/endpoints/places';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import {
  type CityAnswer,
  type CityLists,
  cityListCases,
  ended,
  handleFetchSearchCityList,
  handleOtherLangAllCity,
} from './cityLists';

type Ask = { data: { bodyData: object } };
type DistrictAnswer = { status?: boolean; message?: string; data?: Place };

declare module '#/state/actions' {
  interface AppActions {
    SET_SELECTION_LOCATION: { data: Places };
    SRP_SET_SELECTION_LOCATION: { data: Places };
    REQUEST_DISTRICT_BY_CURR_LOCATION: Ask;
    SUCCESS_DISTRICT_BY_CURR_LOCATION: { districtLocationResponse: DistrictAnswer };
    FAILURE_DISTRICT_BY_CURR_LOCATION: Problem;
    POPULAR_DISTRICT_FOR_CITY_REQUEST: Ask;
  }
  interface AppAnswers {
    REQUEST_DISTRICT_BY_CURR_LOCATION: DistrictAnswer;
    POPULAR_DISTRICT_FOR_CITY_REQUEST: CityAnswer;
  }
  interface AppState {
    searchRevamapReducer: PlaceSearchState;
  }
}

export type PlaceSearchState = CityLists & {
  /** Places of the projects tab. An empty or absent list is the whole country. */
  selectedLocationList: Places;
  /** Places of the results. */
  srpSelectedLocationList?: Places;
  isListFetching?: boolean;
  /** The district around the phone is on its way. */
  isFetching: boolean;
  /** The projects tab shows master plans. */
  isMasterPlanTabData?: boolean;
};

const initial: PlaceSearchState = { isFetching: false, selectedLocationList: [] };

const current = outcome(
  {
    request: 'REQUEST_DISTRICT_BY_CURR_LOCATION',
    success: 'SUCCESS_DISTRICT_BY_CURR_LOCATION',
    error: 'FAILURE_DISTRICT_BY_CURR_LOCATION',
  },
  { busy: 'isFetching' },
);

const chosen = (places: Places = []) => (places.length ? places : returnSaudiRegionSelected());

/** The place search, and the places that were chosen in it. */
export const searchRevamapReducer = slice(
  initial,
  {
    ...cityListCases,
    SEARCH_CITY_LIST_REQUEST: payload => ({
      ...cityListCases.SEARCH_CITY_LIST_REQUEST(payload),
      isListFetching: true,
    }),
    SEARCH_CITY_LIST_SUCCESS: payload => ({
      ...cityListCases.SEARCH_CITY_LIST_SUCCESS(payload),
      isListFetching: false,
    }),
    SEARCH_CITY_LIST_ERROR: payload => ({
      ...cityListCases.SEARCH_CITY_LIST_ERROR(payload),
      isListFetching: false,
    }),
    SUGGEST_LIST_SUCCESS: () => ({ ...ended, isListFetching: false }),
    SET_SELECTION_LOCATION: ({ data }) => ({ selectedLocationList: chosen(data) }),
    SRP_SET_SELECTION_LOCATION: ({ data }) => ({ srpSelectedLocationList: chosen(data) }),
    // Whoever asked for the district around the phone searches in it.
    ...current,
    IS_MASTERPLAN_TAB: isMasterPlanTabData => ({ isMasterPlanTabData }),
  },
  {
    transient: ['isFetching', 'isListFetching', 'searchCityFetching', 'isMasterPlanTabData'],
  },
);

export const srpOnSetSelectionLocation = dataAction('SRP_SET_SELECTION_LOCATION');
export const findDistrictCurrentLocation = dataAction('REQUEST_DISTRICT_BY_CURR_LOCATION');
export const findPopularDistrictsForCity = dataAction('POPULAR_DISTRICT_FOR_CITY_REQUEST');

export const searchRevamapSaga = watch({
  every: {
    SEARCH_CITY_LIST_REQUEST: handleFetchSearchCityList,
    OTHER_LNG_ALL_CITY_REQUEST: handleOtherLangAllCity,
    REQUEST_DISTRICT_BY_CURR_LOCATION: request({
      on: 'REQUEST_DISTRICT_BY_CURR_LOCATION',
      headers: 'listing',
      accept: 'both',
      send: (api, { payload: { data } }) =>
        api.ask<DistrictAnswer>(FIND_CURR_LOCATION_DISTRICT, data.bodyData),
      success: districtLocationResponse => ({
        type: 'SUCCESS_DISTRICT_BY_CURR_LOCATION',
        payload: { districtLocationResponse },
      }),
      error: 'FAILURE_DISTRICT_BY_CURR_LOCATION',
      errorText: 'always',
    }),
    POPULAR_DISTRICT_FOR_CITY_REQUEST: request({
      on: 'POPULAR_DISTRICT_FOR_CITY_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.bodyData,
      accept: 'both',
      send: (api, { payload: { data } }) => api.ask<CityAnswer>(SEARCH_AUTO_SUGGEST, data.bodyData),
      list: 'allCities',
    }),
  },
});
