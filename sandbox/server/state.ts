import { startContent } from '../areas/content/content';
import { startMarket } from '../areas/home/market';
import { startSearches } from '../areas/places/searches';
import { startRequirements } from '../areas/requirements/requirements';
import { startMarks } from '../areas/saved/marks';
import { startAccounts } from '../areas/session/accounts';
import { startLedger } from '../areas/wallet/ledger';
import type { World } from '../world/records';
import type { Fault } from './faults';
import type { Entry } from './log';
import type { State } from './route';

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
