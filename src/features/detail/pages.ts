import { type ListingParams, listingParams } from '#/domain/content/doors';
import { detailPageEvents } from '#/domain/listing/pageEvents';
import { Preview } from '#/features/gallery/widgets/Preview';
import { CarousalItemWidget } from '#/features/gallery/widgets/page/CarousalItemWidget';
import { ContactBar } from '#/features/leads/widgets/ContactBar';
import { DetailHeader } from '#/features/listings/widgets/header/DetailHeader';
import { whenIdle } from '#/platform/idle';
import { afterLaunch } from '#/platform/launch';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { propertyBlocks } from './propertyBlocks';
import { PropertyDescription } from './screens/PropertyDescription';
import { PropertyDetailPage } from './screens/PropertyDetailPage';
import { SurroundingsPage } from './screens/SurroundingsPage';
import { useOpenListing } from './useOpenListing';
import { BlockList } from './widgets/BlockList';
import { DetailPage } from './widgets/DetailPage';
import { MortgageEstimate } from './widgets/facts/MortgageEstimate';
import {
  ExpandListPage,
  ExpandListViaDeeplinkPage,
  type LinkedListParams,
  NearByExpandListPage,
  type NearbyListParams,
  type SimilarListParams,
} from './widgets/related/lists';
import { useReport } from './widgets/report/Report';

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

/** Naming these runs their code, for which the first tap on a card would wait. Browsers draw such a page, too. */
const prepareListing = () => [
  listingParams,
  detailPageEvents,
  ContactBar,
  PropertyDetailPage,
  useOpenListing,
  useReport,
  DetailPage,
  DetailHeader,
  BlockList,
  propertyBlocks,
  CarousalItemWidget,
  Preview,
  MortgageEstimate,
];
afterLaunch(() => whenIdle(prepareListing));
