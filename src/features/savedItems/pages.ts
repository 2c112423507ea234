import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { FavoritePage, SavedItemsPage } from './screens/SavedItemsPage';
import { UserActivityPage } from './screens/UserActivityPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    SAVED_ITEMS_PAGE_ROUTE:
      | {
          /** Opens on the master plans. */
          auctionsTab?: boolean;
          params?: {
            /** The page that opened this one, as the cards report it. */
            previousScreen?: string;
            /** 1 opens on the master plans. */
            tabIndex?: number;
          };
        }
      | undefined;
    USER_ACTIVITY_PAGE_ROUTE:
      | {
          /** Opens on the master plans. */
          auctionTabSelected?: boolean;
        }
      | undefined;
    /** The saved items again, opened from the home page's rail. */
    [routes.FAVORITE_PAGE_ROUTE]:
      | { params?: { sourcePage?: string; propertyTypeSelected?: string } }
      | undefined;
  }
}

export const savedItemsPages = screenTable({
  [routes.SAVED_ITEMS_PAGE_ROUTE]: () => SavedItemsPage,
  [routes.FAVORITE_PAGE_ROUTE]: () => FavoritePage,
  [routes.USER_ACTIVITY_PAGE_ROUTE]: () => UserActivityPage,
});
