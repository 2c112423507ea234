/*
 * Sample visits for the lists of units and plots and the unit filter. Units use the mixed project
 * and plots use the master plan.
 */
import { routes } from '#/services/names/routes';
import { DEVELOPMENTS } from '../../../sandbox/world/developments';
import type { FeatureVisits } from './visit';

export const units = {
  [routes.ALL_UNITS_COMPOUND_SCREEN]: {
    params: { compoundId: DEVELOPMENTS.mixedProject, propertyTypeParam: 'sale' },
  },
  [routes.UNIT_FILTER_PAGE_ROUTE]: { params: { compoundId: DEVELOPMENTS.mixedProject } },
  [routes.MUHAKATAT_ALL_PLOTS]: { params: { compoundId: DEVELOPMENTS.masterPlan } },
} satisfies FeatureVisits;
