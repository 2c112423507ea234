import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { type MapHandle, MapView } from '#/components/map/MapView';
import type { Point } from '#/platform/mapTypes';
import { CentrePin } from './CentrePin';

type Props = {
  /** The name above the pin. */
  cityName?: string;
  /** The map jumps there when it changes. */
  centerCordinates?: Point;
  /** How near the map begins. */
  zoom?: number;
  /** Called with the centre and the zoom after each move by the user; the map's own jumps are not reported. */
  handlelocationCords: (center: Point, zoom: number) => void;
  children?: ReactNode;
};

const START: Point = [46.80237, 24.57506];

/** A map that the user moves under a fixed pin. It fills its parent. */
export function MapBoxMapComponent({
  cityName,
  centerCordinates = START,
  zoom = 14,
  handlelocationCords,
  children,
}: Props) {
  const map = useRef<MapHandle>(null);
  const shown = useRef(centerCordinates);
  const [longitude, latitude] = centerCordinates;
  useEffect(() => {
    // A jump to where the user has just left the map would cut off their next gesture.
    if (shown.current[0] === longitude && shown.current[1] === latitude) return;
    shown.current = [longitude, latitude];
    map.current?.flyTo(shown.current, { duration: 0 });
  }, [longitude, latitude]);

  return (
    <MapView
      ref={map}
      camera={{ center: centerCordinates, zoom }}
      onGesture={Keyboard.dismiss}
      onPress={Keyboard.dismiss}
      onMoved={({ center, zoom, isUserInteraction }) => {
        if (!isUserInteraction) return;
        shown.current = center;
        handlelocationCords(center, zoom);
      }}
    >
      <CentrePin name={cityName} />
      {children}
    </MapView>
  );
}
