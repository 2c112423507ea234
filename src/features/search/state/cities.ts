import type { City } from '#/domain/places/places';
import { SEARCH_CITY_LIST_URL } from '#/services/endpoints/places';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Cities = { data?: { allCities?: readonly City[] } };

declare module '#/state/actions' {
  interface AppActions {
    GET_TOTAL_CITIES_REQUEST: { data: { param: { propertyFor: string } } };
    GET_TOTAL_CITIES_SUCCESS: Cities;
  }
  interface AppState {
    homeRevampReducer: HomeState;
  }
}

/** The home page adds fields of its own to the same slice. */
export interface HomeState {
  /** All cities with their centres; a failed request leaves them. */
  totalCities?: readonly City[];
}

export const homeRevampReducer = slice({} as HomeState, {
  GET_TOTAL_CITIES_SUCCESS: ({ data }) => ({ totalCities: data?.allCities }),
});

export const homeRevampSaga = watch({
  every: {
    GET_TOTAL_CITIES_REQUEST: request({
      on: 'GET_TOTAL_CITIES_REQUEST',
      send: (api, { payload: { data } }) => api.ask<Cities>(SEARCH_CITY_LIST_URL, data.param),
      list: 'allCities',
      lacking: 'empty',
      success: payload => ({ type: 'GET_TOTAL_CITIES_SUCCESS', payload }),
    }),
  },
});

export const getTotalCities = dataAction('GET_TOTAL_CITIES_REQUEST');
