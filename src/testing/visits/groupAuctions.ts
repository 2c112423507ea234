import type { FeatureVisits } from './visit';

export const groupAuctions = {} satisfies FeatureVisits;
