import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const savedItems = {
  [routes.SAVED_ITEMS_PAGE_ROUTE]: [
    { name: 'listings', person: 'owner' },
    { name: 'plans', person: 'owner', params: { auctionsTab: true } },
    { name: 'guest' },
  ],
  [routes.FAVORITE_PAGE_ROUTE]: { person: 'owner' },
  [routes.USER_ACTIVITY_PAGE_ROUTE]: [
    { name: 'listings', person: 'owner' },
    { name: 'plans', person: 'owner', params: { auctionTabSelected: true } },
    { name: 'guest' },
  ],
} satisfies FeatureVisits;
