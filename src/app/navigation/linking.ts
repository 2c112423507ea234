import { getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { device } from '#/platform/device';
import { type ParamList, type RouteName, routes } from '#/services/names/routes';
import { KIT } from '../kit/route';
import { NESTED } from './nested';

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
  [routes.SIGNIN_SIGNUP_ROUTE]: {
    path: 'sign-in',
    screens: paths([
      routes.LOGIN_PAGE_ROUTE,
      routes.OTP_VERIFICATION_PAGE_ROUTE,
      routes.EDIT_ACCOUNT_PAGE_ROUTE,
    ]),
  },
  ...(__DEV__ ? { [KIT]: `kit/:family?` } : undefined),
});

/** The browser's address follows the screens. On phones links are resolved by the back end instead. */
export const linking: LinkingOptions<ParamList> | undefined =
  device.os === 'web'
    ? {
        prefixes: [],
        config: {
          initialRouteName: routes.BOTTOMBAR_HOME_PAGE_ROUTE,
          screens: screens(),
        },
        // The start page needs no search among all addresses.
        getStateFromPath: (path, options) => (path === '/' ? undefined : getStateFromPath(path, options)),
        // Parameters may hold tokens and functions: none of them stands in the address.
        getPathFromState: (state, options) => getPathFromState(state, options).split('?')[0] ?? '/',
      }
    : undefined;
