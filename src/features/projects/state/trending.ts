import type { ListingRecord } from '#/domain/listing/listingRecord';
import { TRENDING_PROJECT_URL } from '#/services/endpoints/projects';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Trending = { projects?: readonly ListingRecord[]; count?: number };

declare module '#/state/actions' {
  interface AppActions {
    TRENDING_PROJECTS_LIST_REQUEST: { data: { body: { page: number; propertyFor: string } } };
    TRENDING_PROJECTS_LIST_SUCCESS: { response: Trending };
    TRENDING_PROJECTS_LIST_ERROR: { error: unknown } | undefined;
    /** The pop-up was closed. */
    RESET_REDUCER_TRENDING_PROJECT_PROPERTY: undefined;
  }
  interface AppState {
    trendingProjectProperty: TrendingState;
  }
}

type TrendingState = {
  trendingProjectListData?: readonly ListingRecord[];
  /** The pop-up has been shown and closed. */
  isModalAlreadyShownTP?: boolean;
};

const TRENDING_PROJECT_PAGE_SIZE = 10;

/** The projects of the home page's pop-up. */
export const trendingProjectProperty = slice({} as TrendingState, {
  TRENDING_PROJECTS_LIST_SUCCESS: ({ response }) => ({ trendingProjectListData: response.projects }),
  TRENDING_PROJECTS_LIST_ERROR: () => ({ trendingProjectListData: undefined }),
  RESET_REDUCER_TRENDING_PROJECT_PROPERTY: () => ({
    trendingProjectListData: undefined,
    isModalAlreadyShownTP: true,
  }),
});

export const fetchTrendingProjectsHomeAction = dataAction('TRENDING_PROJECTS_LIST_REQUEST');
export const resetTrendingProjectPropertyReducer = plainAction('RESET_REDUCER_TRENDING_PROJECT_PROPERTY');
export const selectTrendingProjects = (state: AppState) => state.trendingProjectProperty;

export const trendingProjectPropertySaga = watch({
  latest: {
    TRENDING_PROJECTS_LIST_REQUEST: request<'TRENDING_PROJECTS_LIST_REQUEST', { data?: Trending }>({
      on: 'TRENDING_PROJECTS_LIST_REQUEST',
      send: (api, { payload: { data } }) =>
        api.ask(TRENDING_PROJECT_URL, { ...data.body, pageSize: TRENDING_PROJECT_PAGE_SIZE }),
      list: 'projects',
      lacking: 'failure',
      success: ({ data: response }) =>
        response?.projects?.length
          ? { type: 'TRENDING_PROJECTS_LIST_SUCCESS', payload: { response } }
          : undefined,
      error: 'TRENDING_PROJECTS_LIST_ERROR',
    }),
  },
});
