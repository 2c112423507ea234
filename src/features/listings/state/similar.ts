import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { NEAR_BY_PROPERTY_URL, SIMILER_PROPERTY_URL } from '#/services/endpoints/listings';
import { params } from '#/services/names/params';
import { type AppState, dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type ListAnswer, listingsOf, type Problem } from './lists';

export type Listings = NonNullable<ListAnswer['data']>;
type Similar = {
  data: {
    similerPropertyData: { property_id: Id; view: string; isProject?: boolean; index?: number };
  };
};
type NearbyQuestion = {
  property_id: Id;
  view: string;
  /** In kilometres. */
  distance?: number;
  page?: number;
  /** With 0 only the count is wanted. */
  pageSize: number;
};
type Nearby = { data: { nearByPropertyData: NearbyQuestion } };

declare module '#/state/actions' {
  interface AppActions {
    SIMILER_PROPERTY_REQUEST: Similar;
    SIMILER_PROPERTY_SUCCESS: { similerPropertyInfo: ListAnswer };
    SIMILER_PROPERTY_ERROR: Problem;
    // The same for a listing that a link opened.
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: Similar;
    SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK: { similerPropertyInfo: ListAnswer };
    SIMILER_PROPERTY_ERROR_VIA_DEEPLINK: Problem;
    // The same for a row of the results, which keep the answer.
    SIMILER_PROPERTY_SRP_REQUEST: Similar;
    SIMILER_PROPERTY_SRP_SUCCESS: { similerPropertyForSrpInfo: ListAnswer; similarPropIndex?: number };
    SIMILER_PROPERTY_SRP_ERROR: Problem;
    SIMILER_PROPERTY_NETWORK_ERROR: Problem;
    NEAR_BY_PROPERTY_REQUEST: Nearby;
    NEAR_BY_PROPERTY_SUCCESS: { nearByPropertyInfo: ListAnswer; propertyDetailsId: NearbyQuestion };
    NEAR_BY_PROPERTY_ERROR: Problem;
    NEAR_BY_PROPERTY_COUNT_REQUEST: Nearby;
    NEAR_BY_PROPERTY_COUNT_SUCCESS: { nearByPropertyCountInfo: ListAnswer };
    NEAR_BY_PROPERTY_COUNT_ERROR: Problem;
    NEAR_BY_PROPERTY_NETWORK_ERROR: Problem;
    NEAR_BY_PROPERTY_DISTANCE: { data: { KmPropertyId: Id; KmDistance: number } };
  }
  interface AppState {
    similerPropertyReducer: SimilarState;
    nearByPropertyReducer: NearbyState;
  }
}

export type SimilarState = {
  isFetching: boolean;
  similerPropertySuccess?: boolean;
  similerPropertyFail?: boolean;
  similerPropertyErrorData?: unknown;
  similerPropertyInfo: Listings | null;
  isFetchingViaDeeplink?: boolean;
  similerPropertySuccessViaDeeplink?: boolean;
  similerPropertyFailViaDeeplink?: boolean;
  similerPropertyErrorDataViaDeeplink?: unknown;
  similerPropertyInfoViaDeepLink?: Listings;
};

export type NearbyState = {
  isFetching: boolean;
  nearByPropertySuccess?: boolean;
  nearByPropertyFail?: boolean;
  nearByPropertyErrorData?: unknown;
  /** The listings of all pages, with what the first page told beside them. */
  nearByPropertyInfo: Listings | null;
  isPageFinished: boolean;
  page: number;
  /** What the last page answered. */
  propertyDetailsId?: NearbyQuestion;
  nearByPropertyCountSuccess?: boolean;
  nearByPropertyCountFail?: boolean;
  nearByPropertyCountErrorData?: unknown;
  nearByPropertyCountInfo?: Listings;
  /** The radius that was chosen for a listing. */
  nearByPropertyDistance: { KmPropertyId: Id; KmDistance: number } | null;
};

/** Marks each listing of a response as similar or nearby, for its analytics events. */
export const marked = ({ data }: ListAnswer, is_similar_nearby: string): Listings => ({
  ...data,
  properties: (data?.properties ?? []).map((listing): ListingRecord => ({ ...listing, is_similar_nearby })),
});

