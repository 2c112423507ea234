import type { ListingRecord } from '#/domain/listing/listingRecord';
import { readCopy } from '#/features/search/state/copies';
import { address } from '#/services/address';
import {
  COMPOUND_DETAIL_URL,
  PROPERTIES_FILTER_URL,
  SINGLE_PROPERTY_URL,
} from '#/services/endpoints/listings';
import { MAP_KML_URL } from '#/services/endpoints/maps';
import { consts } from '#/services/names/consts';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import type { Body, DistrictListings } from './mapActions';

declare module '#/state/actions' {
  interface AppState {
    mapReducer: MapState;
  }
}

type MapState = {
  /** Outlines or a district's listings are on their way. */
  isFetching: boolean;
  mapSuccess?: boolean;
  networkError: boolean;
  error: unknown;
  mapPolygonInfo?: object;
  mapDistrictPolygonInfo?: object | null;
  districtProperties: readonly ListingRecord[] | null;

  /** A card's record stays until the next response or a reset: check its id before using it. */
  singlePropData?: Partial<ListingRecord>;
  isSinglePropFetching?: boolean;
  singlePropError?: boolean;
  singlePropErrorData?: unknown;
  singleCompData?: Partial<ListingRecord>;
  isSingleCompFetching?: boolean;
  singleCompError?: boolean;
  singleCompErrorData?: unknown;
};

const initial: MapState = {
  isFetching: false,
  networkError: false,
  error: null,
  mapPolygonInfo: {},
  districtProperties: null,
};

const idle = { isFetching: false, mapSuccess: false, networkError: false };
const started = { ...idle, isFetching: true, districtProperties: [] };

/** Outlines with counts, the listings of a district, and the listing or project of a map card. */
export const mapReducer = slice(initial, {
  MAP_DATA_REQUEST: () => ({ ...started, mapDistrictPolygonInfo: null }),
  MAP_DATA_SUCCESS: ({ mapData }) => ({ ...idle, mapSuccess: true, mapPolygonInfo: mapData.data }),
  MAP_DATA_DISTRICT_SUCCESS: ({ mapDistrictData }) => ({
    ...idle,
    mapSuccess: true,
    mapDistrictPolygonInfo: mapDistrictData.data,
  }),
  MAP_DATA_ERROR: payload => ({ ...idle, error: payload?.error }),
  MAP_NETWORK_ERROR: payload => ({ ...idle, networkError: true, error: payload?.error }),
  MAP_PROPERTIES_REQUEST: () => started,
  MAP_PROPERTIES_SUCCESS: ({ mapData }) => ({ ...idle, districtProperties: mapData.data?.properties ?? [] }),
  MAP_RESET_KML_LAYER: () => ({
    ...idle,
    districtProperties: [],
    mapDistrictPolygonInfo: [],
    mapPolygonInfo: [],
  }),

  SINGLE_PROP_REQUEST: () => ({ isSinglePropFetching: true, singlePropError: false }),
  SINGLE_PROP_SUCCESS: ({ result }) => ({
    isSinglePropFetching: false,
    singlePropError: false,
    singlePropData: result.data,
  }),
  SINGLE_PROP_ERROR: payload => ({
    isSinglePropFetching: false,
    singlePropError: true,
    singlePropErrorData: payload?.error,
  }),
  SINGLE_PROP_RESET: () => ({ singlePropData: {} }),

  SINGLE_COMP_REQUEST: () => ({ isSingleCompFetching: true, singleCompError: false }),
  SINGLE_COMP_SUCCESS: ({ result }) => ({
    isSingleCompFetching: false,
    singleCompError: false,
    singleCompData: result.data,
  }),
  SINGLE_COMP_ERROR: payload => ({
    isSingleCompFetching: false,
    singleCompError: true,
    singleCompErrorData: payload?.error,
  }),
  SINGLE_COMP_RESET: () => ({ singleCompData: {} }),
});

const AREA_REQUEST = { headers: 'plain', error: 'MAP_DATA_ERROR', network: 'MAP_NETWORK_ERROR' } as const;

export const mapDataSaga = watch({
  every: {
    MAP_DATA_REQUEST: request({
      on: 'MAP_DATA_REQUEST',
      ...AREA_REQUEST,
      send: (api, { payload: { data } }) => api.post<Body<object>>(MAP_KML_URL, data.filterSelection),
      success: (body, { payload: { data } }) =>
        data.filterSelection.kmlFor === consts.DISTRICT
          ? { type: 'MAP_DATA_DISTRICT_SUCCESS', payload: { mapDistrictData: body } }
          : { type: 'MAP_DATA_SUCCESS', payload: { mapData: body } },
    }),
    MAP_PROPERTIES_REQUEST: request({
      on: 'MAP_PROPERTIES_REQUEST',
      ...AREA_REQUEST,
      send: (api, { payload: { data } }, state) =>
        api.post<Body<DistrictListings>>(PROPERTIES_FILTER_URL, {
          ...data.filterSelection,
          type: readCopy(state, 'general').category,
        }),
      success: mapData => ({ type: 'MAP_PROPERTIES_SUCCESS', payload: { mapData } }),
    }),
    SINGLE_PROP_REQUEST: request({
      on: 'SINGLE_PROP_REQUEST',
      about: ({ payload: { data } }) => data.id,
      send: (api, { payload: { data } }) =>
        api.get<Body<ListingRecord>>(SINGLE_PROPERTY_URL + encodeURIComponent(data.id)),
      success: result => ({ type: 'SINGLE_PROP_SUCCESS', payload: { result } }),
      error: 'SINGLE_PROP_ERROR',
    }),
    SINGLE_COMP_REQUEST: request({
      on: 'SINGLE_COMP_REQUEST',
      about: ({ payload: { data } }) => data.propertyId,
      send: (api, { payload: { data } }) =>
        api.get<Body<ListingRecord>>(
          address('', COMPOUND_DETAIL_URL, { projectId: data.propertyId, view: 'DETAIL_PAGE_MOBILE' }),
        ),
      success: result => ({ type: 'SINGLE_COMP_SUCCESS', payload: { result } }),
      error: 'SINGLE_COMP_ERROR',
    }),
  },
});
