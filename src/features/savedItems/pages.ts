import { screenTable } from '#/services/screens';

declare module '#/services/names/routes' {
  interface RouteParams {
    SAVED_ITEMS_PAGE_ROUTE:
      | {
          /** Opens on the plans. */
          auctionsTab?: boolean;
          params?: {
            /** The page that opened this one, as the cards report it. */
            previousScreen?: string;
            tabIndex?: number;
          };
        }
      | undefined;
    USER_ACTIVITY_PAGE_ROUTE:
      | {
          /** Opens on the plans. */
          auctionTabSelected?: boolean;
        }
      | undefined;
    /** The saved items again, opened from the rail of saved homes. */
    FAVORITE_PAGE_ROUTE: { params?: { sourcePage?: string; propertyTypeSelected?: string } } | undefined;
  }
}

export const savedItemsPages = screenTable({});
