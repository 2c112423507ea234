import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { Options } from '#/domain/search/filters';
import { listingBody, type SearchFilters } from '#/domain/search/listingBody';
import { type ListAnswer, type ListBody, type Problem, postSearch } from '#/features/listings/state/lists';
import { searchUrl } from '#/features/search/state/projects';
import { PROPERTIES_FILTER_URL_V5 } from '#/services/endpoints/listings';
import { NEIGHOURHOODS_URL } from '#/services/endpoints/places';
import { consts } from '#/services/names/consts';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type CountAnswer = ListAnswer & { data?: { selectedDistrictCount?: number } };
type NeighbourhoodAnswer = { status?: boolean; message?: string; data?: { Neighbourhoods?: Options } };

declare module '#/state/actions' {
  interface AppActions {
    /** Asks how many listings a choice that is not applied yet would find. */
    PROPERTY_FILTER_REQUEST: { data: { filterSelection: ListBody } };
    PROPERTY_FILTER_SUCCESS: { filterData: CountAnswer; isVerifiedSrp: boolean };
    PROPERTY_FILTER_ERROR: Problem;
    PROPERTY_FILTER_NETWORK_ERROR: Problem;
    NEIGHOURHOODS_REQUEST: { data: { neighbourhoodData: object } };
    NEIGHOURHOODS_SUCCESS: { neighbourhoodsData: NeighbourhoodAnswer };
    NEIGHOURHOODS_ERROR: Problem;
    NEIGHOURHOODS_NETWORK_ERROR: Problem;
    VERIFIED_PROPERTY_FLAG: { isVerifiedSRP: boolean | null };
    IS_VERIFIED_SRP_RESET: null | undefined;
  }
  interface AppState {
    filterReducer: CountState;
  }
}

export type CountState = {
  /** A count or the neighbourhoods are on their way. */
  isFetching: boolean;
  profilterSuccess?: boolean;
  profilterFail?: boolean;
  profilterErrorData?: unknown;
  profilterNetworkError?: unknown;
  proFilterData?: CountAnswer['data'];
  /** How many listings the choice finds. */
  propertiesCount?: number;
  propertiesData?: ListingRecord[] | null;
  selectedDistrictCount?: number;
  neighbourhoodsSuccess?: boolean;
  neighbourhoodsFail?: boolean;
  neighbourhoodsErrorData?: unknown;
  neighbourhoodsNetworkError?: unknown;
  neighbourhoodsData?: Options;
  /** Only verified listings are wanted. */
  isVerifiedSRP?: boolean | null;
};

const count = outcome(
  {
    request: 'PROPERTY_FILTER_REQUEST',
    success: 'PROPERTY_FILTER_SUCCESS',
    error: 'PROPERTY_FILTER_ERROR',
    network: 'PROPERTY_FILTER_NETWORK_ERROR',
  },
  {
    busy: 'isFetching',
    ok: 'profilterSuccess',
    fail: 'profilterFail',
    error: 'profilterErrorData',
    network: 'profilterNetworkError',
  },
);
const neighbourhoods = outcome(
  {
    request: 'NEIGHOURHOODS_REQUEST',
    success: 'NEIGHOURHOODS_SUCCESS',
    error: 'NEIGHOURHOODS_ERROR',
    network: 'NEIGHOURHOODS_NETWORK_ERROR',
  },
  {
    busy: 'isFetching',
    ok: 'neighbourhoodsSuccess',
    fail: 'neighbourhoodsFail',
    error: 'neighbourhoodsErrorData',
    network: 'neighbourhoodsNetworkError',
  },
);

const anyListing = () => ({ isVerifiedSRP: null });

export const filterReducer = slice({ isFetching: false } as CountState, {
  ...count,
  PROPERTY_FILTER_SUCCESS: payload => {
    const { data } = payload.filterData;
    return {
      ...count.PROPERTY_FILTER_SUCCESS(payload),
      proFilterData: data,
      propertiesCount: data?.count,
      propertiesData: data?.properties,
      selectedDistrictCount: data?.selectedDistrictCount ?? 0,
    };
  },
  ...neighbourhoods,
  NEIGHOURHOODS_SUCCESS: payload => ({
    ...neighbourhoods.NEIGHOURHOODS_SUCCESS(payload),
    neighbourhoodsData: payload.neighbourhoodsData.data?.Neighbourhoods,
  }),
  VERIFIED_PROPERTY_FLAG: ({ isVerifiedSRP }) => ({ isVerifiedSRP }),
  IS_VERIFIED_SRP_RESET: anyListing,
  USER_FILTER_RESET: anyListing,
  SRP_USER_FILTER_RESET: anyListing,
});

export const fetchFilterProperties = ({ filters = {} }: { filters?: SearchFilters & { type?: string } }) => {
  const { isVerified, project, type } = filters;
  const view = consts.LIST_VIEW_MOBILE;
  const tail = { view, includeSelectedDistrictIdCount: true, isVerified, project, type };
  const filterSelection: ListBody = listingBody(filters, tail);
  return { type: 'PROPERTY_FILTER_REQUEST', payload: { data: { filterSelection } } } as const;
};
export const fetchNeighbourhoods = dataAction('NEIGHOURHOODS_REQUEST');
export const setVerifiedFilterAction = plainAction('VERIFIED_PROPERTY_FLAG');
export const resetIsVerifiedSrp = () => ({ type: 'IS_VERIFIED_SRP_RESET', payload: null }) as const;

export const filterSaga = watch({
  every: {
    PROPERTY_FILTER_REQUEST: request<'PROPERTY_FILTER_REQUEST', CountAnswer>({
      on: 'PROPERTY_FILTER_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.filterSelection,
      send: (api, { payload: { data } }) =>
        postSearch(api, searchUrl(data.filterSelection, PROPERTIES_FILTER_URL_V5), data.filterSelection),
      success: (filterData, { payload: { data } }) => ({
        type: 'PROPERTY_FILTER_SUCCESS',
        payload: { filterData, isVerifiedSrp: Boolean(data.filterSelection.isVerified) },
      }),
      error: 'PROPERTY_FILTER_ERROR',
      network: 'PROPERTY_FILTER_NETWORK_ERROR',
    }),
    NEIGHOURHOODS_REQUEST: request({
      on: 'NEIGHOURHOODS_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.neighbourhoodData,
      send: (api, { payload: { data } }) =>
        api.post<NeighbourhoodAnswer>(NEIGHOURHOODS_URL, data.neighbourhoodData),
      success: neighbourhoodsData => ({ type: 'NEIGHOURHOODS_SUCCESS', payload: { neighbourhoodsData } }),
      error: 'NEIGHOURHOODS_ERROR',
      network: 'NEIGHOURHOODS_NETWORK_ERROR',
    }),
  },
});
