/*
 * Sample visits for the form that shares a requirement, including its preview and the map step in
 * two cities.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits, Scene } from './visit';

/**
 * Takes the id first and the scene later, when the language is known; an unknown id gives an empty
 * name.
 */
const inCity =
  (id: number) =>
  ({ world, language }: Scene) => ({
    selectedCityItem: { id, name: world.cities.find(city => city.id === id)?.name[language] ?? '' },
  });

export const requirementForm = {
  [routes.POST_SHARE_REQUIREMENT]: [
    { name: 'empty' },
    { name: 'review', params: { isHomePage: true, showPreviewScreen: true } },
  ],
  [routes.USER_DETAIL_ROUTE_PAGE]: {},
  [routes.CITYSELECTION_VIEW]: {},
  [routes.SHARE_REQUIREMENT_MAP_VIEW]: [
    { name: 'map', params: inCity(278) },
    { name: 'list', params: inCity(285) },
  ],
} satisfies FeatureVisits;
