/*
 * Opens the home page as a guest and as the owner.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const home = {
  [routes.HOME_PAGE_ROUTE]: [{ name: 'guest' }, { name: 'owner', person: 'owner' }],
} satisfies FeatureVisits;
