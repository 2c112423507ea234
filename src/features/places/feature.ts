import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { recentSearchReducer, recentSearchSaga } from './state/recent';
import { textSearchReducer, watchSearchText } from './state/text';

export const places = {
  slices: { recentSearchReducer, textSearchReducer },
  watchers: [recentSearchSaga, watchSearchText],
  screens: {
    [routes.SEARCH_REVAMP_ROUTE]: later(() => import('./screens/LocationPage'), 'LocationPage'),
    [routes.SEARCH_REVAMP_ROUTE_V2]: later(
      () => import('./screens/SearchFilterScreen'),
      'SearchFilterScreen',
    ),
    [routes.CITY_DISTRICT_SEARCH_SCREEN]: later(
      () => import('./screens/CityDistrictSearchScreen'),
      'CityDistrictSearchScreen',
    ),
  },
};
