import { screenTable } from '#/services/screens';

declare module '#/services/names/routes' {
  interface RouteParams {
    HOME_PAGE_ROUTE:
      | {
          /** `PP_LOCATIONPAGE_SCREEN` when a place was chosen for the home page itself. */
          parentScreen?: string;
        }
      | undefined;
  }
}

export const homePages = screenTable({});
