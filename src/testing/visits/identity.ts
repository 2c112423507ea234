import type { FeatureVisits } from './visit';

export const identity = {} satisfies FeatureVisits;
