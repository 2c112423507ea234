/*
 * Sample visits for the auction pages, with auction ids taken from the sandbox seeds so that they
 * match seeded records. The details page gets its id one level deeper, under a second `params`,
 * unlike bid placing.
 */
import { routes } from '#/services/names/routes';
import { AUCTIONS } from '../../../sandbox/areas/auctions/seeds';
import type { FeatureVisits } from './visit';

export const auctionPages = {
  [routes.AUCTION_DETAILS_PAGE_ROUTE]: [
    { params: { params: { auctionId: AUCTIONS.own } }, person: 'owner' },
    { name: 'asset', params: { params: { auctionId: AUCTIONS.asset } }, person: 'owner' },
  ],
  [routes.AUCTION_CLOSED_PAGE_ROUTE]: { params: { isLoginDone: true, isRegistered: true } },
  [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]: [
    { params: { auctionId: AUCTIONS.live }, person: 'owner' },
    { name: 'opening', params: { auctionId: AUCTIONS.assetWithoutBids } },
  ],
} satisfies FeatureVisits;
