import { useIsFocused } from '@react-navigation/native';
import { listingParams } from '#/domain/content/doors';
import type { Id } from '#/domain/listing/listingRecord';
import { useTrackDetail } from '#/features/listings/openListing';
import { viewOf } from '#/features/listings/place';
import { preloadPropertyImagesForDetailPage } from '#/features/listings/preload';
import { setUpdateCurrentPosition } from '#/features/listings/state/position';
import { selectResults } from '#/features/results/selectors';
import { fetchNextPreviousProperty, PAGE_SIZE } from '#/features/results/state/results';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** Steps to the listings before and after this one in the results; a step is undefined where there is none. */
export function useNeighbours(propertyId: Id) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const trackDetail = useTrackDetail();
  const position = useApp(state => selectResults(state).currentPosition);
  const [previous, next] = useApp(state => selectResults(state).nextPrevPropertyListData);
  const page = Math.floor(position / PAGE_SIZE);
  // A page that is being replaced would pair its own id with the neighbour's position.
  const isFocused = useIsFocused();
  useAsk(
    isFocused && position >= 0 && fetchNextPreviousProperty({ selectedIndex: position, propertyId, page }),
  );

  const move = (record: typeof next, step: 1 | -1) => {
    if (!record) return undefined;
    return () => {
      dispatch(setUpdateCurrentPosition({ currentPosition: position + step }));
      const view = viewOf(record);
      if (view.kind !== 'property' && view.kind !== 'project') return;
      trackDetail(step > 0 ? events.N_PDP_CARD_CLICK_EVENT : events.P_PDP_CARD_CLICK_EVENT, {
        New_property_id: view.id,
      });
      const media = preloadPropertyImagesForDetailPage(view);
      const params = listingParams({ view, from: consts.SRP_PAGE, media, isEnableNextPrev: true });
      // In place of this page, so that one step back leads to the results from any neighbour.
      navigation.replace(
        view.kind === 'project' ? routes.COMPOUND_DETAIL_PAGE_ROUTE : routes.PROPERTY_DETAIL_PAGE_ROUTE,
        { params: { ...params, isPdp: step > 0 || undefined } },
      );
    };
  };
  return { backMove: move(previous, -1), nextMove: move(next, 1) };
}
