import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const account = {
  [routes.MORE_PAGE_SCREEN]: [{ name: 'guest' }, { name: 'owner', person: 'owner' }],
  [routes.NEW_MORE_PROFILE]: { person: 'owner', params: { showSYR: true } },
  [routes.PROFILE_PAGE_SCREEN]: [{ name: 'owner', person: 'owner' }, { name: 'guest' }],
  [routes.ACCOUNT_HOME_PAGE_ROUTE]: { person: 'broker' },
  [routes.ACCOUNT_SETTING_PAGE_ROUTE]: { person: 'owner' },
  [routes.DELETE_ACCOUNT_PAGE_ROUTE]: { person: 'plain' },
} satisfies FeatureVisits;
