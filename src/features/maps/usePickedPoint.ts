import { useEffect, useState } from 'react';
import type { Point } from '#/platform/mapTypes';
import type { Place } from '#/services/placeService/client';
import { getAddressFromLatLong } from '#/services/placeService/mapService';

/** The point that a user picks on a map, with its name. */
export function usePickedPoint(initial?: Place) {
  const [picked, setPicked] = useState(initial);
  /** How near the user has last looked; undefined until the map was moved. */
  const [zoom, setZoom] = useState<number>();
  /** What has become of the name of a point that has none yet. */
  const [lookup, setLookup] = useState<'runs' | 'failed'>();

  /** Takes a place that has its name already: a saved one, or a search result. */
  const hold = (place: Place) => {
    setPicked(place);
    setLookup(undefined);
  };

  /** Takes the point where the map came to rest. It counts at once; its address follows if the lookup succeeds. */
  const follow = (point: Point, nearness = zoom) => {
    setZoom(nearness);
    setPicked({ point });
    setLookup('runs');
  };

  const point = picked?.point;
  // Begins anew if the page was out of sight meanwhile.
  useEffect(() => {
    if (!point || lookup !== 'runs') return;
    let isNewest = true;
    getAddressFromLatLong({ lon: point[0], lat: point[1] }).then(
      ({ address }) => {
        if (!isNewest) return;
        setPicked({ point, name: address });
        setLookup(undefined);
      },
      () => isNewest && setLookup('failed'),
    );
    return () => {
      isNewest = false;
    };
  }, [point, lookup]);

  return {
    point,
    name: picked?.name ?? '',
    isNaming: lookup === 'runs',
    /** Looks a name up again that could not be found out. */
    retry: () => setLookup(held => held && 'runs'),
    zoom,
    hold,
    follow,
  };
}
