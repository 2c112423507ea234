/*
 * Holds no visits; the partial `FeatureVisits` type allows that.
 */
import type { FeatureVisits } from './visit';

export const requirements = {} satisfies FeatureVisits;
