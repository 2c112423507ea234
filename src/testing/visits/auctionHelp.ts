import { routes } from '#/services/names/routes';
import { AUCTIONS } from '../../../sandbox/areas/auctions/seeds';
import type { FeatureVisits } from './visit';

export const auctionHelp = {
  [routes.AUCTION_FAQ_PAGE_ROUTE]: [
    { name: 'wallet' },
    { name: 'auctions', params: { isAuctionSearchBar: true } },
  ],
  [routes.AUCTION_OUR_PAGE_ROUTE]: [
    { name: 'auctions', params: { fromAuctionWorks: true } },
    { name: 'top-up', params: { fromHowToRechargeYourEwallet: true } },
  ],
  [routes.AUCTION_TNC_PAGE_ROUTE]: [
    { name: 'auctions', params: { isAuction: true } },
    { name: 'requirement', params: { isSYR: true } },
  ],
  [routes.ZARUVA_CONTACT_PAGE_ROUTE]: {},
  [routes.WALLET_CONTACT_PAGE_ROUTE]: {},
  [routes.RENTAL_CONTRACT_PAGE]: { params: { auctionId: AUCTIONS.live } },
} satisfies FeatureVisits;
