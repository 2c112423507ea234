import type { FeatureVisits } from './visit';

export const auctionHelp = {} satisfies FeatureVisits;
