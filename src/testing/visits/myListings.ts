/*
 * Opens the page of a user's own listings as three accounts, the plain one standing for an empty
 * list.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const myListings = {
  [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE]: [
    { name: 'owner', person: 'owner' },
    { name: 'broker', person: 'broker', params: { isModuleActive: 'active' } },
    { name: 'none', person: 'plain' },
  ],
} satisfies FeatureVisits;
