/*
 * Sample visits for the search pages and the city and district picker. The picker opens on cities
 * without parameters, and on districts when given a selected city.
 */
import { locationTypes } from '#/domain/places/places';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const places = {
  [routes.SEARCH_REVAMP_ROUTE]: { params: { parentScreen: consts.SRP_LIST_PAGE } },
  [routes.SEARCH_REVAMP_ROUTE_V2]: {},
  [routes.CITY_DISTRICT_SEARCH_SCREEN]: [
    { name: 'cities' },
    {
      name: 'districts',
      params: ({ world, language }) => {
        // Takes the first city that has districts, so the list has something to show; if there is
        // none, the title is empty and the id undefined.
        const city = world.cities.find(({ districts }) => districts.length);
        return {
          isDistrict: true,
          selectedCity: {
            locationType: locationTypes.CITY,
            title: city?.name[language] ?? '',
            cityId: city?.id,
          },
        };
      },
    },
  ],
} satisfies FeatureVisits;
