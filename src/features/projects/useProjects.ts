import { useEffect } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { verifiedIn } from '#/features/filters/state/count';
import { questionOf } from '#/features/listings/state/lists';
import {
  isProjectSortingByChanged,
  selectIsProjectSortChanged,
  selectProjectSort,
} from '#/features/places/state/recent';
import { selectProjects, selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { getProjectListData, isProjectFilterChanged, PAGE_SIZE } from '#/features/search/state/projects';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { isHeld } from '#/state/answersSlice';
import { usePages } from '#/state/pages';

/** Builds the request for a page of the current search. */
function useProjectPage() {
  const { selection, purpose, category, places } = useSearchCopy('projects');
  const sortBy = useApp(selectProjectSort);
  const locationCoordinate = useApp(state => selectSearch(state).locationCoordinate);
  const isVerified = useApp(state => verifiedIn(state, 'projects'));
  const filters = {
    includeProperties: true,
    propertyFor: purpose,
    filterSelectionData: selection,
    selectedLocationList: places,
    sortBy,
    isVerified,
    project: true,
    newSrpPage: true,
  };
  return (pageNumber = 0) =>
    getProjectListData({ pageNumber, locationCoordinate, propertyCategory: category, filters });
}

/** The paged project list; it starts over whenever the search changes. */
export function useProjects() {
  const store = useStore<AppState>();
  const dispatch = useAppDispatch();
  const pageAt = useProjectPage();
  const first = pageAt();
  const query = questionOf(first.payload.data);
  const { isAnswered, isChanged, ...list } = useApp(state => {
    const projects = selectProjects(state);
    return {
      rows: projects.projectData,
      count: projects.projectCount ?? 0,
      busy: Boolean(projects.isProjectFetching),
      busyMore: projects.isProjectPaginating,
      failed: Boolean(projects.projectListFail),
      failedMore: projects.isPaginationError,
      ok: Boolean(projects.projectListSuccess),
      ended: projects.isProjectPageFinished,
      isAnswered: !projects.isProjectFetching && isHeld(state, first.type, query),
      isChanged: projects.filterChanged || selectIsProjectSortChanged(state),
    };
  }, shallowEqual);
  const ended = list.ended || (list.rows.length > 0 && list.rows.length >= list.count);
  const pages = usePages({
    held: list.rows.length,
    size: PAGE_SIZE,
    busy: Boolean(list.busy || list.busyMore),
    ended,
    query,
    isAnswered,
    next: () => selectProjects(store.getState()).nextPage,
    load: page => dispatch(pageAt(page)),
  });
  useEffect(() => {
    if (!isChanged) return;
    dispatch(isProjectFilterChanged(false));
    dispatch(isProjectSortingByChanged(false));
  }, [isChanged, dispatch]);
  return { ...list, ...pages, ended };
}
