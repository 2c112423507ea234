import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import { showFailure } from '#/components/notices/outcomes';
import type { ListingFilter, MyListing } from '#/domain/myListings/records';
import type { OwnListingNews } from '#/features/results/state/results';
import { selectSearch } from '#/features/search/selectors';
import { same } from '#/services/formats';
import { listingStatus } from '#/services/names/listingStatus';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { selectMyListings } from './selectors';
import {
  fetchMyPostedProperties,
  fetchMyPostedPropertiesCount,
  statusListingDashBoard,
} from './state/actions';

/** The stored sub-user and verified filters. */
export function useListingFilter(): ListingFilter {
  const ids = useApp(state => selectSearch(state).ppSubUserFilterList, shallowEqual);
  const isVerified = useApp(state => selectSearch(state).otherFilterInfo?.verifiedToggleEnable === true);
  return { subUserIds: ids ?? [], isVerified };
}

const NONE: readonly MyListing[] = [];
const { TAB_TYPE_ACTIVE } = listingStatus;
const ACTIVE = { propertyStatusTypeId: TAB_TYPE_ACTIVE, subStatusTypeId: TAB_TYPE_ACTIVE };

/** A listing with what has been heard of it since it came. */
function withNews(row: MyListing, news: readonly OwnListingNews[]) {
  let known = row;
  for (const { id, at, price, subuser, isRefreshed } of news) {
    if (!same(id, row.postPropertyId) || at <= (row.localTimeWhenAPIhit ?? 0)) continue;
    known = {
      ...known,
      general: {
        ...known.general,
        ...(price ? { price: Number(price) } : undefined),
        ...(isRefreshed && ACTIVE),
      },
      ...(subuser !== undefined && { userInfo: { ...known.userInfo, subuser: subuser ?? undefined } }),
      // Until when it is online now comes with the list.
      ...(isRefreshed && {
        isExpiringAlert: false,
        isExpired: false,
        expiredAt: undefined,
        updatedAt: new Date(at).toISOString(),
      }),
    };
  }
  return known;
}

/**
 * The listings of one status and the counts of all. They reload on focus and whenever the status or a filter changes.
 * The store empties its list at once, but the page keeps the rows until as many new ones are there, so that nobody loses
 * their place. How many come with a page is the server's choice.
 */
export function useMyListings(statusTypeId: number, filter: ListingFilter) {
  const dispatch = useAppDispatch();
  const held = useApp(selectMyListings);
  const query = JSON.stringify([statusTypeId, filter]);
  /** What was shown when the last reload began, and how many rows it is to bring. */
  const [before, setBefore] = useState<{ query: string; rows: typeof NONE; count: number }>();
  const isAsked = before?.query === query;
  const came = held.ppItem ?? NONE;
  const isLoading = held.isFetching || held.isPaginating;
  const failed = isAsked && (held.myPropertyDataFail || held.isPaginationError);
  const isReloading =
    isAsked &&
    (held.isFetching || held.myPropertyDataFail || (came.length < before.count && !held.isPageFinished));
  const rows = (!isAsked ? NONE : isReloading ? before.rows : came).map(row => withNews(row, held.news));

  /** The page that was requested last, and how many rows had come before it. */
  const asked = useRef({ page: 0, after: 0 });
  const ask = (page: number) => {
    asked.current = { page, after: page && came.length };
    dispatch(fetchMyPostedProperties({ param: { page, statusTypeId, ...filter } }));
  };
  const loadAll = (count: number) => {
    setBefore({ query, rows, count });
    ask(0);
    dispatch(fetchMyPostedPropertiesCount({ param: filter }));
    dispatch(statusListingDashBoard());
  };
  // After the end of a session there is no first page to go on from.
  const isShort = isReloading && !isLoading && !failed && came.length > 0;
  const goOn = useEffectEvent(() => {
    const { page, after } = asked.current;
    if (came.length > after) return ask(page + 1);
    // Whoever answers every page with the same rows has no more.
    setBefore(last => last && { ...last, count: 0 });
  });
  useEffect(() => {
    if (isShort) goOn();
  }, [isShort]);
  const report = useEffectEvent(() => showFailure(held.myPropertyDataErrorData));
  useEffect(() => {
    if (failed) report();
  }, [failed]);

  const busy = !isAsked || isLoading || isShort;
  const ended = held.isPageFinished && !failed;
  // After a failed reload the store no longer holds what the page shows: it is asked for again, and the next page with it.
  const hasLost = isReloading && failed;
  const { more, restart: reload } = usePages({
    held: rows.length,
    size: 1,
    busy,
    ended,
    query,
    // The focus asks.
    isAnswered: true,
    load: page => (page ? ask(page) : loadAll(rows.length)),
    next: () => asked.current.page + (failed ? 0 : 1),
  });
  useOnFocus(reload, query);
  const pages: Pages<MyListing> = {
    rows,
    busy,
    failed,
    ended,
    restart: reload,
    more: hasLost ? () => loadAll(rows.length + 1) : more,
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
