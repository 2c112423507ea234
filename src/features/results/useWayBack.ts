import { useStore } from 'react-redux';
import { useBackKey } from '#/components/pages/back';
import type { Id } from '#/domain/listing/listingRecord';
import { getLocationInfoValue } from '#/domain/places/places';
import { getPremiumFilterData } from '#/domain/search/filters';
import { useLeaveSearch } from '#/features/places/useLeaveSearch';
import { selectProjects } from '#/features/search/selectors';
import { readCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { useAppNavigation } from '#/services/navigation';
import type { AppState } from '#/state/actions';
import { selectFound } from './selectors';

/**
 * The phone's back key and the browser's Back on the results. From the map they lead to the list that has opened it, by
 * `closeMap`. From results that another page has led to they lead home, because that page has closed. On others they do
 * what they always do.
 */
export function useWayBack(
  {
    matchmakerSuccess,
    fromHome,
    fromDeals,
    toSRPFromDeeplink,
  }: {
    matchmakerSuccess?: Id;
    fromHome?: boolean;
    fromDeals?: boolean;
    /** A link has closed the pages that it found open, or lies over what somebody is filling in. */
    toSRPFromDeeplink?: boolean;
  },
  closeMap?: () => void,
) {
  const { getState } = useStore<AppState>();
  const navigation = useAppNavigation();
  const leave = useLeaveSearch();
  const back = () => {
    const { purpose, places, selection } = readCopy(getState(), 'results');
    // Only this once: whoever comes to the results again has another way back.
    navigation.setParams({
      matchmakerSuccess: undefined,
      fromHome: undefined,
      fromDeals: undefined,
      toSRPFromDeeplink: undefined,
    });
    const isOverOthers = navigation.getParent()?.getState().index;
    leave({
      propertyCount: selectFound(getState()),
      propertyStatus: purpose,
      propertyType: getPremiumFilterData(selection ?? [], consts.PROPPERTY_TYPE),
      previousScreen: matchmakerSuccess
        ? consts.SYR_FORM_SUCCESS
        : fromDeals
          ? consts.DEALS_LIST_PAGE
          : fromHome
            ? consts.HOME_SCREEN_PAGE
            : consts.DIRECT,
      isOnMap: selectProjects(getState()).isSRPMapView,
      matchmakerReqId: matchmakerSuccess === undefined ? undefined : String(matchmakerSuccess),
      screenParam: {
        fromDeals: fromDeals || fromHome,
        toSRPFromDeeplink: toSRPFromDeeplink && !isOverOthers,
      },
      param: getLocationInfoValue(places),
    });
  };
  const isLedHere = matchmakerSuccess || fromHome || fromDeals || toSRPFromDeeplink;
  useBackKey(closeMap ?? (isLedHere ? back : undefined));
}
