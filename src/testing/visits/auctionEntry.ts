import { routes } from '#/services/names/routes';
import { AUCTIONS } from '../../../sandbox/areas/auctions/seeds';
import type { FeatureVisits } from './visit';

const auction = { auctionId: AUCTIONS.upcoming };
const deposit = { ...auction, amount: 500 };

export const auctionEntry = {
  [routes.AUCTION_PARTICIPATE]: [
    { name: 'new', person: 'plain', params: auction },
    { name: 'verified', person: 'broker', params: auction },
  ],
  [routes.CONFIRM_PAYMENT]: [
    { name: 'enough', person: 'owner', params: deposit },
    { name: 'short', person: 'developer', params: deposit },
    { name: 'lost', person: 'owner' },
  ],
} satisfies FeatureVisits;
