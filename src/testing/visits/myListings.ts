import type { FeatureVisits } from './visit';

export const myListings = {} satisfies FeatureVisits;
