import type { ListingParams } from '#/domain/content/doors';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PropertyDescription } from './screens/PropertyDescription';
import { PropertyDetailPage } from './screens/PropertyDetailPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROPERTY_DESCRIPTION_VIEW]: {
      title?: string;
      isGroupAuction?: boolean;
      groupDescription?: string;
    };
    [routes.PROPERTY_DETAIL_PAGE_ROUTE]: { params: ListingParams };
    [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { params: ListingParams };
  }
}

export const detailPages = screenTable({
  [routes.PROPERTY_DESCRIPTION_VIEW]: () => PropertyDescription,
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: () => PropertyDetailPage,
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: () => PropertyDetailPage,
});
