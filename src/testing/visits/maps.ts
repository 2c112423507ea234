/*
 * Sample visits for the map pages, sharing one minimal home. The approximate map spreads it into a
 * new object, so its extra flag doesn't leak into the other visits.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

const home = { id: 1, location: { lat: 24.806, lon: 46.598 } };

export const maps = {
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP]: { params: { data: home, isADP: true } },
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX]: { params: { data: { ...home, isApproxLocation: true } } },
  [routes.SURROUND_AREA_MAP]: { params: { _apiData: home, isPDPRevamped: true } },
  [routes.MB_GEOCODING_DIRECTION_SCREEN]: {},
} satisfies FeatureVisits;
