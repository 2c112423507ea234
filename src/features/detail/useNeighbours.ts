import { useState } from 'react';
import { useStore } from 'react-redux';
import { listingParams } from '#/domain/content/doors';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { useTrackDetail } from '#/features/listings/openListing';
import { viewOf } from '#/features/listings/place';
import { preloadPropertyImagesForDetailPage } from '#/features/listings/preload';
import { selectResults } from '#/features/results/selectors';
import { fetchNextPreviousProperty, PAGE_SIZE } from '#/features/results/state/results';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';

/**
 * Steps to the listings before and after this one in the results; a step is undefined where there is none. Without a
 * `position` the listing is looked for among the loaded ones.
 */
export function useNeighbours(propertyId: Id, position?: number) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const trackDetail = useTrackDetail();
  const [selectedIndex] = useState(
    () =>
      position ??
      selectResults(store.getState()).propertyListData.findIndex(({ id }) => same(id, propertyId)),
  );
  const [neighbours, setNeighbours] = useState<readonly (ListingRecord | null)[]>();
  const { send } = useAnswer(fetchNextPreviousProperty.type, {
    ok: ({ data }) => setNeighbours(data?.properties ?? []),
  });
  useOnFocus(() => {
    if (neighbours || selectedIndex < 0) return;
    send({ data: { selectedIndex, propertyId, page: Math.floor(selectedIndex / PAGE_SIZE) } });
  });

  const move = (record: ListingRecord | null | undefined, step: 1 | -1) => {
    if (!record) return undefined;
    return () => {
      const view = viewOf(record);
      if (view.kind !== 'property' && view.kind !== 'project') return;
      trackDetail(step > 0 ? events.N_PDP_CARD_CLICK_EVENT : events.P_PDP_CARD_CLICK_EVENT, {
        New_property_id: view.id,
      });
      const media = preloadPropertyImagesForDetailPage(view);
      const position = selectedIndex + step;
      const params = listingParams({ view, from: consts.SRP_PAGE, media, isEnableNextPrev: true, position });
      // In place of this page, so that one step back leads to the results from any neighbour.
      navigation.replace(
        view.kind === 'project' ? routes.COMPOUND_DETAIL_PAGE_ROUTE : routes.PROPERTY_DETAIL_PAGE_ROUTE,
        { params: { ...params, isPdp: step > 0 || undefined } },
      );
    };
  };
  const [previous, next] = neighbours ?? [];
  return { backMove: move(previous, -1), nextMove: move(next, 1) };
}
