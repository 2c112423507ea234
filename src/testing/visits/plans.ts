import type { FeatureVisits } from './visit';

export const plans = {} satisfies FeatureVisits;
