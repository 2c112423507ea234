import type { FeatureVisits } from './visit';

export const reservations = {} satisfies FeatureVisits;
