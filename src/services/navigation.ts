import {
  NavigationContainerRefContext,
  type NavigationProp,
  type NavigationState,
  useNavigation,
} from '@react-navigation/native';
import { useContext } from 'react';
import { openAddress } from '#/platform/phone';
import { isPage } from '#/platform/phoneTypes';
import {
  type Destination,
  type NestedParams,
  type ParamList,
  type ParamsOf,
  type RouteName,
  routes,
  type TabRoute,
} from './names/routes';

/** When the route is one of several, its parameters must suit each of them. */
type SharedParams<R extends RouteName> = { [K in R]: (params: ParamsOf<K>) => void }[R] extends (
  params: infer Params,
) => void
  ? Params
  : never;

/** The arguments after the route: its parameters, required unless its row includes `undefined`. */
export type ParamsArgument<R extends RouteName> =
  undefined extends SharedParams<R> ? [params?: SharedParams<R>] : [params: SharedParams<R>];

type Open = <R extends RouteName>(route: R, ...params: ParamsArgument<NoInfer<R>>) => void;

/** A screen's navigation, with the parameters of each route checked. */
export type Navigation = Omit<NavigationProp<ParamList>, 'navigate'> & {
  /** Returns to the screen when it is open, else opens it. */
  navigate: Open;
  /** Opens a second copy: for another record on the same screen. */
  push: Open;
  replace: Open;
};

export const useAppNavigation = useNavigation as unknown as () => Navigation;

/**
 * The navigation of all screens, for what lies beside them, as links do. `getState` is not offered: there it knows
 * nothing before somebody has gone anywhere.
 */
export type RootNavigation = Pick<Navigation, 'navigate' | 'dispatch'> & {
  getRootState: () => NavigationState | undefined;
};

export const useRootNavigation = () => useContext(NavigationContainerRefContext) as unknown as RootNavigation;

/** Opens a destination that was worked out beforehand: `goTo(navigation.push, door)`. */
export function goTo(open: Open, { route, params }: Destination) {
  // `Destination` has paired the two already; the compiler loses that once they are taken apart.
  (open as (route: RouteName, params: Destination['params']) => void)(route, params);
}

/** For a route that only leads on to a tab: its page leaves the stack. */
export function replaceByTab<R extends TabRoute>(navigation: Navigation, screen: R, params?: ParamsOf<R>) {
  const hasTabs = navigation.getState().routes.some(({ name }) => name === routes.BOTTOMBAR_HOME_PAGE_ROUTE);
  const open = hasTabs ? navigation.navigate : navigation.replace;
  open(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen, params } as NestedParams<TabRoute>);
}

/** Opens a link of managed content: a web page in the app, or whatever it names by the phone, as a call or a chat. */
export function useWebLink() {
  const navigation = useAppNavigation();
  return (url = '', isOutside = false) => {
    if (isOutside) openAddress(url);
    else if (isPage(url)) navigation.navigate(routes.WEBVIEW_PAGE, { url });
  };
}
