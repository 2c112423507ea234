import type { FeatureVisits } from './visit';

export const home = {} satisfies FeatureVisits;
