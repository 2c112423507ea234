import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const requirementForm = {
  [routes.POST_SHARE_REQUIREMENT]: [
    { name: 'empty' },
    { name: 'review', params: { isHomePage: true, showPreviewScreen: true } },
  ],
  [routes.USER_DETAIL_ROUTE_PAGE]: {},
  [routes.CITYSELECTION_VIEW]: {},
  [routes.SHARE_REQUIREMENT_MAP_VIEW]: [
    { name: 'map', params: { selectedCityItem: { id: 278, name: 'Khobar' } } },
    { name: 'list', params: { selectedCityItem: { id: 285, name: 'Hail' } } },
  ],
} satisfies FeatureVisits;
