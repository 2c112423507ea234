import { useState } from 'react';
import type { Point } from '#/platform/mapTypes';
import type { Place } from '#/services/placeService/client';
import { getAddressFromLatLong } from '#/services/placeService/mapService';
import { useNewest } from './useNewest';

/** The point that a user picks on a map, with its name. */
export function usePickedPoint(initial?: Place) {
  const [picked, setPicked] = useState(initial);
  /** How near the user has last looked; undefined until the map was moved. */
  const [zoom, setZoom] = useState<number>();
  const begin = useNewest();

  /** Takes a place that has its name already: a saved one, or a search result. */
  const hold = (place: Place) => {
    begin();
    setPicked(place);
  };

  /** Takes the point where the map came to rest. It counts at once; its address follows if the lookup succeeds. */
  const follow = async (point: Point, nearness = zoom) => {
    const isNewest = begin();
    setZoom(nearness);
    setPicked({ point });
    const found = await getAddressFromLatLong({ lon: point[0], lat: point[1] }).catch(() => undefined);
    if (found && isNewest()) setPicked({ point, name: found.address });
  };

  return { point: picked?.point, name: picked?.name ?? '', zoom, hold, follow };
}
