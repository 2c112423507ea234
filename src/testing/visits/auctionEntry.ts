import type { FeatureVisits } from './visit';

export const auctionEntry = {} satisfies FeatureVisits;
