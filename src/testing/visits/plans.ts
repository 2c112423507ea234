/*
 * Covers a route that only forwards to the project page.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const plans = {
  [routes.MUHAKATAT_PAGE_ROUTE]: { forwardsTo: routes.PROJECT_PAGE_ROUTE },
} satisfies FeatureVisits;
