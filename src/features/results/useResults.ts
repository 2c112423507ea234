import { shallowEqual, useStore } from 'react-redux';
import { verifiedIn } from '#/features/filters/state/count';
import { type ListBody, NEARBY_PAGE_SIZE } from '#/features/listings/state/lists';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchPropertyListData, PAGE_SIZE } from './state/results';

/** The request for a page of what the results look for now. */
function useResultsPage(project: boolean) {
  const { selection, purpose, category, places } = useSearchCopy('results');
  const { sortBy, locationCoordinate, isVerified } = useApp(
    state => ({
      sortBy: selectSearch(state).sortBy,
      locationCoordinate: selectSearch(state).locationCoordinate,
      isVerified: verifiedIn(state, 'results'),
    }),
    shallowEqual,
  );
  return (pageNumber = 0, paginateNearby = false) =>
    fetchPropertyListData({
      pageNumber,
      paginateNearby,
      locationCoordinate,
      propertyCategory: category,
      filters: {
        includeProperties: true,
        propertyFor: purpose,
        filterSelectionData: selection,
        newSrpPage: true,
        selectedLocationList: places,
        sortBy,
        isVerified,
        project,
      },
    });
}

const withoutPage = ({ page: _, ...search }: ListBody = {}) => JSON.stringify(search);
const isSameSearch = (one?: ListBody, other?: ListBody) => withoutPage(one) === withoutPage(other);

/**
 * The results list: it asks for the first page whenever the search changes, and `more` for the next one. Where few
 * or no listings match, further pages come from nearby.
 */
export function useResults(project = false) {
  const store = useStore<AppState>();
  const dispatch = useAppDispatch();
  const pageAt = useResultsPage(project);
  const list = useApp(
    ({ propertyListReducer: results }) => ({
      rows: results.propertyListData,
      count: results.propertyCount ?? 0,
      nearbyRows: results.propertyListDataNearby,
      nearbyCount: results.propertyCountNearby ?? 0,
      busy: results.isFetching,
      ok: Boolean(results.propertyListSuccess),
      failed: Boolean(results.propertyListFail),
      busyMore: results.isPaginating,
      failedMore: results.isPaginationError,
      ended: results.isPageFinished,
      answers: results.filterSelection,
    }),
    shallowEqual,
  );
  const isThin = list.ok && list.count < consts.LRP_MIN_COUNT;
  const { filterSelection } = pageAt().payload.data;
  const pages = usePages({
    held: (isThin ? list.nearbyRows : list.rows).length,
    size: isThin ? NEARBY_PAGE_SIZE : PAGE_SIZE,
    busy: list.busy || list.busyMore,
    ended: list.ended,
    query: filterSelection,
    isAnswered: (list.ok || list.busy) && isSameSearch(list.answers, filterSelection),
    next: () => store.getState().propertyListReducer[isThin ? 'nextNearbyPage' : 'nextPage'],
    load: page => dispatch(pageAt(page, isThin && page > 0)),
  });
  // After a failed top-up the next page is the first one nearby, not the start of the search.
  const more = () => {
    if (!isThin || list.nearbyRows.length) pages.more();
    else if (!list.busy && !list.ended) dispatch(pageAt(0, true));
  };
  return { ...list, ...pages, more, isThin };
}

/** The same for their page: whoever has changed listings of their own finds the results asked for again, once. */
export function useCurrentResults(project?: boolean) {
  const store = useStore<AppState>();
  const results = useResults(project);
  // An answer may come after the person has.
  const isLate = useApp(state => state.propertyListReducer.isOutdated);
  useOnFocus(() => {
    const { isOutdated, isFetching } = store.getState().propertyListReducer;
    if (isOutdated && !isFetching) results.restart();
  }, String(isLate));
  return results;
}
