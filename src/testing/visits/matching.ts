import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const matching = {
  [routes.MM_ONBOARDING_SCREEN]: {},
  [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: { person: 'resident' },
  [routes.MM_MICROSITE_ROUTE]: {
    params: ({ address, language }) => ({ microSiteUrl: `${address}/web/${language}/broker-microsite/9030` }),
  },
} satisfies FeatureVisits;
