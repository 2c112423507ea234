import type { FeatureVisits } from './visit';

export const plotsMap = {} satisfies FeatureVisits;
