/*
 * Puts together one fresh state from the given world, an empty log, no faults and what the start
 * functions return. The world is passed on, not copied, so changes to it outlast a new start. Of
 * equal keys, the later spread wins.
 */
import { startAccounts } from './accounts';
import { startContent } from './content';
import type { Fault } from './faults';
import { startLedger } from './ledger';
import type { Entry } from './log';
import { startMarket } from './market';
import { startMarks } from './marks';
import { startRequirements } from './requirements';
import type { State } from './route';
import { startSearches } from './searches';
import type { World } from './world/records';

declare module './route' {
  interface State {
    log: Entry[];
    faults: Fault[];
  }
}

/** Everything as it is at the start; a reset makes it anew. */
export const start = (world: World): State => ({
  world,
  log: [],
  faults: [],
  ...startAccounts(),
  ...startContent(),
  ...startLedger(),
  ...startMarket(),
  ...startMarks(),
  ...startRequirements(),
  ...startSearches(),
});
