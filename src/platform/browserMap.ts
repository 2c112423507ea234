import type * as MapLibre from 'maplibre-gl';
import type { Bounds, CameraMove, MapCanvasProps, MapShapeProps, Region } from './mapTypes';

/** A map whose style has loaded. */
export type OpenMap = {
  map: MapLibre.Map;
  library: typeof MapLibre;
  /** The press handlers of its shapes, by source id. */
  pressHandlers: Map<string, NonNullable<MapShapeProps['onPress']>>;
  /** React cleans up a parent before its children, which must then leave the map alone. */
  isRemoved: boolean;
};

/** The library is large: it loads with the first map. This is the only place that imports its code. */
async function loadLibrary() {
  const library = await import('maplibre-gl');
  // The bundler can't emit a worker, so metro.config.js copies this one among the public files.
  library.setWorkerUrl('/maplibre-gl-worker.mjs');
  return library;
}

export const regionOf = (map: MapLibre.Map, isUserInteraction = false): Region => ({
  center: map.getCenter().toArray(),
  zoom: map.getZoom(),
  bounds: map.getBounds().toArray().flat() as Bounds,
  isUserInteraction,
});

export function moveCamera(map: MapLibre.Map, { padding, duration, ...target }: CameraMove) {
  if ('bounds' in target) return map.fitBounds(target.bounds, { padding, duration });
  // The library's own padding would stay in force for all later moves.
  const offset: [number, number] = [(padding.left - padding.right) / 2, (padding.top - padding.bottom) / 2];
  return map.flyTo({ center: target.center, zoom: target.zoom ?? map.getZoom(), offset, duration });
}

export function setShapeData(map: MapLibre.Map, id: string, data: MapShapeProps['data']) {
  const source = map.getSource<MapLibre.GeoJSONSource>(id);
  if (source) source.setData(data);
  else map.addSource(id, { type: 'geojson', data });
}

/** Replaces a source's layers where they stand, so that a restyled shape doesn't rise above the others. */
export function setShapeLayers(map: MapLibre.Map, source: string, layers: MapLibre.LayerSpecification[]) {
  const all = map.getLayersOrder();
  const old = all.filter(id => map.getLayer(id)?.source === source);
  const above = old[0] && all[all.indexOf(old[0]) + old.length];
  for (const id of old) map.removeLayer(id);
  for (const layer of layers) map.addLayer(layer, above);
}

export function removeShape({ map, isRemoved }: OpenMap, source: string) {
  if (isRemoved) return;
  setShapeLayers(map, source, []);
  map.removeSource(source);
}

/** A tap waits for so long: a second one zooms, as on phones, and neither is meant for what lies there. */
const DOUBLE_TAP_MS = 250;

/** A tap goes to the topmost pressable shape under it, else to the map. */
function reportTaps(open: OpenMap, props: () => MapCanvasProps) {
  const { map, pressHandlers } = open;
  const isOnMarker = ({ target }: Event) => target !== map.getCanvas();
  let waiting: ReturnType<typeof setTimeout>;
  map.on('click', ({ point, lngLat, originalEvent }) => {
    clearTimeout(waiting);
    if (isOnMarker(originalEvent) || originalEvent.detail > 1) return;
    const feature = map.queryRenderedFeatures(point).find(({ source }) => pressHandlers.has(source));
    waiting = setTimeout(() => {
      if (open.isRemoved) return;
      if (feature) pressHandlers.get(feature.source)?.({ ...feature.properties });
      else props().onPress?.(lngLat.toArray());
    }, DOUBLE_TAP_MS);
  });
  // A finger's second tap zooms and is no click.
  map.on('zoomstart', () => clearTimeout(waiting));
  map.getCanvasContainer().addEventListener('pointerdown', event => {
    if (isOnMarker(event)) map.doubleClickZoom.disable();
    else if (props().gestures) map.doubleClickZoom.enable();
  });
}

/** Keeps the centre within the bounds. The library's own `maxBounds` holds the whole view, which brings a tall one too close. */
function limitCentre(
  { LngLat }: typeof MapLibre,
  [west, south, east, north]: Bounds,
  props: () => MapCanvasProps,
): MapLibre.MapOptions['transformConstrain'] {
  const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);
  return ({ lng, lat }, zoom) => ({
    center: new LngLat(clamp(lng, west, east), clamp(lat, south, north)),
    zoom: clamp(zoom, props().minZoom, props().maxZoom),
  });
}

function createMap(library: typeof MapLibre, container: HTMLElement, props: () => MapCanvasProps) {
  const { mapStyle, camera, gestures, rotates, minZoom, maxZoom, maxBounds, label } = props();
  const map = new library.Map({
    container,
    style: mapStyle,
    ...('bounds' in camera
      ? { bounds: camera.bounds, fitBoundsOptions: { padding: camera.padding } }
      : camera),
    minZoom,
    maxZoom,
    transformConstrain: maxBounds && limitCentre(library, maxBounds, props),
    interactive: gestures,
    dragRotate: false,
    touchPitch: false,
    attributionControl: { compact: false },
    locale: { 'Map.Title': label },
  });
  if (!rotates) map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  return map;
}

/** For the library and the style together. */
const LOAD_TIMEOUT_MS = 30_000;

/** Draws a map into an element and returns the function that removes it. `props` gives the latest properties. */
export function openMap(
  container: HTMLElement,
  props: () => MapCanvasProps,
  onOpen: (open: OpenMap) => void,
) {
  let open: OpenMap | undefined;
  let isClosed = false;
  const timeout = setTimeout(() => props().onFailed(new Error('The map took too long')), LOAD_TIMEOUT_MS);

  const start = (library: typeof MapLibre) => {
    if (isClosed) return;
    const map = createMap(library, container, props);
    const opening: OpenMap = { map, library, pressHandlers: new Map(), isRemoved: false };
    open = opening;
    let hasStyle = false;
    map.once('style.load', () => {
      hasStyle = true;
      clearTimeout(timeout);
      reportTaps(opening, props);
      let isByHand = false;
      map.on('movestart', ({ originalEvent }) => {
        // A wheel's move comes without its event.
        isByHand = Boolean(originalEvent) || map.scrollZoom.isActive();
        if (isByHand) props().onGesture?.();
      });
      map.on('moveend', () => props().onMoved(regionOf(map, isByHand)));
      onOpen(opening);
    });
    // A missing tile only leaves a gap; without a style there is no map.
    map.on('error', ({ error }) => hasStyle || props().onFailed(error));
    for (const type of ['dataloading', 'movestart', 'idle'] as const)
      map.on(type, () => container.setAttribute('aria-busy', String(type !== 'idle')));
  };
  loadLibrary()
    .then(start)
    .catch(error => isClosed || props().onFailed(error));

  return () => {
    isClosed = true;
    clearTimeout(timeout);
    if (!open) return;
    open.isRemoved = true;
    open.map.remove();
  };
}
