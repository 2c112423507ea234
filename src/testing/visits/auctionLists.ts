import type { FeatureVisits } from './visit';

export const auctionLists = {} satisfies FeatureVisits;
