import type { ListingRecord } from '#/domain/listing/listingRecord';
import { isForProjects } from '#/domain/search/listingBody';
import { preloadPropertyImages } from '#/features/listings/preload';
import {
  type ListAnswer,
  type ListArguments,
  type ListBody,
  type ListRequest,
  listRequest,
  type Problem,
  postSearch,
  questionOf,
} from '#/features/listings/state/lists';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6 } from '#/services/endpoints/listings';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { plainAction } from '#/state/actions';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

declare module '#/state/actions' {
  interface AppActions {
    PROJECT_DATA_REQUEST: { data: ListRequest };
    PROJECT_DATA_SUCCESS: { projectData: ListAnswer; page: number };
    PROJECT_DATA_ERROR: Problem;
    /** The places or filters of the projects tab changed, or the change was taken up. */
    FILTER_CHANGED: boolean;
    /** The projects tab shows its map. */
    SHOW_MAP_VIEW: boolean;
    /** The results show their map. */
    SRP_SHOW_MAP_VIEW: boolean;
  }
  interface AppState {
    projectListReducer: ProjectsState;
  }
}

export type ProjectsState = {
  projectData: ListingRecord[];
  projectCount?: number;
  isProjectFetching?: boolean;
  projectListSuccess?: boolean;
  projectListFail?: boolean;
  isProjectPaginating?: boolean;
  isPaginationError?: boolean;
  isProjectPageFinished?: boolean;
  page?: number;
  nextPage?: number;
  filterChanged: boolean;
  isMapView: boolean;
  isSRPMapView: boolean;
};

const initial: ProjectsState = {
  projectData: [],
  filterChanged: true,
  isMapView: false,
  isSRPMapView: false,
};

export const PAGE_SIZE = 10;

const paged = pagedCases(
  'PROJECT_DATA',
  {
    rows: 'projectData',
    total: 'projectCount',
    ended: 'isProjectPageFinished',
    busy: 'isProjectFetching',
    ok: 'projectListSuccess',
    fail: 'projectListFail',
    more: 'isProjectPaginating',
    moreFail: 'isPaginationError',
    page: 'page',
    next: 'nextPage',
  },
  ({ projectData: { data }, page }: { projectData: ListAnswer; page: number }) => ({
    rows: data?.properties,
    page,
    total: data?.count,
  }),
  {
    unique: ({ id }: ListingRecord) => id,
    asked: ({ data }: { data: ListRequest }) => data.filterSelection.page,
    size: PAGE_SIZE,
  },
);

export const projectListReducer = slice(initial, {
  ...paged,
  FILTER_CHANGED: filterChanged => ({ filterChanged }),
  USER_FILTER_CHANGE: () => ({ filterChanged: true }),
  USER_FILTER_RESET: () => ({ filterChanged: true }),
  SHOW_MAP_VIEW: isMapView => ({ isMapView }),
  // Commercial projects have no map.
  UPDATE_PROPERTY_CATEGORY: ({ data }) => (data === consts.COMMERCIAL ? { isMapView: false } : undefined),
  SRP_SHOW_MAP_VIEW: isSRPMapView => ({ isSRPMapView }),
});

/** Asks for a page of the projects tab. */
export const getProjectListData = (asked: ListArguments) =>
  ({ type: 'PROJECT_DATA_REQUEST', payload: { data: listRequest(asked, PAGE_SIZE) } }) as const;
export const isProjectFilterChanged = plainAction('FILTER_CHANGED');
export const showMapView = plainAction('SHOW_MAP_VIEW');
export const showSRPMapView = plainAction('SRP_SHOW_MAP_VIEW');

/** Where counts and projects are asked for: searches for projects know only the older address. */
export const searchUrl = (body: ListBody, newer: string) =>
  remote.getAppConfigRemoteValue().isFilterApiNewVersion === true && !isForProjects(body)
    ? newer
    : PROPERTIES_FILTER_URL;

export const projectListSaga = watch({
  every: {
    PROJECT_DATA_REQUEST: request<'PROJECT_DATA_REQUEST', ListAnswer>({
      on: 'PROJECT_DATA_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => questionOf(data),
      send(api, { payload: { data } }, { projectListReducer: { projectData } }) {
        const url = searchUrl(data.filterSelection, PROPERTIES_FILTER_URL_V6);
        return postSearch(api, url, withAllShown(data.filterSelection, projectData));
      },
      list: 'properties',
      success: (projectData, { payload: { data } }) => {
        preloadPropertyImages(projectData.data);
        return {
          type: 'PROJECT_DATA_SUCCESS',
          payload: { projectData, page: data.filterSelection.page ?? 0 },
        };
      },
      error: 'PROJECT_DATA_ERROR',
    }),
  },
});
