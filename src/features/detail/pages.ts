import type { ListingParams } from '#/domain/content/doors';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PropertyDescription } from './screens/PropertyDescription';
import { PropertyDetailPage } from './screens/PropertyDetailPage';
import { SurroundingsPage } from './screens/SurroundingsPage';
import {
  ExpandListPage,
  ExpandListViaDeeplinkPage,
  type LinkedListParams,
  NearByExpandListPage,
  type NearbyListParams,
  type SimilarListParams,
} from './widgets/related/lists';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROPERTY_DESCRIPTION_VIEW]: {
      title?: string;
      isGroupAuction?: boolean;
      groupDescription?: string;
    };
    [routes.EXPAND_LIST_VIEW]: SimilarListParams;
    [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK]: LinkedListParams;
    [routes.NEAR_BY_EXPAND_LIST_VIEW]: NearbyListParams;
    [routes.PROPERTY_DETAIL_PAGE_ROUTE]: { params: ListingParams };
    [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { params: ListingParams };
  }
}

export const detailPages = screenTable({
  [routes.SURROUND_AREA_MAP]: () => SurroundingsPage,
  [routes.PROPERTY_DESCRIPTION_VIEW]: () => PropertyDescription,
  [routes.EXPAND_LIST_VIEW]: () => ExpandListPage,
  [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK]: () => ExpandListViaDeeplinkPage,
  [routes.NEAR_BY_EXPAND_LIST_VIEW]: () => NearByExpandListPage,
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: () => PropertyDetailPage,
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: () => PropertyDetailPage,
});
