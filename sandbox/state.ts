import { startAccounts } from './accounts';
import { startContent } from './content';
import type { Fault } from './faults';
import { startLedger } from './ledger';
import type { Entry } from './log';
import { startMarket } from './market';
import { startMarks } from './marks';
import { startRequirements } from './requirements';
import type { World } from './world/world';

/** All that changes while the back end runs; a reset makes it anew. The world itself stays as it is. */
export const start = (world: World) => ({
  world,
  log: [] as Entry[],
  faults: [] as Fault[],
  ...startAccounts(),
  ...startContent(),
  ...startLedger(),
  ...startMarket(),
  ...startMarks(),
  ...startRequirements(),
});

export type State = ReturnType<typeof start>;
