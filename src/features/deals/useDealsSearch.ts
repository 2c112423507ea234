import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { DealsCity, DealsSearch } from '#/domain/search/deals';
import { actionSetPreservedSearchData } from '#/features/search/state/handOver';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { selectDeals } from './state/deals';

/**
 * What the deals are chosen by: undefined until it is known, then the same until another city is chosen. The store's
 * copy follows every listing that is opened from the page, and the next pages of the list must not.
 */
export function useDealsSearch() {
  const store = useStore() as AppStore;
  const read = () => {
    const { recentListing, preservedSearchData } = selectDeals(store.getState());
    return recentListing ? undefined : preservedSearchData;
  };
  const [search, setSearch] = useState<DealsSearch | undefined>(read);
  // A listing that can't be read changes nothing.
  const settle = () => setSearch(selectDeals(store.getState()).preservedSearchData);
  const recent = useAnswer('DEALS_RECENT_DATA_REQUEST', { ok: settle, failed: settle });
  const begin = useEffectEvent(() => {
    const { recentListing } = selectDeals(store.getState());
    if (recentListing) recent.send({ data: recentListing });
  });
  useLayoutEffect(() => begin(), []);

  const choose = ({ cityId }: DealsCity) => {
    const propertyFor = search?.propertyFor;
    const next = { ...(propertyFor && { propertyFor }), cityId };
    store.dispatch(actionSetPreservedSearchData(next));
    setSearch(next);
  };
  return { search, choose };
}
