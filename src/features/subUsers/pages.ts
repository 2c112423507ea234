import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { SubUserActivityPage } from './screens/SubUserActivityPage';
import { SubUserDetailPage } from './screens/SubUserDetailPage';
import type { SubUser } from './state/list';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.SUB_USER_ACTIVITY_PAGE_ROUTE]: Record<string, unknown> | undefined;
    [routes.SUB_USER_DETAIL_PAGE_ROUTE]: { userDetail: SubUser };
  }
}

export const subUsersPages = screenTable({
  [routes.SUB_USER_ACTIVITY_PAGE_ROUTE]: () => SubUserActivityPage,
  [routes.SUB_USER_DETAIL_PAGE_ROUTE]: () => SubUserDetailPage,
});
