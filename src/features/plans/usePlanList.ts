import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { planQuery } from '#/domain/search/plans';
import { selectPlanSearch } from '#/features/search/selectors';
import { isMasterplanFilterChanged } from '#/features/search/state/plans';
import { consts } from '#/services/names/consts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchMuhakatatList, queryKey, selectPlanList } from './state/list';

/**
 * The plans that match the stored criteria. The home page uses the same slice, so the list is loaded again whenever the
 * slice holds another request.
 */
export function usePlanList(): Pages<ListingRecord> & { count?: number } {
  const store = useStore<AppState>();
  const dispatch = useAppDispatch();
  const criteria = useApp(selectPlanSearch);
  const list = useApp(selectPlanList);
  const query = queryKey(planQuery(criteria));
  const isOwn = list.listQuery === query;
  const isChanged = criteria.masterplanFilterChanged;

  const rows = isOwn ? list.muhakatatListData : [];
  const count = isOwn ? list.muhakatatsCount : undefined;
  const busy = !isOwn || Boolean(list.isListFetching) || list.isPaginating;
  const failed = isOwn && list.muhakatatListFail;
  const ended = rows.length > 0 && (list.isPageFinished || rows.length === count);
  const { more, restart } = usePages({
    held: rows.length,
    size: consts.LRP_MIN_COUNT,
    busy,
    ended,
    query,
    // The focus asks.
    isAnswered: true,
    load: page => dispatch(fetchMuhakatatList({ params: planQuery(criteria, page) })),
  });

  const hasLoaded = useRef(false);
  useOnFocus(() => {
    // Whoever comes back after a failure finds the list asked for again; the connection may come back with them.
    const { muhakatatListFail, muhakatatListData } = selectPlanList(store.getState());
    const hasNone = muhakatatListFail && !muhakatatListData.length;
    if (!hasLoaded.current || hasNone || !isOwn || isChanged) restart();
    hasLoaded.current = true;
    if (isChanged) dispatch(isMasterplanFilterChanged(false));
  }, [query, isOwn, isChanged].join());

  return { rows, count, busy, failed, ended, more, restart };
}
