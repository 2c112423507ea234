import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { Problem } from '#/features/listings/state/lists';
import { MUHAKATAT_LIST_URL } from '#/services/endpoints/plans';
import { same } from '#/services/formats';
import { type AppState, dataAction } from '#/state/actions';
import { withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type ListParams = {
  page: number;
  pageSize?: number;
  /** 0 is the whole country. */
  cityId?: Id | null;
  includeProperties?: boolean;
  /** The home page asks, not the plans tab; if true, the held plans stay until the response arrives. */
  isCallingFromHome?: boolean;
  [filter: string]: unknown;
};
type ListResponse = { data?: { properties?: ListingRecord[]; count?: number } };

type PlanListState = {
  muhakatatListData: ListingRecord[];
  /** The request that the held plans belong to, as `queryKey` gives it. */
  listQuery?: string;
  /** The page requested last. */
  page: number;
  muhakatatsCount?: number;
  isListFetching: boolean;
  isPaginating: boolean;
  isPageFinished: boolean;
  muhakatatListFail: boolean;
  /** What the home page asked for; the plans tab has filters of its own. */
  allSaudiMasterPlanList?: ListingRecord[];
};

declare module '#/state/actions' {
  interface AppActions {
    MUHAKATAT_LIST_REQUEST: { data: { params: ListParams } };
    MUHAKATAT_LIST_SUCCESS: { muhakatatList: ListResponse; isForHome: boolean };
    MUHAKATAT_LIST_ERROR: Problem;
    /** Asks how many plans a choice finds that is not applied yet. */
    MUHAKATAT_COUNT_REQUEST: { data: { params: ListParams } };
  }
  interface AppAnswers {
    MUHAKATAT_COUNT_REQUEST: ListResponse;
  }
  interface AppState {
    muhakatatTabReducer: PlanListState;
  }
}

/** Identifies a list request apart from its page. */
export const queryKey = ({ page: _, ...query }: ListParams) => JSON.stringify(query);

const idle = { isListFetching: false, isPaginating: false, muhakatatListFail: false };

/** The paged list of plans. */
export const muhakatatTabReducer = slice(
  { ...idle, muhakatatListData: [], page: -1, isPageFinished: false } as PlanListState,
  {
    MUHAKATAT_LIST_REQUEST({ data: { params } }, state) {
      const listQuery = queryKey(params);
      // The same list again is a refresh: what shows stays until the answer comes.
      const isOther = listQuery !== state.listQuery;
      return {
        ...idle,
        page: params.page,
        listQuery,
        ...(params.page > 0 ? { isPaginating: true } : { isListFetching: true }),
        ...(isOther && { muhakatatsCount: 0 }),
        ...(isOther && !params.isCallingFromHome && { muhakatatListData: [] }),
      };
    },
    MUHAKATAT_LIST_SUCCESS: ({ muhakatatList, isForHome }, { page, muhakatatListData, ...held }) => {
      const { properties = [], count: muhakatatsCount = held.muhakatatsCount } = muhakatatList.data ?? {};
      // At a first page the slice may still hold the plans of another request.
      const before = page > 0 ? muhakatatListData : [];
      const isWhole = page > 0 && muhakatatsCount === before.length;
      // A plan that was published meanwhile moves the last one of the page before into this one.
      const added = properties.filter(({ id }) => !before.some(plan => same(plan.id, id)));
      if (!added.length || isWhole)
        return { ...idle, muhakatatsCount, isPageFinished: true, muhakatatListData: before };
      return {
        ...idle,
        muhakatatsCount,
        isPageFinished: false,
        muhakatatListData: [...before, ...added],
        ...(isForHome && { allSaudiMasterPlanList: properties }),
      };
    },
    // The count stays: it is 0 after a failed first page, and still true of the plans shown after a later one.
    MUHAKATAT_LIST_ERROR: () => ({ ...idle, muhakatatListFail: true }),
  },
);

export const selectPlanList = (state: AppState) => state.muhakatatTabReducer;

export const fetchMuhakatatList = dataAction('MUHAKATAT_LIST_REQUEST');

export const muhakatatTABSaga = watch({
  latest: {
    MUHAKATAT_LIST_REQUEST: request({
      on: 'MUHAKATAT_LIST_REQUEST',
      headers: 'plain',
      send(api, { payload: { data } }, state) {
        const isForHome = data.params.isCallingFromHome !== undefined;
        const shown = isForHome ? [] : selectPlanList(state).muhakatatListData;
        return api.ask<ListResponse>(MUHAKATAT_LIST_URL, withAllShown(data.params, shown));
      },
      list: 'properties',
      lacking: 'empty',
      success: (muhakatatList, { payload: { data } }) => ({
        type: 'MUHAKATAT_LIST_SUCCESS',
        payload: { muhakatatList, isForHome: data.params.isCallingFromHome !== undefined },
      }),
      error: 'MUHAKATAT_LIST_ERROR',
    }),
    MUHAKATAT_COUNT_REQUEST: request({
      on: 'MUHAKATAT_COUNT_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) => api.ask<ListResponse>(MUHAKATAT_LIST_URL, data.params),
      list: 'properties',
      lacking: 'empty',
    }),
  },
});
