import type { FeatureVisits } from './visit';

export const myRequirements = {} satisfies FeatureVisits;
