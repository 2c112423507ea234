import type { Feature } from 'geojson';
import type { MapHandle } from '#/components/map/MapView';
import type { Id } from '#/domain/listing/listingRecord';
import { boundsOf, toPoint } from '#/domain/places/geo';
import { calcDistance } from '#/domain/places/geography';
import {
  EVENT_CLICK_TYPE,
  initialMapCenterCoords,
  isDistanceMoved,
  MIN_ZOOM_LEVEL,
  staticDisrictFilterValue,
  ZONE_ZOOM_LEVEL,
  ZOOM_LEVEL_PINS,
} from '#/domain/places/mapRules';
import { getHeaderTitle, locationTypes, makePlace, type Places, readPlaces } from '#/domain/places/places';
import { verifiedIn } from '#/features/filters/state/count';
import type { CountItem } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import type { OutlineProperties } from '#/features/maps/widgets/outlines';
import { selectSearch, selectTotalCities } from '#/features/search/selectors';
import { readCopy } from '#/features/search/state/copies';
import { searchActions } from '#/features/search/state/copyTable';
import {
  mapBoxPropertiesActions,
  pushMapMarkerToTop,
  resetMapBoxPropertiesPinsAction,
} from '#/features/search/state/map';
import type { Bounds, Point, Region } from '#/platform/mapTypes';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import type { EventParams } from '#/services/names/params';
import type { AppState, Dispatch } from '#/state/actions';
import type { PropertyMarkerFeature } from '../pins';
import { locationClickEvent, pinEvent, placeName, placeOf } from './mapEvents';
import { isAmong, propertiesOf, selectCityOutlines } from './outlines';

/** A smaller change of the zoom shows the same area. */
const ZOOM_STEP = 0.1;
/** For this long after a pin tap, moving the map leaves its card open. */
const CARD_GUARD = 5000;
/** Leaves room for the pins at an outline's edge, the partner's offer above and the list button below. */
const FIT = { padding: { top: 64, right: 24, bottom: 112, left: 24 }, duration: 1000 };
/** The pin comes to stand above its card. */
const ABOVE_CARD = { padding: { bottom: 300 }, duration: 500 };

/** What the screen draws besides the store. */
export type MapScene = {
  region?: Region;
  card?: { pin: PropertyMarkerFeature; eventData?: EventParams };
};

type Surroundings = {
  copy: 'results' | 'projects';
  store: { getState: () => AppState; dispatch: Dispatch };
  onChange: (scene: MapScene) => void;
};

/**
 * Where the user has moved each map, by the places that were chosen then. The map opens there again after a look at the
 * list; whoever chooses places, be they the same, begins with those.
 */
const MOVED = { results: new WeakMap<Places, Region>(), projects: new WeakMap<Places, Region>() };

function returnGeoBound([west, south, east, north]: Bounds) {
  if (![west, south, east, north].every(Number.isFinite)) return null;
  return {
    top_left: { lat: north.toFixed(5), lon: west.toFixed(5) },
    bottom_right: { lat: south.toFixed(5), lon: east.toFixed(5) },
  };
}

