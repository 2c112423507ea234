import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MyPropertiesPage } from './screens/MyPropertiesPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE]:
      | {
          /** The time at which a listing was posted: the page shows all statuses, so that it is among them. */
          refreshMyPPListing?: number;
          /** The status that a link or home's warning opens. */
          isModuleActive?: 'active' | 'all';
          /** Set on the way back from a payment. */
          isNavigation?: boolean;
        }
      | undefined;
  }
}

export const myListingsPages = screenTable({
  [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE]: () => MyPropertiesPage,
});
