import { screenTable } from '#/services/screens';

declare module '#/services/names/routes' {
  interface RouteParams {
    DEALS_PAGE_ROUTE: undefined;
  }
}

export const dealsPages = screenTable({});
