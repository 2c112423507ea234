import {
  CommonActions,
  NavigationContainerRefContext,
  type NavigationProp,
  NavigationRouteContext,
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
import { placeOf, reachOf } from './stack';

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
  /** Returns to the screen when it is open with the same record, else opens it. */
  navigate: Open;
  /** Opens it in any case: Back leads to where the person comes from, also when the same record is open below. */
  push: Open;
  replace: Open;
};

/** As the page with this key sees it: without the pages that a link has laid over it since. */
function seenFrom(navigation: Navigation, key: string): Navigation {
  const seen = {
    ...navigation,
    getState() {
      const state = navigation.getState();
      const end = reachOf(state.routes, placeOf(state.routes, key));
      return end === state.routes.length
        ? state
        : { ...state, index: end - 1, routes: state.routes.slice(0, end) };
    },
    getParent() {
      const parent = navigation.getParent<Navigation | undefined>();
      return parent && seenFrom(parent, key);
    },
    dispatch: action => navigation.dispatch(typeof action === 'function' ? action(seen.getState()) : action),
    isFocused() {
      const { routes, index } = seen.getState();
      return placeOf(routes, key) === index && seen.getParent()?.isFocused() !== false;
    },
  } as Navigation;
  return seen;
}

const own = new WeakMap<object, Navigation>();

/**
 * A screen's navigation. What it tells and does concerns the screen's own part of the stack: `isFocused()` is false once
 * the person has gone on from it, but not because a link's page lies over it.
 */
export function useAppNavigation(): Navigation {
  const navigation = useNavigation() as unknown as Navigation;
  const key = useContext(NavigationRouteContext)?.key;
  if (key === undefined) return navigation;
  const seen = own.get(navigation) ?? seenFrom(navigation, key);
  own.set(navigation, seen);
  return seen;
}

/**
 * The navigation of all screens, for what lies beside them, as links do. `getState` is not offered: there it knows
 * nothing before somebody has gone anywhere.
 */
export type RootNavigation = Pick<Navigation, 'navigate' | 'dispatch'> & {
  getRootState: () => NavigationState | undefined;
};

export const useRootNavigation = () => useContext(NavigationContainerRefContext) as unknown as RootNavigation;

/** Leaves all pages for a tab, also what somebody is filling in. */
export function leaveAll(navigation: RootNavigation, screen: TabRoute) {
  const root = navigation.getRootState();
  if (!root) return;
  const pages = root.routes.slice(0, 1).map(tabs => ({ ...tabs, params: { screen } }));
  navigation.dispatch(CommonActions.reset({ ...root, index: 0, routes: pages }));
}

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
