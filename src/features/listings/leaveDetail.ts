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

/** One step back. A plot that a link opened, like a page with nothing below it, leads to the results instead. */
function backPressHandle(navigation: Navigation, isFromPlotDeeplink = false) {
  const isLinkedPlot =
    isFromPlotDeeplink && navigation.getState()?.routes.at(-1)?.name === routes.PLOT_DETAIL_PAGE;
  if (isLinkedPlot || !navigation.canGoBack()) resetNavigation(navigation);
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
