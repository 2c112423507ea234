import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const abroad = {
  [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: {
    params: ({ world }) => ({ countryid: world.countries[1]?.id }),
  },
} satisfies FeatureVisits;
