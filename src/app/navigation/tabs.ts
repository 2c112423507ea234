import { emptyAuctionList } from '#/features/auctionLists/state/list';
import { isPreviousScreenHome } from '#/features/banners/state/propertyBanners';
import { updateProjectStatus } from '#/features/search/state/context';
import { showMapView, showSRPMapView } from '#/features/search/state/projects';
import { selectPrefersMap } from '#/features/search/state/view';
import { selectAppConfig, selectSession } from '#/features/session/selectors';
import { setCurrentTabIndexAction } from '#/features/session/state/appConfig';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes, type TabRoute } from '#/services/names/routes';
import type { AppStore } from '#/state/store';

/** Runs when a tab gains focus, by a press or because a screen navigates there, and when the open tab is pressed. */
export function enterTab({ getState, dispatch }: AppStore, name: TabRoute, index: number) {
  dispatch(isPreviousScreenHome(true));
  if (index !== selectAppConfig(getState()).currentTabIndex) {
    const isProjects = name === routes.PROJECT_PAGE_ROUTE;
    dispatch(showMapView(false));
    dispatch(showSRPMapView(selectPrefersMap(getState())));
    dispatch(updateProjectStatus({ projectStatus: isProjects ? consts.PROJECT_STATUS : false }));
    if (isProjects) trackEventName(events.SCREEN_NAVIGATION + consts.PROJECT);
    if (name !== routes.AUCTION_LIST_PAGE_ROUTE) dispatch(emptyAuctionList());
  }
  dispatch(setCurrentTabIndexAction(index));
}

export function trackTabPress({ getState }: AppStore, name: TabRoute) {
  if (name === routes.BOTTOM_PLUS_ICON) trackEventName(events.PLUS_ICON_SCREEN_NAVIGATION);
  if (name === routes.AUCTION_LIST_PAGE_ROUTE)
    trackEventName(events.AUCTION_SCREEN_VIEW_EVENT, {
      login_status: selectSession(getState()).loginObject?.token ? consts.TRUE : consts.FALSE,
      screen_type: consts.ASRP_PAGE,
    });
}

export function trackTabFocus(name: TabRoute) {
  if (name === routes.AUCTION_LIST_PAGE_ROUTE)
    trackEventName(events.SCREEN_NAVIGATION + consts.AUCTION, { screen_name: consts.AUCTION });
}
