import type { FeatureVisits } from './visit';

export const payouts = {} satisfies FeatureVisits;
