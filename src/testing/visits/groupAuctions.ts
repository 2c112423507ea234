/*
 * Sample visits for the group auction page. `to` derives the bidding id from the auction id, so
 * the two can't disagree, while the link visit passes a nested auction id with a `deeplink` flag
 * and no bidding id.
 */
import { routes } from '#/services/names/routes';
import { biddingIdOf } from '../../../sandbox/areas/auctions/make';
import { GROUPS } from '../../../sandbox/areas/auctions/seeds';
import type { FeatureVisits } from './visit';

const to = (auctionId: number) => ({ params: { auctionId, mongoAuctionId: biddingIdOf(auctionId) } });

export const groupAuctions = {
  [routes.GROUP_AUCTION_PAGE_ROUTE]: [
    { name: 'centre', person: 'owner', params: to(GROUPS.centre) },
    { name: 'empty', params: to(GROUPS.empty) },
    { name: 'link', params: { params: { auctionId: GROUPS.past, deeplink: true } } },
  ],
} satisfies FeatureVisits;
