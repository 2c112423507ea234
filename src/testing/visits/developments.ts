/*
 * Holds no visits, which `satisfies` accepts because `FeatureVisits` is partial.
 */
import type { FeatureVisits } from './visit';

export const developments = {} satisfies FeatureVisits;
