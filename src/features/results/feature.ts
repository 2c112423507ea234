import { supplySearchFacts } from '#/features/banners/searchFacts';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { SearchRevamp } from './screens/SearchRevamp';
import { homeListSaga } from './state/homeLists';
import { propertyListReducer, propertyListSaga } from './state/results';

supplySearchFacts(state => ({ resultCount: state.propertyListReducer.propertyCount }));

export const results = {
  slices: { propertyListReducer },
  watchers: [propertyListSaga, homeListSaga],
  screens: screenTable({ [routes.SRP_PAGE_ROUTE]: () => SearchRevamp }),
};
