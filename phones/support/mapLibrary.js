// A stand-in for the native map: it loads at once, its camera jumps, and markers are plain views.
// Like the library's Kotlin, it refuses positions off the globe and keys that are present without a value.
const { createContext, createElement, use, useEffect, useImperativeHandle, useRef } = require('react');

const MapContext = createContext();

let failsNext = false;
/** For tests: the next map's style doesn't load. */
function failNextMap() {
  failsNext = true;
}

function checkPoint([longitude, latitude]) {
  if (!Number.isFinite(longitude) || !Number.isFinite(latitude) || Math.abs(latitude) > 90)
    throw new Error(`Not a position: ${longitude}, ${latitude}`);
}

const LEVEL = { bearing: 0, pitch: 0 };

/** What a phone-sized map shows after a camera stop. */
function viewAfter(stop, before) {
  for (const [key, value] of Object.entries(stop)) if (value == null) throw new Error(`${key} has no value`);
  if (stop.bounds) {
    const [west, south, east, north] = stop.bounds;
    [stop.bounds.slice(0, 2), stop.bounds.slice(2)].forEach(checkPoint);
    if (north < south || east < west) throw new Error(`Bounds in the wrong order: ${stop.bounds}`);
    const zoom = Math.min(20, Math.log2(270 / Math.max(east - west, north - south)));
    return { ...LEVEL, center: [(west + east) / 2, (south + north) / 2], zoom, bounds: stop.bounds };
  }
  const { center, zoom = before.zoom } = stop;
  checkPoint(center);
  const reach = 135 / 2 ** zoom;
  return {
    ...LEVEL,
    center,
    zoom,
    bounds: [center[0] - reach, center[1] - reach, center[0] + reach, center[1] + reach],
  };
}

function MapView({ ref, children, ...props }) {
  const map = useRef({}).current;
  useEffect(() => void Object.assign(map, { props }));
  useImperativeHandle(ref, () => ({ getViewState: async () => map.view }));
  useEffect(() => {
    map.props[failsNext ? 'onDidFailLoadingMap' : 'onDidFinishLoadingStyle']();
    failsNext = false;
  }, [map]);
  return createElement(MapContext, { value: map }, createElement('MapView', props, children));
}

function Camera({ ref, initialViewState }) {
  const map = use(MapContext);
  useEffect(() => {
    map.view ??= viewAfter(initialViewState, {});
  });
  // iPhones take a map away that React hides, and build another one when it shows again.
  useEffect(() => () => void delete map.view, [map]);
  useImperativeHandle(ref, () => ({
    setStop(stop) {
      map.view = viewAfter(stop, map.view);
      const nativeEvent = { ...map.view, userInteraction: false };
      return Promise.resolve().then(() => map.props.onRegionDidChange({ nativeEvent }));
    },
  }));
  return null;
}

function Marker({ onPress, ...props }) {
  checkPoint(props.lngLat);
  return createElement('MapMarker', { ...props, onPress: () => onPress?.({ stopPropagation() {} }) });
}

module.exports = {
  Map: MapView,
  Camera,
  Marker,
  ViewAnnotation: Marker,
  GeoJSONSource: 'MapSource',
  Layer: 'MapLayer',
  failNextMap,
};
