import type { FeatureCollection } from 'geojson';
import type { ZoomConfig } from '#/domain/places/mapRules';
import { type Places, readPlaces } from '#/domain/places/places';
import { readCopy } from '#/features/search/state/copies';
import {
  COUNTRY_CITY_KML_CDN,
  MAP_KML_URL,
  MAPBOX_PROPERTIES_FILTER_URL,
  MAPBOX_PROPERTY_COUNT,
  MAPBOX_ZOOM_LEVEL_CONFIG,
  SINGLE_CITY_KML_CDN,
} from '#/services/endpoints/maps';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { getJsonFromApi } from '#/services/network';
import type { AppActions, AppState } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { NETWORK_ERROR, OK, request, watch } from '#/state/request';
import type { Counts, PinListings } from './mapbox';

type PinsAsk = AppActions['MAPBOX_DATA_REQUEST']['data'];

/** A map that the user moved is searched by its box alone; any other by the chosen places. */
function placeFields({ filterSelection, isUserInteraction }: PinsAsk, places: Places) {
  if (isUserInteraction) return { districtId: [], cityId: null };
  const {
    cityId = filterSelection.isProjectOnlySRP ? undefined : null,
    zoneId,
    districtIds,
  } = readPlaces(places);
  return { districtId: districtIds, cityId, ...(zoneId && { zoneId }) };
}

/** What pins are asked for, completed from the copy of the search that the map shows. */
function pinsBody(ask: PinsAsk, state: AppState) {
  const { filterSelection } = ask;
  const { purpose, category, places } = readCopy(
    state,
    filterSelection.isProjectOnlySRP ? 'projects' : 'results',
  );
  return {
    ...filterSelection,
    ...(flags.IS_MAPBOX_3_0 && placeFields(ask, places)),
    propertyFor: purpose,
    type: category,
    zoomLevel: filterSelection.staticZoomFilterValue,
    viewType: consts.VIEW_TYPE_MOBILE,
  };
}

/** An outline file as a response. A failed download carries its message in place of the file. */
const download = (file: string): Promise<ApiResponse<FeatureCollection>> =>
  getJsonFromApi(file).then(
    data => ({ status: OK, data: data as FeatureCollection }),
    ({ message }: Error) => ({ status: NETWORK_ERROR, data: message as never }),
  );
const OUTLINE_FILE = {
  accept: ({ data }: ApiResponse<FeatureCollection>) => Boolean(data?.type),
  errorText: 'payload',
} as const;

const OUTLINE_PATH = ['regionId', 'cityId', 'zoneId', 'kmlFor', 'view', 'isLoadCrmKml'];
const outlinePath = (body: object) =>
  OUTLINE_PATH.map(name => encodeURIComponent(String((body as Record<string, unknown>)[name] ?? ''))).join(
    '/',
  );

export const mapboxDataSaga = watch({
  latest: {
    MAPBOX_DATA_REQUEST: request({
      on: 'MAPBOX_DATA_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }, state) =>
        api.ask<{ data: PinListings }>(MAPBOX_PROPERTIES_FILTER_URL, pinsBody(data, state)),
      list: 'properties',
      lacking: 'failure',
      success: payload => ({ type: 'MAPBOX_DATA_SUCCESS', payload }),
      error: 'MAPBOX_DATA_FAIL',
    }),
    MAPBOX_DISTRICT_DATA_REQUEST: request({
      on: 'MAPBOX_DISTRICT_DATA_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) =>
        api.get<{ data?: FeatureCollection[] }>(`${MAP_KML_URL}/true/polygon/${outlinePath(data.body)}`),
      success: data => ({ type: 'MAPBOX_DISTRICT_DATA_SUCCESS', payload: { data } }),
      error: 'MAPBOX_DISTRICT_DATA_FAIL',
      perSubject: true,
    }),
    MAPBOX_PROPERTY_COUNT_REQUEST: request({
      on: 'MAPBOX_PROPERTY_COUNT_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) => api.ask<{ data?: Counts }>(MAPBOX_PROPERTY_COUNT, data.body),
      success: ({ data }) => ({ type: 'MAPBOX_PROPERTY_COUNT_SUCCESS', payload: { data } }),
      error: 'MAPBOX_PROPERTY_COUNT_FAIL',
    }),
    GET_ALL_CITIES_KML_REQUEST: request({
      on: 'GET_ALL_CITIES_KML_REQUEST',
      ...OUTLINE_FILE,
      send: (_, { payload: { data } }) =>
        download(`${SINGLE_CITY_KML_CDN}${encodeURIComponent(data.cityID ?? '')}_feb28_2023.json`),
      success: data => ({ type: 'GET_ALL_CITIES_KML_SUCCESS', payload: { data } }),
      error: 'GET_ALL_CITIES_KML_FAIL',
    }),
    GET_ALL_COUNTRY_CITIES_KML_REQUEST: request({
      on: 'GET_ALL_COUNTRY_CITIES_KML_REQUEST',
      ...OUTLINE_FILE,
      send: () => download(COUNTRY_CITY_KML_CDN),
      success: data => ({ type: 'GET_ALL_COUNTRY_CITIES_KML_SUCCESS', payload: { data } }),
      error: 'GET_ALL_COUNTRY_CITIES_KML_FAIL',
    }),
    GET_ZOOM_CONFIG_DATA_REQUEST: request({
      on: 'GET_ZOOM_CONFIG_DATA_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) =>
        api.ask<{ data?: ZoomConfig }>(
          MAPBOX_ZOOM_LEVEL_CONFIG,
          data.body ?? { viewType: consts.VIEW_TYPE_MOBILE },
        ),
      success: ({ data }) => ({ type: 'GET_ZOOM_CONFIG_DATA_SUCCESS', payload: { data } }),
      error: 'GET_ZOOM_CONFIG_DATA_FAIL',
      keepThrown: true,
    }),
  },
});
