import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { PressProps } from '#/components/buttons/Press';
import { useIsNear } from '#/components/pictures/Near';
import { tone } from '#/components/theme/colors';
import { MapCanvas } from '#/platform/MapCanvas';
import type {
  Bounds,
  Camera,
  CameraMove,
  MapCanvasHandle,
  Padding,
  Point,
  Region,
} from '#/platform/mapTypes';
import { mapStyleAddress } from '#/services/address';
import { customLogger } from '#/services/log';
import { strings } from '#/services/texts';
import { MapFailure } from './MapFailure';

/** One number for all four sides, or some sides. */
type Inset = number | Partial<Padding>;
type MoveOptions = { duration?: number; padding?: Inset };

/** A move that is asked for before the map has loaded is made once it has. */
export type MapHandle = {
  /** Without a zoom, the map keeps its own. */
  flyTo: (center: Point, options?: MoveOptions & { zoom?: number }) => void;
  fit: (bounds: Bounds, options?: MoveOptions) => void;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Where the map starts; later moves go through the ref. */
  camera: { center: Point; zoom: number; pitch?: number } | { bounds: Bounds; padding?: Inset };
  /** `MapShape`s, or components that render them. */
  shapes?: ReactNode;
  /** `MapMarker`s, or components that render them. */
  markers?: ReactNode;
  /** False for a still map, such as a preview within a scrolling page. */
  gestures?: boolean;
  /** Two fingers turn the map. */
  rotates?: boolean;
  minZoom?: number;
  maxZoom?: number;
  maxBounds?: Bounds;
  /** The map has loaded, at first or after a retry. */
  onReady?: (region: Region) => void;
  /** The user has begun to move the map. */
  onGesture?: () => void;
  /** The camera has come to rest after a gesture or a move. */
  onMoved?: (region: Region) => void;
  /** A tap that hit no marker and no pressable shape. */
  onPress?: (point: Point) => void;
  /** The button below the retry when the map can't load, such as the way back to a list. */
  wayBack?: PressProps;
  /** The map fills its parent unless this gives it a size. */
  style?: StyleProp<ViewStyle>;
  /** Controls that lie over the map; they are hidden while its failure shows. */
  children?: ReactNode;
};

const MOVE_DURATION = 600;
const FIT_PADDING = 32;

const paddingOf = (inset: Inset): Padding =>
  typeof inset === 'number'
    ? { top: inset, right: inset, bottom: inset, left: inset }
    : { top: 0, right: 0, bottom: 0, left: 0, ...inset };

/**
 * The app's map: the base map in the user's language, with shapes and markers on it. Shapes are drawn by the map itself and
 * may be many; markers are views with a name for screen readers, for dozens at most.
 */
export function MapView({
  ref,
  camera,
  shapes,
  markers,
  gestures = true,
  rotates = false,
  minZoom = 3,
  maxZoom = 20,
  maxBounds,
  onReady,
  onGesture,
  onMoved,
  onPress,
  wayBack,
  style,
  children,
}: MapViewProps) {
  const canvas = useRef<MapCanvasHandle>(null);
  const isReady = useRef(false);
  const waitingMove = useRef<CameraMove>(undefined);
  const [hasFailed, setHasFailed] = useState(false);
  const isMotionReduced = useReducedMotion();
  const isNear = useIsNear();

  const move = (next: CameraMove) => {
    if (isReady.current) canvas.current?.move(isMotionReduced ? { ...next, duration: 0 } : next);
    else waitingMove.current = next;
  };
  useImperativeHandle(ref, () => ({
    flyTo: (center, { zoom, duration = MOVE_DURATION, padding = 0 } = {}) =>
      move({ center, ...(zoom !== undefined && { zoom }), duration, padding: paddingOf(padding) }),
    fit: (bounds, { duration = MOVE_DURATION, padding = FIT_PADDING } = {}) =>
      move({ bounds, duration, padding: paddingOf(padding) }),
  }));

  const handleReady = (region: Region) => {
    const waiting = waitingMove.current;
    waitingMove.current = undefined;
    isReady.current = true;
    onReady?.(region);
    if (waiting) move({ ...waiting, duration: 0 });
  };
  const handleFailure = (error: unknown) => {
    customLogger('map', error);
    isReady.current = false;
    setHasFailed(true);
  };

  const start: Camera =
    'bounds' in camera
      ? { bounds: camera.bounds, padding: paddingOf(camera.padding ?? FIT_PADDING) }
      : camera;
  return (
    <View style={[styles.map, style]}>
      {hasFailed ? (
        <MapFailure onRetry={() => setHasFailed(false)} wayBack={wayBack} />
      ) : (
        <>
          {isNear ? (
            <MapCanvas
              ref={canvas}
              mapStyle={mapStyleAddress()}
              label={strings('mapView.label')}
              camera={start}
              gestures={gestures}
              rotates={rotates}
              onGesture={onGesture}
              minZoom={minZoom}
              maxZoom={maxZoom}
              maxBounds={maxBounds}
              onReady={handleReady}
              onMoved={region => onMoved?.(region)}
              onPress={onPress}
              onFailed={handleFailure}
            >
              {shapes}
              {markers}
            </MapCanvas>
          ) : null}
          {children}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flexGrow: 1, overflow: 'hidden', backgroundColor: tone.mist },
});
