import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { AuctionPage } from './screens/AuctionPage';

export const auctionListsPages = screenTable({ [routes.AUCTION_LIST_PAGE_ROUTE]: () => AuctionPage });
