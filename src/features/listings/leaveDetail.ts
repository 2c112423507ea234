import { useDispatch } from 'react-redux';
import { actionZoomGalleryLastOrientAdd, screenOrientation } from '#/features/session/state/user';
import { lockPortrait } from '#/platform/phone';
import { routes } from '#/services/names/routes';
import { type Navigation, useAppNavigation } from '#/services/navigation';

/** Replaces the whole stack by the search results. */
function resetNavigation(navigation?: Navigation) {
  navigation?.reset({ index: 0, routes: [{ name: routes.BOTTOMBAR_HOME_PAGE_ROUTE }] });
  navigation?.navigate(routes.SRP_PAGE_ROUTE);
}

/**
 * One step back. A plot that a link opened leads to the results instead, like a page with nothing below it; but not away
 * from the pages that the link has covered.
 */
function backPressHandle(navigation: Navigation, isFromPlotDeeplink = false) {
  const [, ...open] = navigation.getState()?.routes ?? [];
  const isLinkedPlot = isFromPlotDeeplink && open.pop()?.name === routes.PLOT_DETAIL_PAGE;
  const coversNothing = open.every(({ name }) => name === routes.MUHAKATAT_DETAIL_PAGE);
  if ((isLinkedPlot && coversNothing) || !navigation.canGoBack()) resetNavigation(navigation);
  else navigation.goBack();
  return true;
}

/** The back step of detail pages and of the screens that they open: the app is left in portrait. */
export function useLeaveDetail(isFromPlotDeeplink?: boolean) {
  const navigation = useAppNavigation();
  const dispatch = useDispatch();
  return () => {
    backPressHandle(navigation, isFromPlotDeeplink);
    dispatch(actionZoomGalleryLastOrientAdd({ orient: screenOrientation() }));
    lockPortrait();
  };
}
