/*
 * Lists the map pages under their route names and adds the params of each to the app's route
 * types. A page and its params meet only through the shared name, so a new page needs an entry in
 * both.
 */
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import {
  type BigMapParams,
  PropertyDetailPageBigMap,
  PropertyDetailPageBigMapApprox,
} from './screens/BigMap';
import { MapboxGeocodingDirection } from './screens/MapboxGeocodingDirection';
import type { SurroundingAreaParams } from './screens/SurroundingArea';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROPERTY_DETAIL_PAGE_BIG_MAP]: BigMapParams;
    [routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX]: BigMapParams;
    [routes.SURROUND_AREA_MAP]: SurroundingAreaParams;
    /**
     * `undefined` means that the page is opened without params.
     */
    [routes.MB_GEOCODING_DIRECTION_SCREEN]: undefined;
  }
}

/** The surroundings page is in the detail feature's table, as it may carry a detail page's header. */
export const mapsPages = screenTable({
  // Each entry is a function that returns the component, not the component itself.
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP]: () => PropertyDetailPageBigMap,
  [routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX]: () => PropertyDetailPageBigMapApprox,
  [routes.MB_GEOCODING_DIRECTION_SCREEN]: () => MapboxGeocodingDirection,
});
