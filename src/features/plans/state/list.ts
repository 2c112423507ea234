import type { Id, Lister, ListingRecord } from '#/domain/listing/listingRecord';
import type { Problem } from '#/features/listings/state/lists';
import {
  MUHAKATAT_LIST_URL,
  MUHAKATAT_SHOW_INTEREST_URL,
  MUHAKATAT_TAB_URL,
} from '#/services/endpoints/plans';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type ListParams = {
  page: number;
  /** 0 is the whole country. */
  cityId?: Id | null;
  includeProperties?: boolean;
  /** The held plans stay until the response arrives. */
  isCallingFromHome?: boolean;
  [filter: string]: unknown;
};
type ListResponse = { data?: { properties?: ListingRecord[]; count?: number; contactDetails?: Lister } };
type InterestResponse = { data?: { muhakatats?: ListingRecord[]; contactDetails?: Lister } };

type PlanListState = {
  muhakatatListData: ListingRecord[];
  /** The request that the held plans belong to, as `queryKey` gives it. */
  listQuery?: string;
  /** The page requested last. */
  page: number;
  muhakatatsCount?: number;
  isListFetching?: boolean;
  isPaginating: boolean;
  isPaginationError: boolean;
  isPageFinished: boolean;
  isFirstPage?: boolean;
  muhakatatListSuccess?: boolean;
  muhakatatListFail?: boolean;
  muhakatatListErrorData?: unknown;
  muhakatatListResponse?: object;
  /** The latest page of a whole-country list, for the home page. */
  allSaudiMasterPlanList?: ListingRecord[];
  contactDetails?: Lister;
  dataLang?: string;
  muhakatatTabData: unknown;
  isMuhakatatTabsFetching?: boolean;
  muhakatatTabSuccess?: boolean;
  muhakatatTabFail?: boolean;
  muhakatatTabErrorData?: unknown;
  selectedMuhakatatTabName: string | null;
  muhakatatRegistrationLoginCheckScreen: boolean;
  tabChanged: boolean;
  scrollList?: unknown;
};

declare module '#/state/actions' {
  interface AppActions {
    MUHAKATAT_LIST_REQUEST: { data: { params: ListParams } };
    MUHAKATAT_LIST_SUCCESS: { muhakatatList: ListResponse; cityId?: Id | null };
    MUHAKATAT_LIST_ERROR: Problem;
    MUHAKATAT_SHOW_INTEREST_REQUEST: { data: { params: ListParams } };
    MUHAKATAT_SHOW_INTEREST_SUCCESS: {
      listData?: ListingRecord[];
      muhakatatShowInterestData: InterestResponse;
    };
    MUHAKATAT_SHOW_INTEREST_ERROR: Problem;
    MUHAKATAT_TAB_REQUEST: { data: { cityId: Id } };
    MUHAKATAT_TAB_SUCCESS: { muhakatatTabData: unknown };
    MUHAKATAT_TAB_ERROR: Problem;
    MUHAKATAT_TAB_SET_FILTERED_DATA: ListingRecord[];
    MUHAKATAT_TAB_ITEM_NAME_SAVE: { selectedMuhakatatTabName: string | null };
    MUHAKATAT_REGISTRATION_LOGIN_CHECK: { muhakatatRegistrationLoginCheckScreen: boolean };
    TAB_CHANGED: undefined;
    EMPTY_MUHAKATAT_LIST: undefined;
    SCROLL_MUHAKATAT_LIST: unknown;
  }
  interface AppState {
    muhakatatTabReducer: PlanListState;
  }
}

const initial: PlanListState = {
  muhakatatListData: [],
  page: -1,
  isPaginating: false,
  isPaginationError: false,
  isPageFinished: false,
  muhakatatTabData: null,
  selectedMuhakatatTabName: null,
  muhakatatRegistrationLoginCheckScreen: false,
  tabChanged: false,
};

/** Identifies a list request apart from its page. */
export const queryKey = ({ page: _, ...query }: ListParams) => JSON.stringify(query);

const idle = {
  isListFetching: false,
  isPaginating: false,
  isPaginationError: false,
  isFirstPage: false,
  muhakatatListSuccess: false,
  muhakatatListFail: false,
  muhakatatListErrorData: null,
};

const started = (params: ListParams) => ({
  ...idle,
  page: params.page,
  listQuery: queryKey(params),
  muhakatatListResponse: {},
  ...(params.page > 0 ? { isPaginating: true } : { isListFetching: true, muhakatatsCount: 0 }),
  ...(params.page > 0 || params.isCallingFromHome ? {} : { muhakatatListData: [] }),
});

const finished = (contactDetails?: Lister) => ({
  ...idle,
  muhakatatListSuccess: true,
  isPageFinished: true,
  contactDetails,
});

const added = (plans: ListingRecord[], response: object, { page, muhakatatListData }: PlanListState) => ({
  ...idle,
  muhakatatListSuccess: true,
  isPageFinished: false,
  muhakatatListResponse: response,
  muhakatatListData: page > 0 ? [...muhakatatListData, ...plans] : plans,
});

/** The count stays: it is 0 after a failed first page, and still true of the plans shown after a later one. */
const failed = (payload: Problem, { page }: PlanListState) => ({
  ...idle,
  muhakatatListFail: true,
  muhakatatListErrorData: payload?.error,
  isPaginationError: page !== 0,
});

