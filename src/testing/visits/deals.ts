/*
 * Opens the deals page once, as a guest without parameters.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const deals = { [routes.DEALS_PAGE_ROUTE]: {} } satisfies FeatureVisits;
