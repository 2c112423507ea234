import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const auctionLists = {
  [routes.AUCTION_LIST_PAGE_ROUTE]: {},
} satisfies FeatureVisits;
