import type { Feature, FeatureCollection, Geometry } from 'geojson';
import type { ReactElement, ReactNode, Ref } from 'react';
import type { ShapeLayer } from './mapLayers';

export type Point = [longitude: number, latitude: number];
export type Bounds = [west: number, south: number, east: number, north: number];
/** Room to keep free at the map's edges, in points. A map is never mirrored, so its sides are left and right. */
export type Padding = { top: number; right: number; bottom: number; left: number };

export type Camera = { center: Point; zoom: number; pitch?: number } | { bounds: Bounds; padding: Padding };
export type CameraMove = ({ center: Point; zoom?: number } | { bounds: Bounds }) & {
  padding: Padding;
  duration: number;
};

/** What the map shows once its camera has come to rest. */
export type Region = { center: Point; zoom: number; bounds: Bounds; isUserInteraction: boolean };

export type MapCanvasHandle = { move: (move: CameraMove) => void };

export type MapCanvasProps = {
  /** Usable after `onReady`. */
  ref?: Ref<MapCanvasHandle>;
  /** The address of a MapLibre style. */
  mapStyle: string;
  label: string;
  /** Read once, like the style and the gestures. */
  camera: Camera;
  gestures: boolean;
  rotates: boolean;
  minZoom: number;
  maxZoom: number;
  maxBounds?: Bounds;
  onReady: (region: Region) => void;
  onGesture?: () => void;
  onMoved: (region: Region) => void;
  onPress?: (point: Point) => void;
  onFailed: (error: unknown) => void;
  /** `MapShape`s and `MapMarker`s. */
  children?: ReactNode;
};

export type MapMarkerProps = {
  point: Point;
  /** What a screen reader calls the marker. */
  label: string;
  /** The part of the marker that stands on the point; its bottom by default. */
  anchor?: 'bottom' | 'center' | 'top';
  /** A whole number; higher markers lie over lower ones. */
  zIndex?: number;
  isSelected?: boolean;
  /** Makes the marker a button. A double tap counts once and doesn't zoom the map. */
  onPress?: () => void;
  /** Lets the user drag the marker, on phones after a long press. */
  onDragEnd?: (point: Point) => void;
  testID?: string;
  children: ReactElement;
};

export type ShapeProperties = Record<string, unknown>;

export type MapShapeProps = {
  /** Unique on its map; generated when absent. */
  id?: string;
  /** Keep it the same object between renders: a new one is cut into tiles again. */
  data: FeatureCollection | Feature | Geometry;
  /** Drawn in this order, over the shapes that were mounted earlier. */
  layers: readonly ShapeLayer[];
  /** Called with the properties of the topmost feature under a tap. */
  onPress?: (properties: ShapeProperties) => void;
};
