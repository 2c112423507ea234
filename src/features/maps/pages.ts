import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import {
  type BigMapParams,
  PropertyDetailPageBigMap,
  PropertyDetailPageBigMapApprox,
} from './screens/BigMap';
import { MapboxGeocodingDirection } from './screens/MapboxGeocodingDirection';
import { SurroundingArea, type SurroundingAreaParams } from './screens/SurroundingArea';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROPERTY_DETAIL_PAGE_BIG_MAP]: BigMapParams;
    [routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX]: BigMapParams;
    [routes.SURROUND_AREA_MAP]: SurroundingAreaParams;
    [routes.MB_GEOCODING_DIRECTION_SCREEN]: undefined;
  }
}

export const mapsPages = screenTable({
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP]: () => PropertyDetailPageBigMap,
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX]: () => PropertyDetailPageBigMapApprox,
  [routes.SURROUND_AREA_MAP]: () => SurroundingArea,
  [routes.MB_GEOCODING_DIRECTION_SCREEN]: () => MapboxGeocodingDirection,
});
