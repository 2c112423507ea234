import { useEffect, useEffectEvent, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import { showFailure } from '#/components/notices/outcomes';
import type { ListingFilter, MyListing } from '#/domain/myListings/records';
import { selectSearch } from '#/features/search/selectors';
import { same } from '#/services/formats';
import { useApp, useAppDispatch } from '#/state/actions';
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

/** The listings of one status and the counts of all. They reload on focus and whenever the status or a filter changes. */
export function useMyListings(statusTypeId: number, filter: ListingFilter) {
  const dispatch = useAppDispatch();
  const held = useApp(selectMyListings);
  const [hasAsked, setHasAsked] = useState(false);

  const load = (page: number) =>
    dispatch(fetchMyPostedProperties({ param: { page, pageSize: PAGE_SIZE, statusTypeId, ...filter } }));
  const reload = () => {
    load(0);
    dispatch(fetchMyPostedPropertiesCount({ param: filter }));
    dispatch(statusListingDashBoard());
    setHasAsked(true);
  };
  useOnFocus(reload, JSON.stringify([statusTypeId, filter]));

  const failed = hasAsked && (held.myPropertyDataFail || held.isPaginationError);
  const report = useEffectEvent(() => showFailure(held.myPropertyDataErrorData));
  useEffect(() => {
    if (failed) report();
  }, [failed]);

  const busy = !hasAsked || held.isFetching || held.isPaginating;
  const pages: Pages<MyListing> = {
    rows: (hasAsked && held.ppItem) || [],
    busy,
    failed,
    ended: held.isPageFinished,
    restart: reload,
    more() {
      if (!busy && !held.isPageFinished) load(failed ? held.page : held.page + 1);
    },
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
