import type { ChosenCity } from '#/domain/requirement/places';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CitySelection } from './CitySelection';
import { ShareRequirementMapView } from './ShareRequirementMapView';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.CITYSELECTION_VIEW]: { source?: string; screenType?: string };
    [routes.SHARE_REQUIREMENT_MAP_VIEW]: {
      selectedCityItem?: Partial<ChosenCity> & { selectedItem?: { name?: string } };
      /** Limits the outlines to one zone. */
      locationInfo?: { zoneId?: number | string | null };
      /** Opened right after the city was chosen. */
      cityflow?: boolean;
      source?: string;
    };
  }
}

export const locationPages = screenTable({
  [routes.CITYSELECTION_VIEW]: () => CitySelection,
  [routes.SHARE_REQUIREMENT_MAP_VIEW]: () => ShareRequirementMapView,
});
