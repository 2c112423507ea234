import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { SearchRevamp } from './results/SearchRevamp';
import { state } from './state/all';

export const search = {
  ...state,
  screens: {
    [routes.SRP_PAGE_ROUTE]: SearchRevamp,
    [routes.SEARCH_REVAMP_ROUTE]: later(() => import('./places/LocationPage'), 'LocationPage'),
    [routes.SEARCH_REVAMP_ROUTE_V2]: later(() => import('./start/SearchFilterScreen'), 'SearchFilterScreen'),
    [routes.CITY_DISTRICT_SEARCH_SCREEN]: later(
      () => import('./start/CityDistrictSearchScreen'),
      'CityDistrictSearchScreen',
    ),
    [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: later(
      () => import('./abroad/InternationalPropertiesList'),
      'InternationalPropertiesList',
    ),
  },
};
