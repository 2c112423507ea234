import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { abroadReducer, abroadSaga } from './state/abroad';

export const abroad = {
  slices: { internationalReducer: abroadReducer },
  watchers: [abroadSaga],
  screens: {
    [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: later(
      () => import('./screens/InternationalPropertiesList'),
      'InternationalPropertiesList',
    ),
  },
};
