import type { FeatureVisits } from './visit';

export const savedItems = {} satisfies FeatureVisits;
