import type { FeatureVisits } from './visit';

export const deals = {} satisfies FeatureVisits;
