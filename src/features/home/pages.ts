import type { Places } from '#/domain/places/places';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { HomeScreenRevamp } from './screens/HomeScreenRevamp';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.HOME_PAGE_ROUTE]:
      | {
          /** `PP_LOCATIONPAGE_SCREEN` when a place was chosen for the home page itself, which `places` then names. */
          parentScreen?: string;
          places?: Places;
          /** The page opens the search at once. */
          openLocationPoup?: boolean;
          /** The page was open before, and shows where it was left. */
          isBack?: boolean;
          /** Who led here, for events. */
          previous_screen?: string;
        }
      | undefined;
  }
}

export const homePages = screenTable({ [routes.HOME_PAGE_ROUTE]: () => HomeScreenRevamp });
