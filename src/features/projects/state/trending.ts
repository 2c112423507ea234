import type { ListingRecord } from '#/domain/listing/listingRecord';
import { TRENDING_PROJECT_URL } from '#/services/endpoints/projects';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Trending = { projects?: readonly ListingRecord[]; count?: number };

declare module '#/state/actions' {
  interface AppActions {
    TRENDING_PROJECTS_LIST_REQUEST: { data: { body: Record<string, unknown> & { page?: number } } };
    TRENDING_PROJECTS_LIST_SUCCESS: { response: Trending; page?: number };
    TRENDING_PROJECTS_LIST_ERROR: { error: unknown } | undefined;
    /** The pop-up was closed. */
    RESET_REDUCER_TRENDING_PROJECT_PROPERTY: { data: unknown };
    SHOW_HOME_CARD: undefined;
  }
  interface AppState {
    trendingProjectProperty: TrendingState;
  }
}

type TrendingState = {
  trendingProjectListData?: readonly ListingRecord[];
  trendingProjectPage?: number;
  trendingProjectLoading?: boolean;
  trendingProjectListSuccess?: boolean;
  trendingProjectListFail?: boolean;
  /** The home page shows its trending card. */
  isShowHomeCard?: boolean;
  /** The pop-up has been shown and closed. */
  isModalAlreadyShownTP?: boolean;
};

const TRENDING_PROJECT_PAGE_SIZE = 10;

const flagsOf = (stage?: 'loading' | 'ok' | 'failed') => ({
  trendingProjectLoading: stage && stage === 'loading',
  trendingProjectListSuccess: stage && stage === 'ok',
  trendingProjectListFail: stage && stage === 'failed',
});
const NO_LIST = { trendingProjectListData: undefined, trendingProjectPage: undefined };

/** The projects of the home page's pop-up. */
export const trendingProjectProperty = slice({} as TrendingState, {
  TRENDING_PROJECTS_LIST_REQUEST: () => flagsOf('loading'),
  TRENDING_PROJECTS_LIST_SUCCESS: ({ response: { projects = [], count = 0 }, page = 0 }, state) => {
    const held = (page > 0 && state.trendingProjectListData) || [];
    return {
      ...flagsOf('ok'),
      trendingProjectPage: page,
      trendingProjectListData: count > 0 ? [...held, ...projects] : [],
    };
  },
  TRENDING_PROJECTS_LIST_ERROR: () => ({
    ...NO_LIST,
    ...flagsOf('failed'),
    isShowHomeCard: undefined,
    isModalAlreadyShownTP: undefined,
  }),
  SHOW_HOME_CARD: () => ({ isShowHomeCard: true }),
  RESET_REDUCER_TRENDING_PROJECT_PROPERTY: () => ({
    ...NO_LIST,
    ...flagsOf(),
    isShowHomeCard: true,
    isModalAlreadyShownTP: true,
  }),
});

export const fetchTrendingProjectsHomeAction = dataAction('TRENDING_PROJECTS_LIST_REQUEST');
export const resetTrendingProjectPropertyReducer = dataAction('RESET_REDUCER_TRENDING_PROJECT_PROPERTY');
export const showHomeCardAction = plainAction('SHOW_HOME_CARD');
export const selectTrendingProjects = (state: AppState) => state.trendingProjectProperty;

export const trendingProjectPropertySaga = watch({
  latest: {
    TRENDING_PROJECTS_LIST_REQUEST: request<'TRENDING_PROJECTS_LIST_REQUEST', { data?: Trending }>({
      on: 'TRENDING_PROJECTS_LIST_REQUEST',
      send: (api, { payload: { data } }) =>
        api.post(TRENDING_PROJECT_URL, { ...data.body, pageSize: TRENDING_PROJECT_PAGE_SIZE }),
      list: ({ data }) => data?.projects,
      // An empty page leaves the slice as it is; the caller learns of it through `useAnswer`.
      success: ({ data: response }, { payload: { data } }) =>
        response?.projects?.length
          ? { type: 'TRENDING_PROJECTS_LIST_SUCCESS', payload: { response, page: data.body.page ?? 0 } }
          : undefined,
      error: 'TRENDING_PROJECTS_LIST_ERROR',
    }),
  },
});
