/*
 * Sample visits for saved items and user activity, by an account and by a guest. The plans tab is
 * chosen with `auctionsTab` on one page and `auctionTabSelected` on the other.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const savedItems = {
  [routes.SAVED_ITEMS_PAGE_ROUTE]: [
    { name: 'listings', person: 'developer' },
    { name: 'plans', person: 'developer', params: { auctionsTab: true } },
    { name: 'guest' },
  ],
  [routes.FAVORITE_PAGE_ROUTE]: { person: 'developer' },
  [routes.USER_ACTIVITY_PAGE_ROUTE]: [
    { name: 'listings', person: 'developer' },
    { name: 'plans', person: 'developer', params: { auctionTabSelected: true } },
    { name: 'guest' },
  ],
} satisfies FeatureVisits;