const similar = outcome('SIMILER_PROPERTY', {
  busy: 'isFetching',
  ok: 'similerPropertySuccess',
  fail: 'similerPropertyFail',
  error: 'similerPropertyErrorData',
});
const linked = outcome(
  {
    request: 'SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK',
    success: 'SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK',
    error: 'SIMILER_PROPERTY_ERROR_VIA_DEEPLINK',
  },
  {
    busy: 'isFetchingViaDeeplink',
    ok: 'similerPropertySuccessViaDeeplink',
    fail: 'similerPropertyFailViaDeeplink',
    error: 'similerPropertyErrorDataViaDeeplink',
  },
);

export const similerPropertyReducer = slice(
  { isFetching: false, similerPropertyInfo: null } as SimilarState,
  {
    SIMILER_PROPERTY_REQUEST: payload => ({
      ...similar.SIMILER_PROPERTY_REQUEST(payload),
      similerPropertyInfo: {},
    }),
    SIMILER_PROPERTY_SUCCESS: payload => ({
      ...similar.SIMILER_PROPERTY_SUCCESS(payload),
      similerPropertyInfo: marked(payload.similerPropertyInfo, params.YES_SIMILAR),
    }),
    SIMILER_PROPERTY_ERROR: payload => ({
      ...similar.SIMILER_PROPERTY_ERROR(payload),
      similerPropertyInfo: {},
    }),
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: payload => ({
      ...linked.SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK(payload),
      similerPropertyInfoViaDeepLink: {},
    }),
    SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK: payload => ({
      ...linked.SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK(payload),
      similerPropertyInfoViaDeepLink: marked(payload.similerPropertyInfo, params.YES_SIMILAR),
    }),
    SIMILER_PROPERTY_ERROR_VIA_DEEPLINK: payload => ({
      ...linked.SIMILER_PROPERTY_ERROR_VIA_DEEPLINK(payload),
      similerPropertyInfoViaDeepLink: {},
    }),
    SIMILER_PROPERTY_NETWORK_ERROR: () => ({ isFetching: false, isFetchingViaDeeplink: false }),
  },
);

const near = outcome('NEAR_BY_PROPERTY', {
  busy: 'isFetching',
  ok: 'nearByPropertySuccess',
  fail: 'nearByPropertyFail',
  error: 'nearByPropertyErrorData',
});
const counted = outcome('NEAR_BY_PROPERTY_COUNT', {
  ok: 'nearByPropertyCountSuccess',
  fail: 'nearByPropertyCountFail',
  error: 'nearByPropertyCountErrorData',
});

export const nearByPropertyReducer = slice(
  {
    isFetching: false,
    nearByPropertyInfo: null,
    isPageFinished: false,
    page: -1,
    nearByPropertyDistance: null,
  } as NearbyState,
  {
    NEAR_BY_PROPERTY_REQUEST: payload => ({
      ...near.NEAR_BY_PROPERTY_REQUEST(payload),
      page: payload.data.nearByPropertyData.page ?? 0,
      isPageFinished: false,
    }),
    NEAR_BY_PROPERTY_SUCCESS: (payload, { nearByPropertyInfo: held }) => {
      const { propertyDetailsId, nearByPropertyInfo } = payload;
      const page = marked(nearByPropertyInfo, params.YES_NEARBY);
      const came = page.properties ?? [];
      const isFirst = !propertyDetailsId.page;
      const all = { ...held, properties: [...(held?.properties ?? []), ...came] };
      return {
        ...near.NEAR_BY_PROPERTY_SUCCESS(payload),
        propertyDetailsId,
        isPageFinished: came.length === 0,
        nearByPropertyInfo: isFirst ? (came.length ? page : {}) : all,
      };
    },
    NEAR_BY_PROPERTY_ERROR: payload => ({ ...near.NEAR_BY_PROPERTY_ERROR(payload), nearByPropertyInfo: {} }),
    ...counted,
    NEAR_BY_PROPERTY_COUNT_SUCCESS: payload => ({
      ...counted.NEAR_BY_PROPERTY_COUNT_SUCCESS(payload),
      nearByPropertyCountInfo: payload.nearByPropertyCountInfo.data,
    }),
    NEAR_BY_PROPERTY_NETWORK_ERROR: () => ({ isFetching: false }),
    NEAR_BY_PROPERTY_DISTANCE: ({ data }) => ({ nearByPropertyDistance: data }),
  },
);

