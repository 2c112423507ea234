// Never runs: `npm run types` fails when one of these mistakes starts to compile.
import type { Door } from '#/domain/content/doors';
import { type RouteName, routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';
import { type ScreenProps, screenTable } from '#/services/screens';
import type { AppState } from '#/state/actions';
import type { BuiltRoute, BuiltSlice } from '../features';

const Web = (_: ScreenProps<'WEBVIEW_PAGE'>) => null;
const Misspelt = (_: { route?: { params?: { url?: string; titel?: string } } }) => null;

/** The stacks and tabs themselves, and mere marks of a return. */
type NoPage = (typeof routes)[
  | 'BOTTOMBAR_HOME_PAGE_ROUTE'
  | 'SIGNIN_SIGNUP_ROUTE'
  | 'POST_PROPERTY_PAGE_ROUTE'
  | 'BOTTOM_PLUS_ICON'
  | 'AUCTION_DETAILS_FOLLOW_STATUS'
  | 'RESERVATION_MASTERPLAN_SHEET'
  | 'FOLLOWED_AUCTIONS_PAGE_ROUTE'];
/** Names the routes that lack a screen. */
export const built: { [R in Exclude<RouteName, BuiltRoute | NoPage>]: 'has no screen' } = {};
/** The state kit's own slice, and those of its tests. */
type OfKit = 'answers' | 'kit' | 'openHome';
/** Names the slices that no feature brings. */
export const joined: {
  [S in Exclude<keyof AppState, BuiltSlice | OfKit>]: 'is in no feature.ts that app/features.ts joins';
} = {};

export function mistakes({ navigate, push, replace }: Navigation) {
  // @ts-expect-error the parameters are required
  navigate(routes.WEBVIEW_PAGE);
  // @ts-expect-error `url` is required
  push(routes.WEBVIEW_PAGE_ROUTE, { isBack: false });
  // @ts-expect-error a misspelt optional parameter
  replace(routes.WEBVIEW_PAGE_ROUTE, { url: '', isBak: false });
  // @ts-expect-error a misspelt parameter of a nested screen
  navigate(routes.SIGNIN_SIGNUP_ROUTE, { screen: routes.LOGIN_PAGE_ROUTE, params: { loginTyp: '' } });
  // @ts-expect-error not a tab
  navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.WEBVIEW_PAGE });

  // @ts-expect-error the screen of another route
  screenTable({ [routes.WEBVIEW_PAGE_ROUTE]: () => Web });
  // @ts-expect-error the screen reads a parameter that its row lacks
  screenTable({ [routes.WEBVIEW_PAGE]: () => Misspelt });
  // @ts-expect-error the route has no row
  screenTable({ [routes.BOTTOM_PLUS_ICON]: () => () => null });

  // @ts-expect-error a door with another route's parameters
  const door: Door = { route: routes.WEBVIEW_PAGE, params: { param: 1 } };
  return door;
}
