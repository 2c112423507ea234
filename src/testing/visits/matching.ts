import type { FeatureVisits } from './visit';

export const matching = {} satisfies FeatureVisits;