export const fetchSimilerProperties = dataAction('SIMILER_PROPERTY_REQUEST');
export const fetchSimilerPropertiesViaDeepLink = dataAction('SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK');
export const fetchSimilerPropertiesForSRP = dataAction('SIMILER_PROPERTY_SRP_REQUEST');
export const fetchNearByProperties = dataAction('NEAR_BY_PROPERTY_REQUEST');
export const fetchNearByPropertiesCount = dataAction('NEAR_BY_PROPERTY_COUNT_REQUEST');
export const fetchNearByPropertiesDistance = dataAction('NEAR_BY_PROPERTY_DISTANCE');

export const selectSimilar = (state: AppState) => state.similerPropertyReducer;
export const selectNearbyDistance = (state: AppState) => state.nearByPropertyReducer.nearByPropertyDistance;
export const selectSimilarListings = (state: AppState) => state.similerPropertyReducer.similerPropertyInfo;

const askSimilar = (api: Api, { payload: { data } }: { payload: Similar }) =>
  api.post<ListAnswer>(SIMILER_PROPERTY_URL, data.similerPropertyData);
const askNearby = (api: Api, { payload: { data } }: { payload: Nearby }) =>
  api.post<ListAnswer>(NEAR_BY_PROPERTY_URL, data.nearByPropertyData);
const listingOf = ({ payload: { data } }: { payload: Similar }) => data.similerPropertyData.property_id;

export const similerPropertySaga = watch({
  every: {
    SIMILER_PROPERTY_REQUEST: request({
      on: 'SIMILER_PROPERTY_REQUEST',
      headers: 'plain',
      about: listingOf,
      send: askSimilar,
      list: listingsOf,
      success: similerPropertyInfo => ({
        type: 'SIMILER_PROPERTY_SUCCESS',
        payload: { similerPropertyInfo },
      }),
      error: 'SIMILER_PROPERTY_ERROR',
      network: 'SIMILER_PROPERTY_NETWORK_ERROR',
    }),
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: request({
      on: 'SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK',
      headers: 'plain',
      about: listingOf,
      send: askSimilar,
      list: listingsOf,
      success: similerPropertyInfo => ({
        type: 'SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK',
        payload: { similerPropertyInfo },
      }),
      error: 'SIMILER_PROPERTY_ERROR_VIA_DEEPLINK',
      network: 'SIMILER_PROPERTY_NETWORK_ERROR',
    }),
    SIMILER_PROPERTY_SRP_REQUEST: request({
      on: 'SIMILER_PROPERTY_SRP_REQUEST',
      headers: 'listing',
      about: listingOf,
      send: askSimilar,
      list: listingsOf,
      success: (similerPropertyForSrpInfo, { payload: { data } }) => ({
        type: 'SIMILER_PROPERTY_SRP_SUCCESS',
        payload: { similerPropertyForSrpInfo, similarPropIndex: data.similerPropertyData.index },
      }),
      error: 'SIMILER_PROPERTY_SRP_ERROR',
      network: 'SIMILER_PROPERTY_NETWORK_ERROR',
    }),
  },
});

export const nearByPropertySaga = watch({
  every: {
    NEAR_BY_PROPERTY_REQUEST: request({
      on: 'NEAR_BY_PROPERTY_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => ({ ...data.nearByPropertyData, page: 0 }),
      send: askNearby,
      list: listingsOf,
      success: (nearByPropertyInfo, { payload: { data } }) => ({
        type: 'NEAR_BY_PROPERTY_SUCCESS',
        payload: { nearByPropertyInfo, propertyDetailsId: data.nearByPropertyData },
      }),
      error: 'NEAR_BY_PROPERTY_ERROR',
      network: 'NEAR_BY_PROPERTY_NETWORK_ERROR',
    }),
    NEAR_BY_PROPERTY_COUNT_REQUEST: request({
      on: 'NEAR_BY_PROPERTY_COUNT_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.nearByPropertyData,
      send: askNearby,
      success: nearByPropertyCountInfo => ({
        type: 'NEAR_BY_PROPERTY_COUNT_SUCCESS',
        payload: { nearByPropertyCountInfo },
      }),
      error: 'NEAR_BY_PROPERTY_COUNT_ERROR',
      network: 'NEAR_BY_PROPERTY_NETWORK_ERROR',
    }),
  },
});
