import type { FeatureVisits } from './visit';

export const units = {} satisfies FeatureVisits;
