import { useStore } from 'react-redux';
import { selectAppConfig } from '#/features/session/selectors';
import { setPropertySearchCriteria } from '#/features/session/state/appConfig';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { AppState } from '#/state/actions';

type Left = {
  /** What the search found; nothing until it was answered. */
  propertyCount?: number;
  propertyStatus?: string;
  propertyType?: string;
  isOnMap?: boolean;
  previousScreen?: string;
  /** The requirement whose matches were shown. */
  matchmakerReqId?: string;
  screenParam?: { toSRPFromDeeplink?: unknown; fromDeals?: unknown };
  /** What its events tell besides. */
  param?: EventParams;
};

/** The way back from a list of results; it answers true, so that the phone's own way back goes no further. */
export function useLeaveSearch() {
  const { dispatch, getState } = useStore<AppState>();
  const navigation = useAppNavigation();
  return ({ propertyCount, matchmakerReqId, screenParam = {}, param, ...left }: Left) => {
    const told = {
      ...param,
      screen_name: left.isOnMap ? consts.SRP_MAP_PAGE : consts.SRP_LIST_PAGE,
      service: left.propertyStatus,
      property_type: left.propertyType,
      property_category: consts.DOMESTIC,
      [params.PREVIOUS_SCREEN]: left.previousScreen,
    };
    trackEventName(events.SRP_HOME_BACK_EVENT, told);
    if (propertyCount !== undefined && propertyCount < consts.LRP_MIN_COUNT)
      trackEventName(propertyCount ? events.LRP_EXIT : events.NRP_EXIT, told);
    const isFirstRun = selectAppConfig(getState()).isPropertySerachCriteria;
    // These were not reached from the page below.
    const isFromElsewhere = matchmakerReqId || screenParam.toSRPFromDeeplink || screenParam.fromDeals;
    if (isFirstRun && !isFromElsewhere) {
      dispatch(onBoardingScreenRender(false));
      dispatch(setPropertySearchCriteria(false));
    }
    if (isFirstRun || isFromElsewhere) navigation.navigate(routes.HOME_PAGE_ROUTE, { isBack: true });
    else navigation.goBack();
    return true;
  };
}
