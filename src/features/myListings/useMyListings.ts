import { useEffect, useEffectEvent, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import { showFailure } from '#/components/notices/outcomes';
import type { ListingFilter, MyListing } from '#/domain/myListings/records';
import { selectSearch } from '#/features/search/selectors';
import { same } from '#/services/formats';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { selectMyListings } from './selectors';
import {
  fetchMyPostedProperties,
  fetchMyPostedPropertiesCount,
  statusListingDashBoard,
} from './state/actions';

const PAGE_SIZE = 10;

/** The stored sub-user and verified filters. */
export function useListingFilter(): ListingFilter {
  const ids = useApp(state => selectSearch(state).ppSubUserFilterList, shallowEqual);
  const isVerified = useApp(state => selectSearch(state).otherFilterInfo?.verifiedToggleEnable === true);
  return { subUserIds: ids ?? [], isVerified };
}

const NONE: readonly MyListing[] = [];

/**
 * The listings of one status and the counts of all. They reload on focus and whenever the status or a filter changes.
 * The store empties its list at once, but the page keeps the rows until the new ones are there, and asks for as many,
 * so that nobody loses their place.
 */
export function useMyListings(statusTypeId: number, filter: ListingFilter) {
  const dispatch = useAppDispatch();
  const held = useApp(selectMyListings);
  const query = JSON.stringify([statusTypeId, filter]);
  /** What was shown when the last reload began. */
  const [before, setBefore] = useState<{ query: string; rows: typeof NONE }>();
  const isAsked = before?.query === query;
  const hasNewRows = !held.isFetching && !held.myPropertyDataFail;
  const rows = !isAsked ? NONE : hasNewRows ? (held.ppItem ?? NONE) : before.rows;

  const ask = (page: number, pageSize: number) =>
    dispatch(fetchMyPostedProperties({ param: { page, pageSize, statusTypeId, ...filter } }));
  const pagesHeld = Math.ceil(rows.length / PAGE_SIZE);
  const loadAll = (count: number) => {
    setBefore({ query, rows });
    ask(0, Math.max(1, count) * PAGE_SIZE);
    dispatch(fetchMyPostedPropertiesCount({ param: filter }));
    dispatch(statusListingDashBoard());
  };
  const failed = isAsked && (held.myPropertyDataFail || held.isPaginationError);
  const report = useEffectEvent(() => showFailure(held.myPropertyDataErrorData));
  useEffect(() => {
    if (failed) report();
  }, [failed]);

  const busy = !isAsked || held.isFetching || held.isPaginating;
  const ended = held.isPageFinished && !failed;
  // After a failed reload the store no longer holds what the page shows: it is asked for again, and the next page with it.
  const hasLost = held.myPropertyDataFail;
  const { more, restart: reload } = usePages({
    held: hasLost ? 0 : rows.length,
    size: PAGE_SIZE,
    busy,
    ended,
    query,
    // The focus asks.
    isAnswered: true,
    load: page => (page ? ask(page, PAGE_SIZE) : loadAll(pagesHeld)),
  });
  useOnFocus(reload, query);
  const pages: Pages<MyListing> = {
    rows,
    busy,
    failed,
    ended,
    restart: reload,
    more: hasLost ? () => loadAll(pagesHeld + 1) : more,
  };
  const tabs = held.propertyListCountSuccessData?.data ?? [];
  return {
    pages,
    reload,
    tabs,
    haveCountsFailed: held.propertyListCountFail,
    ppTotalCount: Number(tabs.find(tab => same(tab.statusTypeId ?? 0, statusTypeId))?.count) || 0,
  };
}
