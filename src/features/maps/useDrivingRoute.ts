import { useState } from 'react';
import type { Point } from '#/platform/mapTypes';
import type { Directions, Place, Route } from '#/services/placeService/client';
import type { PlaceKind } from './placeKinds';
import { useNewest } from './useNewest';

/** A nearby place has a kind; a search result and the user's position have none. */
export type Destination = Place & { kind?: PlaceKind };
export type ShownRoute = Route & { to: Destination };

type Options = {
  onRoute?: (route: Route) => void;
  /** `status` is absent when no response came. */
  onFailed?: (status?: number) => void;
  /** What a failure leaves on the map: the new destination, or the previous route, but never both. */
  keeps?: 'destination' | 'route';
};
type State = { destination?: Destination; route?: ShownRoute; isLoading?: boolean };

/** The driving route to the destination that was chosen last. The previous route stays until the next arrives. */
export function useDrivingRoute(from: Point, directions: Directions, options: Options = {}) {
  const [state, setState] = useState<State>({});
  const begin = useNewest();

  const driveTo = async (destination: Destination) => {
    const isNewest = begin();
    setState(({ route }) => ({ destination, route, isLoading: true }));
    const result = await directions(from, destination.point).catch(() => undefined);
    if (!isNewest()) return;
    if (result && 'line' in result) {
      setState({ destination, route: { ...result, to: destination } });
      options.onRoute?.(result);
    } else {
      setState(({ route }) => ({
        route: options.keeps === 'route' ? route : undefined,
        destination: options.keeps === 'destination' ? destination : undefined,
      }));
      options.onFailed?.(result?.status);
    }
  };

  const clear = () => {
    begin();
    setState({});
  };

  return { ...state, driveTo, clear };
}
