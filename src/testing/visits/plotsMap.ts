/*
 * Opens the plots map for two seeded developments, so that a plan without plot outlines is covered
 * too.
 */
import { routes } from '#/services/names/routes';
import { DEVELOPMENTS } from '../../../sandbox/world/developments';
import type { FeatureVisits } from './visit';

export const plotsMap = {
  [routes.MAP_PLOTS]: [
    { name: 'a plan', params: { compoundId: DEVELOPMENTS.masterPlan } },
    { name: 'no outlines', params: { compoundId: DEVELOPMENTS.planWithoutOutlines } },
  ],
} satisfies FeatureVisits;
