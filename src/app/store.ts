import { persistReducer, persistStore } from 'redux-persist';
import type { PersistMigrate } from 'redux-persist/es/types';
import { kitServices } from '#/features/session/kitServices';
import {
  holdsPerson,
  RECORD,
  readOthers,
  readRecord,
  recordFound,
  recordHeard,
  unpack,
  writeRecord,
} from '#/features/session/record';
import { tokensOf } from '#/features/session/session';
import { onLeave } from '#/platform/life';
import { isShared, onOthersWrite, readLate, remove } from '#/platform/storage';
import { withoutNulls } from '#/services/readAnswer';
import { beforeRestart } from '#/services/restart';
import type { AppState } from '#/state/actions';
import { type AppStore, makeStore } from '#/state/store';
import { slices, watchers } from './features';
import { upgrade, VERSION } from './recordSteps';

/** The slices that survive a restart. */
const PERSISTED: (keyof AppState)[] = [
  'muhakatatInfoReducer',
  'personalizeDataReducer',
  'userInfoReducer',
  'searchRevamapReducer',
  'filterReducer',
  'recentSearchReducer',
  'firebaseReducer',
  'userProfileReducer',
  'userFeedbackReducer',
  'userFlagReducer',
  'tavrikFlagReducer',
  'loginReducer',
  'unsettledReducer',
  'typedStepsReducer',
];

/** All tabs of a browser add entries to these slices. */
const SHARED: (keyof AppState)[] = ['unsettledReducer', 'personalizeDataReducer'];
/** Each entry of these slices names its user, so it stays when somebody signs in or out. */
const LASTING: (keyof AppState)[] = ['unsettledReducer'];

for (const name of PERSISTED)
  if ((slices as Record<string, { perSubject?: unknown }>)[name]?.perSubject)
    throw new Error(`${name} survives a restart, so nothing in it can be kept per subject`);

/** Removes `null` from the records inside a stored slice, but keeps the slice's own fields that are `null`. */
const cleaned = (state: object) =>
  Object.fromEntries(Object.entries(state ?? {}).map(([field, value]) => [field, withoutNulls(value, true)]));

/**
 * Restores a stored slice, with its transient fields reset. What an older version did not store starts as in a new
 * installation.
 */
const restart = (name: string, state: object) => ({
  ...slices[name as keyof typeof slices]?.(),
  // Saved marks go back to the server as they are stored, `null` included.
  ...(name === 'personalizeDataReducer' ? state : cleaned(state)),
  ...slices[name as keyof typeof slices]?.restart,
});

const migrate: PersistMigrate = async (stored, version) => {
  const held = await upgrade(stored, version);
  return (
    held &&
    (Object.fromEntries(Object.entries(held).map(([name, state]) => [name, restart(name, state)])) as never)
  );
};

const record = {
  key: RECORD,
  keyPrefix: '',
  whitelist: PERSISTED,
  version: VERSION,
  migrate,
  // No time-out: after one, redux-persist would take slow storage for empty, and write over it.
  timeout: 0,
  // A phone encrypts the whole record at each write, so it stores changes that come together in one write. In a browser a write
  // is cheap, and other tabs read the record.
  throttle: isShared ? 0 : 500,
};

/**
 * Money may depend on these slices, and the session on its refresh token, which the server accepts only once. The app may end at
 * any moment, so it stores them at once. By itself, redux-persist takes one slice at each tick of a timer and stores them all
 * after the last one, seconds later. When the user leaves the app, it also stores what still waits.
 */
const URGENT: (keyof AppState)[] = ['unsettledReducer'];
const urgent = (state: AppState) => [tokensOf(state).refresh, ...URGENT.map(name => state[name])];

/** Creates the only store of the app, and begins to restore the stored slices. */
export function configureStore() {
  async function setItem(name: string, value: string) {
    if (await writeRecord(value, SHARED, LASTING)) return;
    const { sessions, isExpired } = store.getState().answers;
    const isSignedIn = Boolean(tokensOf(store.getState()).refresh);
    const hasLeft = sessions > 0 && !isExpired;
    if (!isSignedIn && !(holdsPerson() ?? hasLeft)) return;
    // Somebody may sign in while the phone keeps the old record back. Their new record then takes over the open orders and a
    // guest's marks from the old one, at the latest when they sign out. Open orders are urgent, so the app stores the whole new
    // record with them.
    const late = await readLate(name);
    const found = late && (await migrate(unpack(late) as never, VERSION));
    if (found) store.dispatch(recordFound(found as Partial<AppState>));
    else if (late === null) await writeRecord(value);
    else if (!isSignedIn) {
      // The stored record may belong to a user who has signed out, and would sign them in again. So the app deletes it, even if
      // the phone still keeps it back. This also makes room for the new record.
      await remove(name);
      await writeRecord(value);
    }
  }
  const storage = { getItem: readRecord, setItem, removeItem: remove };
  const store: AppStore = makeStore({ slices, watchers }, kitServices, root =>
    persistReducer({ ...record, storage }, root),
  );
  // This tab stores what it takes over from the other tab. It waits first, because the other tab may still be writing.
  const hear = async () => store.dispatch(recordHeard(await readOthers()));
  onOthersWrite(RECORD, () => setTimeout(hear, 500));
  const persistor = persistStore(store);
  let stored = urgent(store.getState());
  store.subscribe(() => {
    const now = urgent(store.getState());
    if (now.every((value, at) => value === stored[at])) return;
    stored = now;
    // What has just been read is stored already.
    if (persistor.getState().bootstrapped) persistor.flush();
  });
  beforeRestart(() => persistor.flush());
  onLeave(() => persistor.flush());
  return { store, persistor };
}
