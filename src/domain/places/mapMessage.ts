import type { Id } from '#/domain/listing/listingRecord';
import { flags } from '#/services/flags';
import { currencyArabicFormatter } from '#/services/formats';
import { strings } from '#/services/texts';
import {
  CITY_ZOOM_LEVEL,
  minZoomForPropertyPins,
  multiStringReplaceFunc,
  ZOOM_LEVEL_PINS,
  type ZoomSettings,
} from './mapRules';

export type MapCounts = {
  zoomLevel: number;
  /** The pins that are drawn. */
  propertyCount?: number | null;
  /** All listings that match. */
  totalCount?: number | null;
  /** The chosen districts. */
  districtId?: readonly Id[];
  /** The district that pins were last requested for. */
  selectDestrictId?: Id | null;
  isCountryLevelLocation?: boolean;
  zoomLevelConfig?: ZoomSettings;
  minZoomPropertyPins?: number;
};

const shownOfTotal = ({ propertyCount, totalCount }: MapCounts) =>
  propertyCount && totalCount
    ? multiStringReplaceFunc(
        strings('srp_map.searchLabelType1'),
        ...[propertyCount, totalCount].map(currencyArabicFormatter),
      )
    : undefined;

/** For the older map, which shows pins only close up and until then asks to zoom in. */
function zoomingMessage(counts: MapCounts) {
  const { zoomLevel, minZoomPropertyPins = minZoomForPropertyPins, propertyCount, totalCount } = counts;
  if (zoomLevel <= CITY_ZOOM_LEVEL) return strings('srp_map.zoomInCities');
  if (zoomLevel >= minZoomPropertyPins) {
    if (propertyCount && totalCount) return shownOfTotal(counts);
    if (propertyCount === 0 && totalCount === 0 && counts.districtId?.length && counts.selectDestrictId)
      return strings('srp_map.noPropertyFilter');
  }
  const { dotMinZoom = Infinity, dotMaxZoom = 0 } = counts.zoomLevelConfig ?? {};
  const showsDots = zoomLevel >= dotMinZoom && zoomLevel < dotMaxZoom;
  return showsDots && !counts.isCountryLevelLocation ? strings('srp_map.zoomInDistrict') : undefined;
}

/** The message below the search map, if any. */
export function countMessage(counts: MapCounts, showsPinsEarly = flags.IS_MAPBOX_3_0) {
  if (!showsPinsEarly) return zoomingMessage(counts);
  if (counts.zoomLevel < ZOOM_LEVEL_PINS) return undefined;
  return shownOfTotal(counts) ?? strings('srp_map.noPropertyFilter');
}
