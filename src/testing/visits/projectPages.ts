import type { FeatureVisits } from './visit';

export const projectPages = {} satisfies FeatureVisits;
