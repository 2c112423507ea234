import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MuhakatatPage } from './screens/MuhakatatPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.MUHAKATAT_PAGE_ROUTE]: { fromHome?: boolean } | undefined;
  }
}

export const plansPages = screenTable({ [routes.MUHAKATAT_PAGE_ROUTE]: () => MuhakatatPage });
