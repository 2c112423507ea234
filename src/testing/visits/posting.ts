import type { FeatureVisits } from './visit';

export const posting = {} satisfies FeatureVisits;
