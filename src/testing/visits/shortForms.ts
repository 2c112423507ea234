import type { FeatureVisits } from './visit';

export const shortForms = {} satisfies FeatureVisits;
