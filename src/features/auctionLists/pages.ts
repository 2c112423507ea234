import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { RegisteredAuctionsPage, ShownInterestPage } from './own/OwnAuctions';
import { AuctionPage } from './screens/AuctionPage';

export const auctionListsPages = screenTable({
  [routes.AUCTION_LIST_PAGE_ROUTE]: () => AuctionPage,
  [routes.REGISTERED_AUCTIONS_PAGE_ROUTE]: () => RegisteredAuctionsPage,
  [routes.SHOWN_INTEREST_PAGE_ROUTE]: () => ShownInterestPage,
});