/** The paged list of plans; the plans that the user showed interest in use the same fields. */
export const muhakatatTabReducer = slice(initial, {
  MUHAKATAT_LIST_REQUEST: ({ data }) => started(data.params),
  MUHAKATAT_LIST_SUCCESS: ({ muhakatatList, cityId }, state) => {
    const { properties = [], count, contactDetails } = muhakatatList.data ?? {};
    // At a first page the slice may still hold the plans of another request.
    const isWhole = state.page > 0 && count === state.muhakatatListData.length;
    if (!properties.length || isWhole) return { ...finished(contactDetails), muhakatatsCount: count };
    return {
      ...added(properties, muhakatatList, state),
      muhakatatsCount: count,
      ...(Number(cityId) === 0 && { allSaudiMasterPlanList: properties }),
    };
  },
  MUHAKATAT_LIST_ERROR: failed,
  MUHAKATAT_SHOW_INTEREST_REQUEST: ({ data }) => ({ ...started(data.params), isListFetching: true }),
  MUHAKATAT_SHOW_INTEREST_SUCCESS: ({ listData = [], muhakatatShowInterestData: response }, state) => ({
    ...(listData.length
      ? { ...added(listData, response, state), dataLang: isRTL() ? consts.AR : consts.EN }
      : finished(response.data?.contactDetails)),
    muhakatatsCount: listData.length,
  }),
  MUHAKATAT_SHOW_INTEREST_ERROR: failed,
  ...outcome('MUHAKATAT_TAB', {
    busy: 'isMuhakatatTabsFetching',
    ok: 'muhakatatTabSuccess',
    fail: 'muhakatatTabFail',
    error: 'muhakatatTabErrorData',
    data: 'muhakatatTabData',
    keep: true,
  }),
  MUHAKATAT_TAB_SET_FILTERED_DATA: muhakatatListData => ({ muhakatatListData }),
  MUHAKATAT_TAB_ITEM_NAME_SAVE: payload => payload,
  MUHAKATAT_REGISTRATION_LOGIN_CHECK: payload => payload,
  SCROLL_MUHAKATAT_LIST: scrollList => ({ scrollList }),
  TAB_CHANGED: (_, { tabChanged }) => ({ tabChanged: !tabChanged }),
  EMPTY_MUHAKATAT_LIST: () => ({
    muhakatatListData: [],
    muhakatatTabData: [],
    isListFetching: true,
    listQuery: undefined,
  }),
});

export const selectPlanList = (state: AppState) => state.muhakatatTabReducer;

export const fetchMuhakatatList = dataAction('MUHAKATAT_LIST_REQUEST');
export const fetchMuhakatatShowInterestList = dataAction('MUHAKATAT_SHOW_INTEREST_REQUEST');
export const fetchMuhakatatTab = dataAction('MUHAKATAT_TAB_REQUEST');
export const setMuhakatatTabFilterData = plainAction('MUHAKATAT_TAB_SET_FILTERED_DATA');
export const muhakatatTabListNameSave = (selectedMuhakatatTabName: string | null) =>
  ({ type: 'MUHAKATAT_TAB_ITEM_NAME_SAVE', payload: { selectedMuhakatatTabName } }) as const;
export const muhakatatRegistrationLoginCheck = (muhakatatRegistrationLoginCheckScreen: boolean) =>
  ({
    type: 'MUHAKATAT_REGISTRATION_LOGIN_CHECK',
    payload: { muhakatatRegistrationLoginCheckScreen },
  }) as const;
export const tabChanged = plainAction('TAB_CHANGED');
export const emptyMuhakatatList = plainAction('EMPTY_MUHAKATAT_LIST');
export const scrollMuhakatatList = plainAction('SCROLL_MUHAKATAT_LIST');

export const muhakatatTABSaga = watch({
  latest: {
    MUHAKATAT_LIST_REQUEST: request({
      on: 'MUHAKATAT_LIST_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) => api.post<ListResponse>(MUHAKATAT_LIST_URL, data.params),
      // The response to a count request needs no list.
      list: (body, { payload: { data } }) =>
        data.params.includeProperties === false ? [] : body.data?.properties,
      success: (muhakatatList, { payload: { data } }) => ({
        type: 'MUHAKATAT_LIST_SUCCESS',
        payload: { muhakatatList, cityId: data.params.cityId },
      }),
      error: 'MUHAKATAT_LIST_ERROR',
    }),
  },
  every: {
    MUHAKATAT_SHOW_INTEREST_REQUEST: request({
      on: 'MUHAKATAT_SHOW_INTEREST_REQUEST',
      personal: true,
      send: (api, { payload: { data } }) =>
        api.post<InterestResponse>(MUHAKATAT_SHOW_INTEREST_URL, data.params),
      success: body => ({
        type: 'MUHAKATAT_SHOW_INTEREST_SUCCESS',
        payload: { listData: body.data?.muhakatats, muhakatatShowInterestData: body },
      }),
      error: 'MUHAKATAT_SHOW_INTEREST_ERROR',
    }),
    MUHAKATAT_TAB_REQUEST: request({
      on: 'MUHAKATAT_TAB_REQUEST',
      headers: 'plain',
      accept: 'both',
      send: (api, { payload: { data } }) => api.get(MUHAKATAT_TAB_URL + encodeURIComponent(data.cityId)),
      success: muhakatatTabData => ({ type: 'MUHAKATAT_TAB_SUCCESS', payload: { muhakatatTabData } }),
      error: 'MUHAKATAT_TAB_ERROR',
    }),
  },
});
