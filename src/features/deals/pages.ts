import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { DealsScreen } from './screens/DealsScreen';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.DEALS_PAGE_ROUTE]: undefined;
  }
}

export const dealsPages = screenTable({ [routes.DEALS_PAGE_ROUTE]: () => DealsScreen });
