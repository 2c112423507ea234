import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { openAddress } from '#/platform/phone';
import { isPage } from '#/platform/phoneTypes';
import { type ParamList, type ParamsOf, type RouteName, routes } from './names/routes';

/** The navigation of the page, with each screen's own parameters checked. */
export type Navigation = Omit<NavigationProp<ParamList>, 'navigate'> & {
  /** Returns to the screen when it is open, else opens it. */
  navigate: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
  /** Opens a second copy: for another record on the same screen. */
  push: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
  replace: <R extends RouteName>(route: R, params?: ParamsOf<R>) => void;
};

export const useAppNavigation = useNavigation as unknown as () => Navigation;

/** Opens a web page that managed content names, in the app or in the phone's browser; other links open nothing. */
export function useWebLink() {
  const navigation = useAppNavigation();
  return (url = '', isOutside = false) => {
    if (!isPage(url)) return;
    if (isOutside) openAddress(url);
    else navigation.navigate(routes.WEBVIEW_PAGE, { url });
  };
}
