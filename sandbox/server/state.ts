import { startAreas } from '../areas/all';
import { seedListings } from '../areas/myListings/seeds';
import { seedBookings } from '../areas/reservations/money';
import type { World } from '../world/records';
import type { Fault } from './faults';
import type { Entry } from './log';
import type { State } from './route';

declare module './route' {
  interface State {
    log: Entry[];
    faults: Fault[];
    /** What was wrong with the headers of the app's requests, each fault once. */
    headerFaults: Set<string>;
  }
}

/** Everything as it is at the start; a reset makes it anew. */
export function start(world: World, isBusy = false, answersOtherwise = false): State {
  const state = {
    world,
    log: [],
    faults: [],
    headerFaults: new Set<string>(),
    answersOtherwise,
    ...startAreas(world, isBusy),
  };
  seedListings(state);
  seedBookings(state);
  return state;
}
