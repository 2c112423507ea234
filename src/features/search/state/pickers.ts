import type { Id } from '#/domain/listing/listingRecord';
import type { City } from '#/domain/places/places';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import {
  AUCTION_REGIONS_LOCATION,
  CITY_ZONE_URL,
  REGION_LIST_URL,
  SEARCH_AUTO_SUGGEST,
} from '#/services/endpoints/places';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type CityLists, cityListCases, type SuggestAnswer, type Suggestion } from './cityLists';

/** A city that is offered for a purpose. */
export type Region = { id: Id; name: string; ar_name?: string; zones?: readonly { id: Id; name: string }[] };
type Answer<Entry> = { status?: boolean; message?: string; data?: Entry[] };
type Ask<Rest extends object> = { data: Rest };

declare module '#/state/actions' {
  interface AppActions {
    LOCATION_FILTER_REGION: Ask<{ filters: { propertyFor: string } }>;
    LOCATION_FILTER_SUCCESS: { regionsInfo: Answer<Region> };
    LOCATION_FILTER_ERROR: Problem;
    LOCATION_AUCTION_REQUEST: Ask<{ body?: { searchText: string }; autoSuggest?: boolean }>;
    LOCATION_AUCTION_SUCCESS: { resData: Answer<City> };
    LOCATION_AUCTION_SEARCH_SUCCESS: { resData: Answer<City> };
    LOCATION_AUCTION_ERROR: Problem;
    CITY_ZONE_REQUEST: undefined;
    CITY_ZONE_SUCCESS: { cityZoneList: Answer<City> };
    CITY_ZONE_ERROR: Problem;
    SEARCH_AUTO_SUGGEST_REQUEST: Ask<{ searchData: object }>;
    SEARCH_AUTO_SUGGEST_SUCCESS: { autoSuggestList: SuggestAnswer };
  }
  interface AppState {
    locationFilterReducer: PickersState;
  }
}

export type PickersState = CityLists & {
  /** What the server suggests for a typed text. */
  autoSuggestList?: Suggestion[];
  /** Regions or the cities of auctions are on their way. */
  isFetching: boolean;
  regionsList: Region[];
  auctionRegionFail?: boolean;
  auctionLocList?: City[];
  /** Those that the typed text finds. */
  auctionSearchLocList?: City[];
  cityZoneFail?: boolean;
  cityZoneList?: City[];
};

const initial: PickersState = { isFetching: false, regionsList: [] };

const regions = outcome(
  { request: 'LOCATION_FILTER_REGION', success: 'LOCATION_FILTER_SUCCESS', error: 'LOCATION_FILTER_ERROR' },
  { busy: 'isFetching' },
);
const auctions = outcome('LOCATION_AUCTION', { busy: 'isFetching', fail: 'auctionRegionFail' });
const zones = outcome('CITY_ZONE', { fail: 'cityZoneFail' });

/** The lists that place pickers choose from. */
export const locationFilterReducer = slice(initial, {
  ...regions,
  LOCATION_FILTER_SUCCESS: payload => ({
    ...regions.LOCATION_FILTER_SUCCESS(payload),
    regionsList: payload.regionsInfo.data ?? [],
  }),
  ...auctions,
  LOCATION_AUCTION_SUCCESS: payload => ({
    ...auctions.LOCATION_AUCTION_SUCCESS(payload),
    auctionLocList: payload.resData.data,
  }),
  LOCATION_AUCTION_SEARCH_SUCCESS: payload => ({
    ...auctions.LOCATION_AUCTION_SUCCESS(payload),
    auctionSearchLocList: payload.resData.data,
  }),
  ...zones,
  CITY_ZONE_SUCCESS: payload => ({
    ...zones.CITY_ZONE_SUCCESS(payload),
    cityZoneList: payload.cityZoneList.data,
  }),
  SEARCH_AUTO_SUGGEST_SUCCESS: ({ autoSuggestList: { data } }) => ({ autoSuggestList: data }),
  ...cityListCases,
  // Suggestions for the place search are none of this slice's business, nor are their failures.
  SEARCH_CITY_LIST_REQUEST: payload =>
    payload.data.suggest || payload.data.nearBySuggest
      ? undefined
      : cityListCases.SEARCH_CITY_LIST_REQUEST(payload),
  SEARCH_CITY_LIST_ERROR: (payload, { searchCityFetching }) =>
    searchCityFetching ? cityListCases.SEARCH_CITY_LIST_ERROR(payload) : undefined,
});

export const fetchRegions = dataAction('LOCATION_FILTER_REGION');
export const fetchAuctionRegions = dataAction('LOCATION_AUCTION_REQUEST');
export const fetchAllCityZone = plainAction('CITY_ZONE_REQUEST');
export const fetchAutoSuggest = dataAction('SEARCH_AUTO_SUGGEST_REQUEST');

export const regionsSaga = watch({
  every: {
    LOCATION_FILTER_REGION: request({
      on: 'LOCATION_FILTER_REGION',
      headers: 'plain',
      about: ({ payload: { data } }) => data.filters.propertyFor,
      send: (api, { payload: { data } }) =>
        api.get<Answer<Region>>(address('', REGION_LIST_URL, { propertyFor: data.filters.propertyFor })),
      list: 'data',
      success: regionsInfo => ({ type: 'LOCATION_FILTER_SUCCESS', payload: { regionsInfo } }),
      error: 'LOCATION_FILTER_ERROR',
    }),
    LOCATION_AUCTION_REQUEST: request({
      on: 'LOCATION_AUCTION_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.body,
      lane: ({ payload: { data } }) => data.autoSuggest,
      accept: 'both',
      send: (api, { payload: { data } }) => api.ask<Answer<City>>(AUCTION_REGIONS_LOCATION, data.body),
      list: 'data',
      success: (resData, { payload: { data } }) => ({
        type: data.autoSuggest ? 'LOCATION_AUCTION_SEARCH_SUCCESS' : 'LOCATION_AUCTION_SUCCESS',
        payload: { resData },
      }),
      error: 'LOCATION_AUCTION_ERROR',
    }),
    CITY_ZONE_REQUEST: request({
      on: 'CITY_ZONE_REQUEST',
      headers: 'listing',
      send: api => api.get<Answer<City>>(CITY_ZONE_URL),
      list: 'data',
      success: cityZoneList => ({ type: 'CITY_ZONE_SUCCESS', payload: { cityZoneList } }),
      error: 'CITY_ZONE_ERROR',
    }),
    SEARCH_AUTO_SUGGEST_REQUEST: request({
      on: 'SEARCH_AUTO_SUGGEST_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.searchData,
      send: (api, { payload: { data } }) => api.ask<SuggestAnswer>(SEARCH_AUTO_SUGGEST, data.searchData),
      list: 'data',
      success: autoSuggestList => ({ type: 'SEARCH_AUTO_SUGGEST_SUCCESS', payload: { autoSuggestList } }),
    }),
  },
});
