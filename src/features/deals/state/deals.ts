import type { ListingRecord } from '#/domain/listing/listingRecord';
import {
  type DealsCity,
  type DealsSearch,
  type DealsSource,
  getRecentData,
  modifyApiRequest,
} from '#/domain/search/deals';
import { detailAddress, pathOf, VIEW } from '#/features/developments/state/requests';
import type { MarkedListing } from '#/features/saved/state/actions';
import { actionSetPreservedSearchData } from '#/features/search/state/handOver';
import { address } from '#/services/address';
import { PROPERTY_DETAIL_URL } from '#/services/endpoints/detail';
import { FEATURED_PROPERTY_CITIES, MATCHED_DEALS_LIST } from '#/services/endpoints/home';
import { COMPOUND_UNIT_DETAIL_DATA_URL } from '#/services/endpoints/projects';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type Problem = { error: unknown } | undefined;
type MatchedRequest = DealsSearch & { page: number; pageSize: number };
type MatchedBody = { data?: { properties?: readonly ListingRecord[] } };

type DealsState = {
  /** What the deals are chosen by when their page opens. */
  preservedSearchData: DealsSearch;
  /** The listing that the person contacted, saw or saved since; the deals' page makes the next search from it. */
  recentListing?: MarkedListing;

  dealsCityData?: readonly DealsCity[];
  dealsCityFail?: boolean;

  dealsMatchedData: readonly ListingRecord[];
  /** The first page is loading, has come or has failed. */
  dealsMatchedFetching: boolean;
  dealsMatchedSuccess?: boolean;
  dealsMatchedFail?: boolean;
  isPaginating: boolean;
  isPaginationError: boolean;
  isPageFinished: boolean;
  /** The page requested last. */
  page: number;
  nextPage?: number;
};

declare module '#/state/actions' {
  interface AppActions {
    DEALS_FEATURED_CITY_REQUEST: undefined;
    DEALS_FEATURED_CITY_SUCCESS: { data: readonly DealsCity[] | undefined };
    DEALS_FEATURED_CITY_ERROR: Problem;
    DEALS_MATCHED_REQUEST: { data: MatchedRequest };
    DEALS_MATCHED_SUCCESS: { data: MatchedBody; page: number };
    DEALS_MATCHED_ERROR: Problem;
    /** Asks for a listing that the person showed interest in; its answer sets the preserved search. */
    DEALS_RECENT_DATA_REQUEST: { data: MarkedListing };
    CLEAR_DEALS_REDUCER_DATA: 'all';
  }
  interface AppState {
    dealsReducer: DealsState;
  }
}

const initial: DealsState = {
  preservedSearchData: {},
  dealsMatchedData: [],
  dealsMatchedFetching: false,
  isPaginating: false,
  isPaginationError: false,
  isPageFinished: false,
  page: 0,
};

/** Plans and auctions say nothing about the homes that somebody looks for, and neither does a removal. */
const remember = ({ data }: { data: MarkedListing }): Partial<DealsState> | undefined => {
  const { propertyId, propIdentityTypeId: type = '', propertyFor, isSaved } = data;
  const isOther = same(type, consts.PROPERTY_MUHAKATAT_TYPE_ID) || propertyFor === consts.PROPERTY_AUCTION;
  return !propertyId || isOther || isSaved === false ? undefined : { recentListing: data };
};

const withoutPage = ({ page: _, ...search }: MatchedRequest) => search;

export const dealsReducer = slice(
  initial,
  {
    ...outcome('DEALS_FEATURED_CITY', {
      fail: 'dealsCityFail',
      data: 'dealsCityData',
      from: 'data',
      keep: true,
    }),
    ...pagedCases(
      'DEALS_MATCHED',
      {
        rows: 'dealsMatchedData',
        busy: 'dealsMatchedFetching',
        ok: 'dealsMatchedSuccess',
        fail: 'dealsMatchedFail',
        more: 'isPaginating',
        moreFail: 'isPaginationError',
        ended: 'isPageFinished',
        page: 'page',
        next: 'nextPage',
      },
      // An answer without listings ends the list.
      ({ data: { data }, page }: { data: MatchedBody; page: number }) => ({
        rows: (data?.properties ?? []).filter(({ id }) => id),
        page,
      }),
      {
        asked: ({ data }: { data: MatchedRequest }) => data.page,
        about: ({ data }: { data: MatchedRequest }) => withoutPage(data),
        unique: ({ id }: ListingRecord) => id,
        size: consts.DEALS_LIST_PAGE_SIZE,
      },
    ),
    SET_PRESERVED_SEARCH_DATA: ({ data }) => ({ preservedSearchData: data, recentListing: undefined }),
    CONTACTED_SAVED: remember,
    LAST_SEEN_SAVED: remember,
    FAVORITE_TOGGLE: remember,
    // The texts of cities and listings are in the language that is left.
    CLEAR_DEALS_REDUCER_DATA: () => initial,
  },
  // The next person's deals must not follow what this one looked at.
  { personal: ['preservedSearchData', 'recentListing'] },
);

/** Where a listing's own record is found: the home of a project lies below it. */
function recentAddress({ propertyId, propIdentityTypeId = '', unitId, mainId }: MarkedListing) {
  const id = propertyId ?? '';
  if (same(propIdentityTypeId, consts.PROPERTY_COMPOUND_TYPE_ID)) return detailAddress(id);
  if (!unitId && !mainId) return address('', pathOf(PROPERTY_DETAIL_URL, id), VIEW);
  const [project, unit] = unitId ? [id, unitId] : [mainId ?? '', id];
  return address('', pathOf(COMPOUND_UNIT_DETAIL_DATA_URL, project, 'unit', unit), VIEW);
}

export const dealsSaga = watch({
  latest: {
    DEALS_FEATURED_CITY_REQUEST: request({
      on: 'DEALS_FEATURED_CITY_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data?: readonly DealsCity[] }>(FEATURED_PROPERTY_CITIES, { noCache: true }),
      list: 'data',
      lacking: 'empty',
      success: ({ data = [] }) => ({ type: 'DEALS_FEATURED_CITY_SUCCESS', payload: { data } }),
      error: 'DEALS_FEATURED_CITY_ERROR',
    }),
    DEALS_MATCHED_REQUEST: request({
      on: 'DEALS_MATCHED_REQUEST',
      headers: 'plain',
      about: ({ payload }) => withoutPage(payload.data),
      send(api, { payload }, { dealsReducer: { dealsMatchedData } }) {
        const search = withAllShown(modifyApiRequest(payload.data), dealsMatchedData);
        return api.ask<MatchedBody>(MATCHED_DEALS_LIST, search, { noCache: true });
      },
      list: 'properties',
      success: (data, { payload }) => ({
        type: 'DEALS_MATCHED_SUCCESS',
        payload: { data, page: payload.data.page },
      }),
      error: 'DEALS_MATCHED_ERROR',
    }),
    DEALS_RECENT_DATA_REQUEST: request({
      on: 'DEALS_RECENT_DATA_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => api.get<{ data?: DealsSource }>(recentAddress(payload.data)),
      success({ data }) {
        const search = getRecentData(data);
        return search && actionSetPreservedSearchData(search);
      },
    }),
  },
});

export const actionDealsCityRequest = plainAction('DEALS_FEATURED_CITY_REQUEST');
export const actionMatchedListRequest = dataAction('DEALS_MATCHED_REQUEST');
export const clearDealsReducerData = plainAction('CLEAR_DEALS_REDUCER_DATA');

export const selectDeals = (state: AppState) => state.dealsReducer;
