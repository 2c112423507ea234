/*
 * Opens the search results as a guest, as a broker and limited to projects, then the map view.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const results = {
  [routes.SRP_PAGE_ROUTE]: [
    { name: 'guest' },
    { name: 'broker', person: 'broker' },
    { name: 'projects only', params: { isProjectOnlySRP: true } },
  ],
  [routes.SEARCH_MAPVIEW_ROUTE]: {},
} satisfies FeatureVisits;