/** The rules of the map search: where the camera goes, when pins are requested, and when a card opens and closes. */
export function createMapSearch({ copy, store: { getState, dispatch }, onChange }: Surroundings) {
  let camera: MapHandle | null = null;
  let scene: MapScene = {};
  let previousCenter: Point = [0, 0];
  /** The camera is on its way to a tapped outline, and its arrival requests pins. */
  let isForced = false;
  let pinTappedAt = 0;

  const update = (changes: MapScene) => {
    scene = { ...scene, ...changes };
    onChange(scene);
  };
  const places = () => readCopy(getState(), copy).places;
  const chosen = () => readPlaces(places());
  /** The area that the user last moved to; without one, the pins are those of the chosen places. */
  const movedTo = () => MOVED[copy].get(places());
  let currentZoom = Math.trunc(movedTo()?.zoom ?? 0) || undefined;
  const cityOutlines = () => selectCityOutlines(getState(), chosen().cityId)?.features ?? [];
  const chosenOutlines = () => {
    const { districtIds } = chosen();
    return cityOutlines().filter(feature => isAmong(districtIds, propertiesOf(feature).district_id));
  };
  const zoneOutlines = (zoneId?: Id | null) =>
    zoneId ? cityOutlines().filter(feature => same(zoneId, propertiesOf(feature).zone_id)) : [];
  const onCloseCard = () => update({ card: undefined });

  function getPropertiesPinsOfDistricts() {
    const state = getState();
    const { cityId, districtIds } = chosen();
    const userBounds = movedTo()?.bounds;
    // The whole country shows its cities until the user moves in.
    if (!cityId && !userBounds) return;
    const filters = {
      includeProperties: true,
      newSrpPage: true,
      filterSelectionData: readCopy(state, copy).selection,
      isVerified: verifiedIn(state, copy),
      project: selectSearch(state).projectStatus,
      staticZoomFilterValue: Math.max(currentZoom ?? 0, staticDisrictFilterValue),
      geo_bounding_box: userBounds && returnGeoBound(userBounds),
      isProjectOnlySRP: copy === 'projects',
      // The visible box says where, whatever is chosen; an empty list would stand for the whole country.
      selectedLocationList: userBounds ? [undefined] : districtIds,
      cityId,
    };
    dispatch(mapBoxPropertiesActions({ filters, isUserInteraction: Boolean(userBounds) }));
  }

  function animateToPolygon(features: Feature[], options = FIT) {
    const bounds = boundsOf(features);
    if (bounds) camera?.fit(bounds, options);
    return Boolean(bounds);
  }

  /**
   * Where the camera stands while there are no outlines to fit: where the user has moved it, over the chosen city, or over
   * the whole country.
   */
  function overview() {
    const moved = movedTo();
    if (moved) return { center: moved.center, zoom: moved.zoom };
    const { cityId } = chosen();
    if (!cityId) return { center: initialMapCenterCoords, zoom: MIN_ZOOM_LEVEL };
    const center = toPoint(selectTotalCities(getState())?.find(city => same(city.cityId, cityId))?.center);
    return center && { center, zoom: ZONE_ZOOM_LEVEL };
  }

  /** Puts the camera on the chosen places, unless the user has taken it elsewhere. */
  function frameChosenPlaces(duration = FIT.duration) {
    if (movedTo()) return;
    const [outlines = []] = [chosenOutlines(), zoneOutlines(chosen().zoneId), cityOutlines()].filter(
      each => each.length,
    );
    if (animateToPolygon(outlines, { ...FIT, duration })) return;
    const target = overview();
    if (target) camera?.flyTo(target.center, { zoom: target.zoom, duration });
  }

  /** Starts over for newly chosen places. */
  function showChosenPlaces() {
    isForced = false;
    onCloseCard();
    dispatch(resetMapBoxPropertiesPinsAction());
    frameChosenPlaces();
    getPropertiesPinsOfDistricts();
  }

  function onRegionDidChange(region: Region) {
    const { center, isUserInteraction } = region;
    const zoom = Math.trunc(region.zoom);
    const distance = calcDistance(center[1], center[0], previousCenter[1], previousCenter[0]);
    // Zooming about the middle leaves the centre where it is, and still shows another area.
    const hasZoomed = scene.region && Math.abs(region.zoom - scene.region.zoom) > ZOOM_STEP;
    previousCenter = center;
    update({ region });
    if (!isForced && !hasZoomed && !isDistanceMoved(zoom, distance)) return;
    const hasPins = isUserInteraction ? zoom >= ZOOM_LEVEL_PINS : isForced;
    if (hasPins) MOVED[copy].set(places(), region);
    if (scene.card) {
      if (isUserInteraction && Date.now() - pinTappedAt >= CARD_GUARD) onCloseCard();
      return;
    }
    currentZoom = zoom;
    if (!hasPins) return;
    isForced = false;
    getPropertiesPinsOfDistricts();
  }

  function onPressSelectedPropertyMarker(pin: PropertyMarkerFeature) {
    const listings = getState().mapboxReducer.allKMLProperties?.properties;
    const listing = listings?.find(each => same(each?.id, pin.properties.id));
    const eventData =
      listing && pinEvent(listing, propertiesOf(chosenOutlines()[0]), chosen().cityId, currentZoom);
    pinTappedAt = Date.now();
    update({ card: { pin, eventData } });
    camera?.flyTo(pin.geometry.coordinates as Point, ABOVE_CARD);
    dispatch(pushMapMarkerToTop(pin));
    if (eventData) trackEventName(events.PP_MARKER_CLICKED, eventData);
  }

  /** Makes a tapped city or district the only chosen place. */
  function choose(item: CountItem) {
    const { cityId, districtId } = item;
    const { purpose: propertyFor, places: before } = readCopy(getState(), copy);
    const place = { cityId, name: placeName(item), propertyFor };
    const places = [
      districtId
        ? makePlace(locationTypes.DISTRICT, { ...place, districtId, city: getHeaderTitle(before) })
        : makePlace(locationTypes.CITY, place),
    ];
    for (const action of searchActions(copy, { places })) dispatch(action);
  }

  function onClickCityMarker(item: CountItem, clickType: string) {
    dispatch(resetMapBoxPropertiesPinsAction());
    if (!item.cityId) return;
    choose(item);
    locationClickEvent(item, clickType, currentZoom);
  }

  /** Searches in a tapped district of the chosen city, or moves into a tapped zone. */
  function onClickFitBound(item: CountItem, clickType?: string) {
    const { districtId, zoneId } = item;
    const { districtIds } = chosen();
    if (scene.card) onCloseCard();
    if (districtId && districtIds.length === 1 && same(districtId, districtIds[0])) return;
    const features = zoneOutlines(zoneId);
    if (!districtId && !features.length) return;
    if (clickType) locationClickEvent(item, clickType, currentZoom);
    if (districtId) return choose(item);
    // A move without animation reports its end before `fit` returns.
    isForced = true;
    if (!animateToPolygon(features)) isForced = false;
  }

  /** Beside an open card, a tap only closes it. */
  const onPressOutline = (then: (outline: OutlineProperties) => void) => (outline: OutlineProperties) =>
    scene.card ? onCloseCard() : then(outline);

  return {
    setCamera(handle: MapHandle | null) {
      camera = handle;
    },
    overview,
    showChosenPlaces,
    frameChosenPlaces,
    /** Requests the pins of the same area again, with the filters as they are now. */
    refresh() {
      onCloseCard();
      getPropertiesPinsOfDistricts();
    },
    onReady(region: Region) {
      update({ region });
      frameChosenPlaces(0);
    },
    onRegionDidChange,
    onPressSelectedPropertyMarker,
    onCloseCard,
    onPressCount: (item: CountItem) =>
      (item.type === locationTypes.CITY ? onClickCityMarker : onClickFitBound)(
        item,
        EVENT_CLICK_TYPE.DOT_KML,
      ),
    onPressCityPolygon: onPressOutline(outline =>
      onClickCityMarker(placeOf(outline), EVENT_CLICK_TYPE.CITY_KML),
    ),
    onPressAreaPolygon: onPressOutline(outline =>
      onClickFitBound(placeOf(outline), outline.district_id ? undefined : EVENT_CLICK_TYPE.ZONE_KML),
    ),
  };
}
export type MapSearch = ReturnType<typeof createMapSearch>;
