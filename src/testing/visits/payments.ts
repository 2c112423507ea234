import type { FeatureVisits } from './visit';

export const payments = {} satisfies FeatureVisits;
