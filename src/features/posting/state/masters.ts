import type { Id } from '#/domain/listing/listingRecord';
import { address } from '#/services/address';
import {
  PP_CITY_LIST_URL,
  PP_DISTRICT_LIST_URL,
  PROPERTY_TYPES_URL,
  TYPE_MASTER_URL,
} from '#/services/endpoints/posting';
import type { PostPropertyState } from '#/services/screenTrail';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import type { HeaderKind } from '#/state/api';
import { OK, request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { Body } from './bodies';

export type MasterEntry = {
  id: Id;
  name: string;
  slug?: string;
  /** The property types that can have this amenity. */
  propertyTypeIds?: Id[];
};
/** The lists that forms choose from, by name. */
export type Masters = Record<string, MasterEntry[] | undefined>;
/** Districts also have their centre. */
export type PlaceEntry = { id: Id; name: string; lat?: number; lon?: number };

type TypeMasters = {
  masterData?: Body<Masters>;
  residentialData?: Body<MasterEntry[]>;
  commercialData?: Body<MasterEntry[]>;
};

/** Each page that asks says which headers belong to it. */
type Query<Fields> = { data: { bodyData: Fields; headers?: HeaderKind } };

declare module '#/state/actions' {
  interface AppActions {
    TYPE_MASTER_REQUEST: Query<{ types: readonly string[] }>;
    TYPE_MASTER_SUCCESS: TypeMasters;
    TYPE_MASTER_ERROR: Failure;
    GET_CITY_LIST_REQUEST: Query<{ country_id: Id }>;
    GET_CITY_LIST_SUCCESS: Body<PlaceEntry[]>;
    GET_CITY_LIST_ERROR: Failure;
    GET_DISTRICT_LIST_REQUEST: Query<{ city_id: Id }>;
    GET_DISTRICT_LIST_SUCCESS: { cityId: Id; districts: PlaceEntry[] };
    TYPE_MASTER_DEACTIVATE_REQUEST: undefined;
    TYPE_MASTER_DEACTIVATE_SUCCESS: Body<Masters>;
    TYPE_MASTER_DEACTIVATE_ERROR: Failure;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    typeFetchSuccess?: boolean;
    typeFetchFail?: boolean;
    typeMasterData?: Masters;
    residentialData?: MasterEntry[];
    commercialData?: MasterEntry[];
    isCitiesListError?: boolean;
    citiesList?: Body<PlaceEntry[]> | null;
    /** By the id of their city. */
    districtLists?: Record<string, PlaceEntry[]>;
    deactivteFetchFail?: boolean;
    deactivteData?: Masters;
  }
}

const types = outcome('TYPE_MASTER', {
  ok: 'typeFetchSuccess',
  fail: 'typeFetchFail',
});
const cities = outcome('GET_CITY_LIST', {
  fail: 'isCitiesListError',
  data: 'citiesList',
});
const reasons = outcome('TYPE_MASTER_DEACTIVATE', { fail: 'deactivteFetchFail' });

export const mastersReducer = slice({} as PostPropertyState, {
  ...types,
  // Pages ask for different lists, so a response adds to those already held.
  TYPE_MASTER_SUCCESS: (bodies, { typeMasterData }) => ({
    ...types.TYPE_MASTER_SUCCESS(bodies),
    typeMasterData: { ...typeMasterData, ...bodies.masterData?.data },
    residentialData: bodies.residentialData?.data ?? [],
    commercialData: bodies.commercialData?.data ?? [],
  }),
  ...cities,
  GET_CITY_LIST_SUCCESS: body => ({ ...cities.GET_CITY_LIST_SUCCESS(body), citiesList: body }),
  GET_DISTRICT_LIST_SUCCESS: ({ cityId, districts }, { districtLists }) => ({
    districtLists: { ...districtLists, [cityId]: districts },
  }),
  ...reasons,
  TYPE_MASTER_DEACTIVATE_SUCCESS: body => ({
    ...reasons.TYPE_MASTER_DEACTIVATE_SUCCESS(body),
    deactivteData: body.data,
  }),
});

export const fetchPPTypeMaster = dataAction('TYPE_MASTER_REQUEST');
export const getCitiesList = dataAction('GET_CITY_LIST_REQUEST');
export const getDistrictList = dataAction('GET_DISTRICT_LIST_REQUEST');
export const fetchDeactivateReasons = plainAction('TYPE_MASTER_DEACTIVATE_REQUEST');

export const selectDeactivationReasons = ({ postPropertyReducer: state }: AppState) => ({
  held: state.deactivteData?.property_deactivate_reason,
  hasFailed: state.deactivteFetchFail === true,
});

export const mastersSaga = watch({
  every: {
    TYPE_MASTER_REQUEST: request({
      on: 'TYPE_MASTER_REQUEST',
      headers: ({ payload: { data } }) => data.headers ?? 'plain',
      async send(api, { payload: { data } }) {
        const [lists, residential, commercial] = await Promise.all([
          api.ask<Body<Masters>>(TYPE_MASTER_URL, data.bodyData),
          api.get<Body<MasterEntry[]>>(`${PROPERTY_TYPES_URL}residential`),
          api.get<Body<MasterEntry[]>>(`${PROPERTY_TYPES_URL}commercial`),
        ]);
        return {
          status: lists.status,
          data: {
            masterData: lists.data,
            residentialData: residential.data,
            commercialData: commercial.data,
          },
        };
      },
      accept: ({ status, data = {} }) =>
        status === OK && Object.values<Body | undefined>(data).every(body => body?.status),
      // A list that the answer lacks is an empty one, or the forms would wait for it for ever.
      success: ({ masterData, ...types }, { payload }) => ({
        type: 'TYPE_MASTER_SUCCESS',
        payload: {
          ...types,
          masterData: {
            ...masterData,
            data: Object.fromEntries(
              payload.data.bodyData.types.map(name => [name, masterData?.data?.[name] ?? []]),
            ),
          },
        },
      }),
      error: 'TYPE_MASTER_ERROR',
      errorText: 'general',
    }),
    GET_CITY_LIST_REQUEST: request({
      on: 'GET_CITY_LIST_REQUEST',
      headers: ({ payload: { data } }) => data.headers ?? 'user',
      about: ({ payload: { data } }) => String(data.bodyData.country_id),
      send: (api, { payload: { data } }) =>
        api.get<Body<PlaceEntry[]>>(address('', PP_CITY_LIST_URL, data.bodyData)),
      accept: 'both',
      list: 'data',
      success: payload => ({ type: 'GET_CITY_LIST_SUCCESS', payload }),
      error: 'GET_CITY_LIST_ERROR',
    }),
    GET_DISTRICT_LIST_REQUEST: request({
      on: 'GET_DISTRICT_LIST_REQUEST',
      headers: ({ payload: { data } }) => data.headers ?? 'user',
      send: (api, { payload: { data } }) =>
        api.get<Body<PlaceEntry[]>>(address('', PP_DISTRICT_LIST_URL, data.bodyData)),
      accept: 'both',
      list: 'data',
      success: ({ data: districts = [] }, { payload: { data } }) => ({
        type: 'GET_DISTRICT_LIST_SUCCESS',
        payload: { cityId: data.bodyData.city_id, districts },
      }),
    }),
    TYPE_MASTER_DEACTIVATE_REQUEST: request({
      on: 'TYPE_MASTER_DEACTIVATE_REQUEST',
      send: api => api.ask<Body<Masters>>(TYPE_MASTER_URL, { types: ['property_deactivate_reason'] }),
      list: 'property_deactivate_reason',
      lacking: 'failure',
      success: payload => ({ type: 'TYPE_MASTER_DEACTIVATE_SUCCESS', payload }),
      error: 'TYPE_MASTER_DEACTIVATE_ERROR',
    }),
  },
});
