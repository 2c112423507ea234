import { routes } from '#/services/names/routes';
import { InternationalPropertiesList } from './abroad/InternationalPropertiesList';
import { LocationPage } from './places/LocationPage';
import { SearchRevamp } from './results/SearchRevamp';
import { CityDistrictSearchScreen } from './start/CityDistrictSearchScreen';
import { SearchFilterScreen } from './start/SearchFilterScreen';
import { state } from './state/all';

export const search = {
  ...state,
  screens: {
    [routes.SRP_PAGE_ROUTE]: SearchRevamp,
    [routes.SEARCH_REVAMP_ROUTE]: LocationPage,
    [routes.SEARCH_REVAMP_ROUTE_V2]: SearchFilterScreen,
    [routes.CITY_DISTRICT_SEARCH_SCREEN]: CityDistrictSearchScreen,
    [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: InternationalPropertiesList,
  },
};
