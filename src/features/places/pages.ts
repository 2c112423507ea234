/*
 * Ties three routes to the screens for choosing a place; each entry is a function that returns its
 * component, not the component itself.
 */
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CityDistrictSearchScreen } from './screens/CityDistrictSearchScreen';
import { LocationPage } from './screens/LocationPage';
import { SearchFilterScreen } from './screens/SearchFilterScreen';

export const placesPages = screenTable({
  [routes.SEARCH_REVAMP_ROUTE]: () => LocationPage,
  [routes.SEARCH_REVAMP_ROUTE_V2]: () => SearchFilterScreen,
  [routes.CITY_DISTRICT_SEARCH_SCREEN]: () => CityDistrictSearchScreen,
});
