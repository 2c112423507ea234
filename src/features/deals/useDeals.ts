import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { DealsSearch } from '#/domain/search/deals';
import { consts } from '#/services/names/consts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { actionMatchedListRequest, selectDeals } from './state/deals';

const pageSize = consts.DEALS_LIST_PAGE_SIZE;

/** The deals that a search finds, page by page. */
export function useDeals(
  search: DealsSearch,
): Pages<ListingRecord> & { rows: readonly ListingRecord[]; ok?: boolean } {
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const list = useApp(state => {
    const deals = selectDeals(state);
    return {
      rows: deals.dealsMatchedData,
      busy: deals.dealsMatchedFetching || deals.isPaginating,
      ok: deals.dealsMatchedSuccess,
      failed: deals.dealsMatchedFail || deals.isPaginationError,
      ended: deals.isPageFinished,
    };
  }, shallowEqual);
  const pages = usePages({
    held: list.rows.length,
    size: pageSize,
    busy: list.busy,
    ended: list.ended,
    query: search,
    next: () => selectDeals(store.getState()).nextPage,
    load: page => dispatch(actionMatchedListRequest({ ...search, page, pageSize })),
  });
  return { ...list, ...pages };
}
