import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { InternationalPropertiesList } from './screens/InternationalPropertiesList';

export const abroadPages = screenTable({
  [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: () => InternationalPropertiesList,
});
