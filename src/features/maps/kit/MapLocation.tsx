/*
 * Lets the user choose a point by moving the map under a fixed centre pin. A drag ends in
 * `settle`, which stores the new centre in the `pin` ref and reports it; when the parent passes
 * that point back as `location`, the ref already matches and no flight starts. A location that
 * differs from the ref came from elsewhere, so the map flies to it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { tone } from '#/components/theme/colors';
import { toPoint } from '#/domain/places/geo';
import { MapShape } from '#/platform/MapCanvas';
import type { Point, Region } from '#/platform/mapTypes';
import type { LatLon } from '#/services/placeService/client';
import { strings } from '#/services/texts';
import { DEFAULT_POINT } from '../location';
import { CentrePin } from '../widgets/picker/CentrePin';

type Props = {
  location?: LatLon;
  /** Called with the point that the user dragged to. */
  pinSetLocation: (location: { lat: number; lon: number }) => void;
  /** The name above the pin. */
  cityName?: string;
  /** A circle of `radius` metres is drawn around it. */
  centerPoint?: LatLon;
  radius?: number;
  /** Setting it moves the map back to the pin; `onCustomSearch` is then asked to clear it. */
  isCustomSearch?: boolean;
  onCustomSearch?: (isCustomSearch: false) => void;
  /** The map can't be moved meanwhile. */
  isKeyboardVisible?: boolean;
  mapHeight?: number;
  onLayout?: ViewProps['onLayout'];
};

const ZOOM = 14;
const METRES_A_DEGREE = 111_320;

/**
 * A ring of 64 different points; `step % 64` makes the 65th equal the first, since a GeoJSON ring
 * must be closed. A degree of longitude shrinks with the cosine of the latitude, so the x reach is
 * divided by it. For 400 metres at latitude 24.8 the reach is about 0.0036 degrees north and
 * 0.0040 degrees east.
 */
const circle = ([x, y]: Point, metres: number) =>
  Array.from({ length: 65 }, (_, step): Point => {
    const [angle, reach] = [((step % 64) / 32) * Math.PI, metres / METRES_A_DEGREE];
    return [x + (reach * Math.cos(angle)) / Math.cos((y * Math.PI) / 180), y + reach * Math.sin(angle)];
  });

/** A picker within a form. Dragging chooses a point; zooming leaves it where it is. */
export function MapLocation({
  location,
  pinSetLocation,
  cityName,
  centerPoint,
  radius = 0,
  isCustomSearch,
  onCustomSearch,
  isKeyboardVisible,
  mapHeight = 280,
  onLayout,
}: Props) {
  const map = useRef<MapHandle>(null);
  const [longitude, latitude] = toPoint(location) ?? DEFAULT_POINT;
  // The last point reported or flown to. As a ref it can be updated in `settle` before the parent
  // renders again.
  const pin = useRef<Point>([longitude, latitude]);
  const restingZoom = useRef(ZOOM);
  const [isDragging, setIsDragging] = useState(false);

  // An effect event sees the latest `onCustomSearch` without being a dependency, so a new callback
  // on a render doesn't start another flight.
  const moveToPin = useEffectEvent(() => {
    map.current?.flyTo(pin.current, { duration: 1200 });
    onCustomSearch?.(false);
  });
  // Does nothing on mount, when the ref holds this same point, nor after a drag whose point comes
  // back unchanged.
  useEffect(() => {
    if (pin.current[0] === longitude && pin.current[1] === latitude) return;
    pin.current = [longitude, latitude];
    moveToPin();
  }, [longitude, latitude]);
  // Reacts to the change to true, so the parent has to clear the flag before a second search can
  // move the map.
  useEffect(() => {
    if (isCustomSearch) moveToPin();
  }, [isCustomSearch]);

  // Flights started by code end here too and must not be reported as a choice. The dragging state
  // is cleared before the early returns, or the pin would keep its loading text after a zoom.
  const settle = ({ center, zoom, isUserInteraction }: Region) => {
    // Compared with the zoom at the last rest: from 14 to 14.005 is still a drag, from 14 to 14.5
    // is a zoom, and any shift of the centre that came with it is undone.
    const hasZoomed = Math.abs(zoom - restingZoom.current) > 0.01;
    restingZoom.current = zoom;
    setIsDragging(false);
    if (!isUserInteraction) return;
    if (hasZoomed) return map.current?.flyTo(pin.current, { duration: 200 });
    pin.current = center;
    pinSetLocation({ lat: center[1], lon: center[0] });
  };

  const middle = toPoint(centerPoint);
  return (
    <View
      onLayout={onLayout}
      style={{ height: mapHeight, pointerEvents: isKeyboardVisible ? 'none' : 'auto' }}
    >
      <MapView
        ref={map}
        camera={{ center: [longitude, latitude], zoom: ZOOM }}
        onGesture={() => setIsDragging(true)}
        onMoved={settle}
        shapes={
          middle ? (
            <MapShape
              data={{ type: 'Polygon', coordinates: [circle(middle, radius)] }}
              layers={[
                { type: 'fill', color: tone.green, opacity: 0.12 },
                { type: 'line', color: tone.green, opacity: 0.5, width: 1.5 },
              ]}
            />
          ) : null
        }
      >
        <CentrePin name={cityName && isDragging ? strings('app.loading') : cityName} />
      </MapView>
    </View>
  );
}
