import type { ListingParams } from '#/domain/content/doors';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PropertyDetailPage } from './screens/PropertyDetailPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROPERTY_DETAIL_PAGE_ROUTE]: { params: ListingParams };
    [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { params: ListingParams };
  }
}

export const detailPages = screenTable({
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: () => PropertyDetailPage,
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: () => PropertyDetailPage,
});
