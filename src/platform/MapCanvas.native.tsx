import * as MapLibre from '@maplibre/maplibre-react-native';
import { useId, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { styleLayers } from './mapLayers';
import type { MapCanvasProps, MapMarkerProps, MapShapeProps, Region } from './mapTypes';

const regionOf = ({ center, zoom, bounds }: MapLibre.ViewState, isUserInteraction = false): Region => ({
  center,
  zoom,
  bounds,
  isUserInteraction,
});

/** The bare map. Screens use `MapView`. */
export function MapCanvas({
  ref,
  mapStyle,
  label,
  camera,
  gestures,
  rotates,
  minZoom,
  maxZoom,
  maxBounds,
  onReady,
  onGesture,
  onMoved,
  onPress,
  onFailed,
  children,
}: MapCanvasProps) {
  const map = useRef<MapLibre.MapRef>(null);
  const cameraRef = useRef<MapLibre.CameraRef>(null);
  // Where the map stands. Phones read it when they build the map: iPhones do so again after React has hidden it.
  const [stand, setStand] = useState<MapLibre.InitialViewState>(camera);
  const [hasStyle, setHasStyle] = useState(false);

  useImperativeHandle(ref, () => ({
    move: move => void cameraRef.current?.setStop({ ...move, easing: 'fly' }),
  }));

  const onStyleLoaded = () => {
    setHasStyle(true);
    map.current?.getViewState().then(view => onReady(regionOf(view)), onFailed);
  };

  return (
    <MapLibre.Map
      ref={map}
      testID="map"
      accessibilityLabel={label}
      mapStyle={mapStyle}
      // A surface view ignores rounded corners and page transitions.
      androidView="texture"
      logo={false}
      compass={false}
      dragPan={gestures}
      touchZoom={gestures}
      doubleTapZoom={gestures}
      doubleTapHoldZoom={gestures}
      touchRotate={rotates}
      touchPitch={false}
      onDidFinishLoadingStyle={onStyleLoaded}
      onDidFailLoadingMap={() => hasStyle || onFailed(new Error('The map style did not load'))}
      onRegionWillChange={({ nativeEvent }) => nativeEvent.userInteraction && onGesture?.()}
      onRegionDidChange={({ nativeEvent }) => {
        if (!hasStyle) return;
        const { center, zoom, bearing, pitch } = nativeEvent;
        setStand({ center, zoom, bearing, pitch });
        onMoved(regionOf(nativeEvent, nativeEvent.userInteraction));
      }}
      onPress={({ nativeEvent }) => onPress?.(nativeEvent.lngLat)}
    >
      <MapLibre.Camera
        ref={cameraRef}
        initialViewState={stand}
        minZoom={minZoom}
        maxZoom={maxZoom}
        maxBounds={maxBounds}
      />
      {hasStyle ? children : null}
    </MapLibre.Map>
  );
}

const TAP_TOLERANCE = 8;
/** Longer than the library waits for a second tap before it reports the first. */
const TAP_MS = 500;
let lastTapAt = 0;
const noteTap = () => {
  lastTapAt = Date.now();
};
const isRecent = (time: number) => Date.now() - time < TAP_MS;

/**
 * Where markers overlap on Android, the library reports a tap on the oldest one, not on the topmost. So each marker
 * reads its own touches, and the library's report counts only when no marker has noticed the tap. `Pressable` can't
 * do this: it measures where the layout put the view, not where the map moved it.
 */
function useMarkerTap(onPress?: () => void) {
  const start = useRef({ x: 0, y: 0 });
  const ownTapAt = useRef(0);
  return {
    onLibraryPress() {
      if (isRecent(lastTapAt)) return;
      ownTapAt.current = Date.now();
      onPress?.();
    },
    onTouchStart({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      start.current = { x: pageX, y: pageY };
    },
    onTouchEnd({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      if (!onPress || Math.hypot(pageX - start.current.x, pageY - start.current.y) > TAP_TOLERANCE) return;
      const isSecondTap = isRecent(ownTapAt.current);
      noteTap();
      ownTapAt.current = lastTapAt;
      if (!isSecondTap) onPress();
    },
  };
}

/** A view that stands on a point of the map. */
export function MapMarker({
  point,
  label,
  anchor = 'bottom',
  zIndex = 0,
  isSelected,
  onPress,
  onDragEnd,
  testID,
  children,
}: MapMarkerProps) {
  const { onLibraryPress, ...touches } = useMarkerTap(onPress);
  // On iOS, VoiceOver finds the library's own view around the content. The title names that view, and opens no
  // callout.
  const named = { title: label };
  // Only an annotation can be dragged; Android draws it once, as a picture.
  if (onDragEnd)
    return (
      <MapLibre.ViewAnnotation
        {...named}
        lngLat={point}
        anchor={anchor}
        draggable
        onDragEnd={({ nativeEvent }) => onDragEnd(nativeEvent.lngLat)}
      >
        {children}
      </MapLibre.ViewAnnotation>
    );
  return (
    <MapLibre.Marker
      {...named}
      lngLat={point}
      anchor={anchor}
      style={{ zIndex }}
      onPress={event => {
        // Without this, the event would bubble up to the map's own `onPress`.
        event.stopPropagation();
        onLibraryPress();
      }}
    >
      <View
        accessible
        role={onPress ? 'button' : 'img'}
        aria-label={label}
        aria-selected={isSelected}
        accessibilityActions={onPress && [{ name: 'activate' }]}
        onAccessibilityAction={onPress}
        testID={testID}
        {...touches}
      >
        {children}
      </View>
    </MapLibre.Marker>
  );
}

/**
 * Only what lies right under the finger counts. The values are not 0, because iOS takes 0 for "not set" and then uses
 * the library's box of 44 points: a tap near a border might pick the neighbour.
 */
const HITBOX = { top: 1, right: 1, bottom: 1, left: 1 };

/** Fills and lines from GeoJSON. The map draws them itself, so thousands of outlines are no burden. */
export function MapShape({ id, data, layers, onPress }: MapShapeProps) {
  const ownId = useId();
  const source = id ?? ownId;
  // The library would turn an object into JSON on every render.
  const json = useMemo(() => JSON.stringify(data), [data]);
  return (
    <MapLibre.GeoJSONSource
      key={source}
      id={source}
      data={json}
      hitbox={HITBOX}
      onPress={
        onPress &&
        (event => {
          event.stopPropagation();
          onPress(event.nativeEvent.features[0]?.properties ?? {});
        })
      }
    >
      {styleLayers(source, layers).map(layer => (
        <MapLibre.Layer key={layer.id} {...(layer as MapLibre.LayerProps)} />
      ))}
    </MapLibre.GeoJSONSource>
  );
}
