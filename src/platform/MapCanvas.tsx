import {
  createContext,
  type MouseEvent,
  use,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  moveCamera,
  type OpenMap,
  openMap,
  regionOf,
  removeShape,
  setShapeData,
  setShapeLayers,
} from './browserMap';
import { styleLayers } from './mapLayers';
import type { MapCanvasProps, MapMarkerProps, MapShapeProps, Point, ShapeProperties } from './mapTypes';

/** The little that we need of the library's style sheet. */
const CSS = `
.maplibregl-canvas, .maplibregl-marker { position: absolute; top: 0; left: 0 }
.maplibregl-interactive { touch-action: none; cursor: grab }
.maplibregl-marker { display: flex; width: max-content; will-change: transform; user-select: none; pointer-events: none }
.maplibregl-marker > button { all: unset; display: flex; outline: revert; cursor: pointer; pointer-events: auto }
.maplibregl-marker > button::before { content: ''; position: absolute; inset: min(0px, 50% - 22px) }
.maplibregl-ctrl-attrib { position: absolute; bottom: 0; right: 0; padding: 0 4px; font: 10px sans-serif; background: #FFFC }
.maplibregl-ctrl-attrib-button, .maplibregl-attrib-empty { display: none }`;
const FRAME = { position: 'absolute', inset: 0, overflow: 'clip', isolation: 'isolate' } as const;

const MapContext = createContext<OpenMap | undefined>(undefined);
/** Markers and shapes are rendered only inside an open map. */
const useOpenMap = () => use(MapContext) as OpenMap;

/** The bare map. Screens use `MapView`. */
export function MapCanvas({ ref, children, ...props }: MapCanvasProps) {
  const { minZoom, maxZoom } = props;
  const frame = useRef<HTMLDivElement>(null);
  const [open, setOpen] = useState<OpenMap>();
  const latest = useEffectEvent(() => props);

  useEffect(() => openMap(frame.current as HTMLDivElement, () => latest(), setOpen), []);
  useImperativeHandle(ref, () => ({ move: move => open && moveCamera(open.map, move) }));
  useEffect(() => {
    if (open) latest().onReady(regionOf(open.map));
  }, [open]);
  useEffect(() => {
    if (open && open.map.getMinZoom() !== minZoom) open.map.setMinZoom(minZoom);
    if (open && open.map.getMaxZoom() !== maxZoom) open.map.setMaxZoom(maxZoom);
  }, [open, minZoom, maxZoom]);

  return (
    <>
      <style href="map" precedence="default">
        {CSS}
      </style>
      <div ref={frame} aria-busy data-testid="map" style={FRAME} />
      {open ? <MapContext value={open}>{children}</MapContext> : null}
    </>
  );
}

/** How far the pointer may travel, in pixels, before a click counts as a drag of the map. */
const CLICK_TOLERANCE = 4;

/** A view that stands on a point of the map. */
export function MapMarker({
  point: [longitude, latitude],
  label,
  anchor = 'bottom',
  zIndex = 0,
  isSelected,
  onPress,
  onDragEnd,
  testID,
  children,
}: MapMarkerProps) {
  const { map, library } = useOpenMap();
  const element = useRef<HTMLDivElement>(null);
  const pressedAt = useRef({ x: 0, y: 0 });

  const draggable = Boolean(onDragEnd);
  const drop = useEffectEvent((point: Point) => onDragEnd?.(point));

  useEffect(() => {
    const marker = new library.Marker({ element: element.current as HTMLDivElement, anchor, draggable });
    marker.on('dragend', () => drop(marker.getLngLat().toArray()));
    marker.setLngLat([longitude, latitude]).addTo(map);
    return () => void marker.remove();
  }, [map, library, anchor, draggable, longitude, latitude]);

  const onPointerDown = ({ clientX, clientY }: MouseEvent) => {
    pressedAt.current = { x: clientX, y: clientY };
  };
  // `detail` counts the clicks in a row, and is 0 for the keyboard.
  const onClick = ({ detail, clientX, clientY }: MouseEvent) => {
    const travelled = Math.hypot(clientX - pressedAt.current.x, clientY - pressedAt.current.y);
    if (detail === 0 || (detail === 1 && travelled <= CLICK_TOLERANCE)) onPress?.();
  };

  // The library moves the inner element into the map; the outer one stays, for React to remove.
  return (
    <div hidden>
      <div ref={element} role="none" style={draggable ? { zIndex, pointerEvents: 'auto' } : { zIndex }}>
        {onPress ? (
          <button
            type="button"
            aria-label={label}
            aria-pressed={isSelected}
            data-testid={testID}
            onPointerDown={onPointerDown}
            onClick={onClick}
          >
            {children}
          </button>
        ) : (
          <div role="img" aria-label={label} data-testid={testID}>
            {children}
          </div>
        )}
      </div>
    </div>
  );
}

/** Fills and lines from GeoJSON. The map draws them itself, so thousands of outlines are no burden. */
export function MapShape({ id, data, layers, onPress }: MapShapeProps) {
  const open = useOpenMap();
  const ownId = useId();
  const source = id ?? ownId;
  // As text, so that equal layers in a new list aren't drawn again.
  const layersText = JSON.stringify(styleLayers(source, layers));
  const press = useEffectEvent((properties: ShapeProperties) => onPress?.(properties));
  const isPressable = Boolean(onPress);

  useEffect(() => () => removeShape(open, source), [open, source]);
  useEffect(() => setShapeData(open.map, source, data), [open, source, data]);
  useEffect(() => setShapeLayers(open.map, source, JSON.parse(layersText)), [open, source, layersText]);
  useEffect(() => {
    if (!isPressable) return;
    open.pressHandlers.set(source, properties => press(properties));
    return () => void open.pressHandlers.delete(source);
  }, [open, source, isPressable]);

  return null;
}
