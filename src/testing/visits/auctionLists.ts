import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const auctionLists = {
  [routes.AUCTION_LIST_PAGE_ROUTE]: {},
  [routes.REGISTERED_AUCTIONS_PAGE_ROUTE]: [
    { name: 'registered', person: 'broker' },
    { name: 'closed', person: 'owner', params: { tabIndex: 2 } },
    { name: 'followed', person: 'owner', params: { isFollowedPage: true } },
    { name: 'guest' },
  ],
  [routes.SHOWN_INTEREST_PAGE_ROUTE]: { person: 'owner' },
} satisfies FeatureVisits;
