import type { FeatureVisits } from './visit';

export const subUsers = {} satisfies FeatureVisits;
