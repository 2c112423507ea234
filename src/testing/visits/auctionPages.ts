import type { FeatureVisits } from './visit';

export const auctionPages = {} satisfies FeatureVisits;
