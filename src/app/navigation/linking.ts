import {
  getPathFromState,
  getStateFromPath,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { device } from '#/platform/device';
import { followPages } from '#/platform/history';
import { type ParamList, type RouteName, routes } from '#/services/names/routes';
import { KIT } from '../kit/route';
import { NESTED, POSTING, SIGN_IN } from './nested';

const path = (name: RouteName) =>
  name
    .replace(/([a-z])([A-Z])/g, '$1-$2')
    .replaceAll('_', '-')
    .toLowerCase();
const paths = (names: readonly RouteName[]) => Object.fromEntries(names.map(name => [name, path(name)]));

const TABS = {
  [routes.SRP_PAGE_ROUTE]: '',
  [routes.AUCTION_LIST_PAGE_ROUTE]: 'auctions',
  [routes.PROJECT_PAGE_ROUTE]: 'projects',
  [routes.MORE_PAGE_SCREEN]: 'more',
};

const screens = () => ({
  ...paths(Object.values(routes).filter(name => !NESTED.has(name))),
  [routes.BOTTOMBAR_HOME_PAGE_ROUTE]: { path: '', screens: TABS },
  [routes.SIGNIN_SIGNUP_ROUTE]: { path: 'sign-in', screens: paths(SIGN_IN) },
  [routes.POST_PROPERTY_PAGE_ROUTE]: {
    path: path(routes.POST_PROPERTY_PAGE_ROUTE),
    screens: paths(POSTING),
  },
  ...(__DEV__ ? { [KIT]: `kit/:family?` } : undefined),
});

/** The browser's address follows the pages. On phones links are resolved by the back end instead. */
const config =
  device.os === 'web'
    ? { initialRouteName: routes.BOTTOMBAR_HOME_PAGE_ROUTE, screens: screens() }
    : undefined;

/** What the browser's address names; the first page needs no search among all addresses. */
export function startPages() {
  const address = config ? location.pathname + location.search : '/';
  return address === '/' ? undefined : getStateFromPath(address, config);
}

/** How many pages Back can close, one after the other. */
function countPages(state?: NavigationState | PartialState<NavigationState>): number {
  if (!state) return 0;
  const open = state.routes.slice(0, (state.index ?? 0) + 1);
  const within = open.reduce((count, route) => count + countPages(route.state), 0);
  // Tabs remember the way between them.
  return within + (state.history ?? open).length - 1;
}

/** Lets the browser's history and its address follow the pages; call what is returned whenever they have changed. */
export const followNavigation = (navigation: NavigationContainerRef<ParamList>) =>
  followPages({
    count: () => countPages(navigation.getRootState()),
    // Parameters may hold tokens and functions: none of them stands in the address.
    address: () => getPathFromState(navigation.getRootState() ?? { routes: [] }, config).split('?')[0] ?? '/',
    close: () => navigation.goBack(),
  });
