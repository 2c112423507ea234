import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { AuctionClosedPage, type ClosedParams } from './screens/AuctionClosedPage';
import { AuctionDetailBidPlace } from './screens/AuctionDetailBidPlace';
import { AuctionDetailPage } from './screens/AuctionDetailPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.AUCTION_CLOSED_PAGE_ROUTE]: ClosedParams | undefined;
  }
}

export const auctionPagesPages = screenTable({
  [routes.AUCTION_DETAILS_PAGE_ROUTE]: () => AuctionDetailPage,
  [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]: () => AuctionDetailBidPlace,
  [routes.AUCTION_CLOSED_PAGE_ROUTE]: () => AuctionClosedPage,
});
