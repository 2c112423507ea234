import type { FeatureVisits } from './visit';

export const wallet = {} satisfies FeatureVisits;
