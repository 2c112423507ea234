/*
 * Opens the project page once, with `isProjectOnlySRP` set.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const projects = {
  [routes.PROJECT_PAGE_ROUTE]: { params: { isProjectOnlySRP: true } },
} satisfies FeatureVisits;
