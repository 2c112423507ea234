import type { FeatureVisits } from './visit';

export const requirementForm = {} satisfies FeatureVisits;
