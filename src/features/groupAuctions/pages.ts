import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { GroupAuctionDetailPage } from './screens/GroupAuctionDetailPage';

export const groupAuctionsPages = screenTable({
  [routes.GROUP_AUCTION_PAGE_ROUTE]: () => GroupAuctionDetailPage,
});
