import type { FeatureVisits } from './visit';

export const projects = {} satisfies FeatureVisits;
