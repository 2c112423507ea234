import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { NEAR_BY_PROPERTY_URL, SIMILER_PROPERTY_URL } from '#/services/endpoints/listings';
import { params } from '#/services/names/params';
import { type AppState, dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import type { ListAnswer, Problem } from './lists';

export type Listings = NonNullable<ListAnswer['data']>;
type Similar = {
  data: {
    similerPropertyData: { property_id: Id; view: string; isProject?: boolean };
    /** The row of the results below which the answer shows. */
    index?: number;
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
    // The same for a listing that a link opened.
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: Similar;
    SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK: { similerPropertyInfo: ListAnswer };
    SIMILER_PROPERTY_ERROR_VIA_DEEPLINK: Problem;
    // The same for a row of the results, which keep the answer.
    SIMILER_PROPERTY_SRP_REQUEST: Similar;
    SIMILER_PROPERTY_SRP_SUCCESS: { similerPropertyForSrpInfo: ListAnswer; similarPropIndex?: number };
    SIMILER_PROPERTY_NETWORK_ERROR: Problem;
    NEAR_BY_PROPERTY_REQUEST: Nearby;
    NEAR_BY_PROPERTY_COUNT_REQUEST: Nearby;
    NEAR_BY_PROPERTY_DISTANCE: { data: { KmPropertyId: Id; KmDistance: number } };
  }
  interface AppAnswers {
    NEAR_BY_PROPERTY_REQUEST: ListAnswer;
    NEAR_BY_PROPERTY_COUNT_REQUEST: ListAnswer;
  }
  interface AppState {
    similerPropertyReducer: SimilarState;
    nearByPropertyReducer: NearbyState;
  }
}

type SimilarState = {
  similerPropertyInfo: Listings | null;
  // The same for a listing that a link opened.
  isFetchingViaDeeplink?: boolean;
  similerPropertyInfoViaDeepLink?: Listings;
};

type NearbyState = {
  /** The radius that was chosen for a listing. */
  nearByPropertyDistance: { KmPropertyId: Id; KmDistance: number } | null;
};

/** Marks each listing of a response as similar or nearby, for its analytics events. */
export const marked = ({ data }: ListAnswer, is_similar_nearby: string): Listings => ({
  ...data,
  properties: (data?.properties ?? []).map((listing): ListingRecord => ({ ...listing, is_similar_nearby })),
});

const linkedEnded = () => ({ isFetchingViaDeeplink: false });

export const similerPropertyReducer = slice(
  { similerPropertyInfo: null } as SimilarState,
  {
    SIMILER_PROPERTY_REQUEST: () => ({ similerPropertyInfo: {} }),
    SIMILER_PROPERTY_SUCCESS: ({ similerPropertyInfo }) => ({
      similerPropertyInfo: marked(similerPropertyInfo, params.YES_SIMILAR),
    }),
    // The list is about one listing for life, so it stays until a newer one comes.
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: () => ({ isFetchingViaDeeplink: true }),
    SIMILER_PROPERTY_SUCCESS_VIA_DEEPLINK: ({ similerPropertyInfo }) => ({
      ...linkedEnded(),
      similerPropertyInfoViaDeepLink: marked(similerPropertyInfo, params.YES_SIMILAR),
    }),
    SIMILER_PROPERTY_ERROR_VIA_DEEPLINK: linkedEnded,
    SIMILER_PROPERTY_NETWORK_ERROR: linkedEnded,
  },
  { perSubject: true },
);

export const nearByPropertyReducer = slice({ nearByPropertyDistance: null } as NearbyState, {
  NEAR_BY_PROPERTY_DISTANCE: ({ data }) => ({ nearByPropertyDistance: data }),
});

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
  api.ask<ListAnswer>(SIMILER_PROPERTY_URL, data.similerPropertyData);
const askNearby = (api: Api, { payload: { data } }: { payload: Nearby }) =>
  api.ask<ListAnswer>(NEAR_BY_PROPERTY_URL, data.nearByPropertyData);
const listingOf = ({ payload: { data } }: { payload: Similar }) => data.similerPropertyData.property_id;

export const similerPropertySaga = watch({
  every: {
    SIMILER_PROPERTY_REQUEST: request({
      on: 'SIMILER_PROPERTY_REQUEST',
      headers: 'plain',
      about: listingOf,
      perSubject: true,
      send: askSimilar,
      list: 'properties',
      success: similerPropertyInfo => ({
        type: 'SIMILER_PROPERTY_SUCCESS',
        payload: { similerPropertyInfo },
      }),
      network: 'SIMILER_PROPERTY_NETWORK_ERROR',
    }),
    SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK: request({
      on: 'SIMILER_PROPERTY_REQUEST_VIA_DEEPLINK',
      headers: 'plain',
      perSubject: true,
      send: askSimilar,
      list: 'properties',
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
      list: 'properties',
      success: (similerPropertyForSrpInfo, { payload: { data } }) => ({
        type: 'SIMILER_PROPERTY_SRP_SUCCESS',
        payload: { similerPropertyForSrpInfo, similarPropIndex: data.index },
      }),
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
      perSubject: true,
      send: askNearby,
      list: 'properties',
    }),
    NEAR_BY_PROPERTY_COUNT_REQUEST: request({
      on: 'NEAR_BY_PROPERTY_COUNT_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.nearByPropertyData,
      perSubject: true,
      send: askNearby,
    }),
  },
});
