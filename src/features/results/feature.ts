import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { SearchRevamp } from './screens/SearchRevamp';
import { homeListSaga } from './state/homeLists';
import { propertyListReducer, propertyListSaga } from './state/results';

export const results = {
  slices: { propertyListReducer },
  watchers: [propertyListSaga, homeListSaga],
  screens: screenTable({ [routes.SRP_PAGE_ROUTE]: () => SearchRevamp }),
};
