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

/** To these all tabs of a browser add. */
const SHARED: (keyof AppState)[] = ['unsettledReducer', 'personalizeDataReducer'];
/** These hold everything under whose it is. */
const LASTING: (keyof AppState)[] = ['unsettledReducer'];

// What a page keeps for itself goes with it.
for (const name of PERSISTED)
  if ((slices as Record<string, { perSubject?: unknown }>)[name]?.perSubject)
    throw new Error(`${name} survives a restart, so nothing in it can be kept per subject`);

/** Removes `null` from the records inside a stored slice; a field that is `null` itself is the slice's own value. */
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
  // Slow storage must not be taken for an empty one, which would then be written over it.
  timeout: 0,
  // A phone seals the whole record at each write, so changes that come together are stored together. In a browser it is
  // cheap, and other tabs read it.
  throttle: isShared ? 0 : 500,
};

/**
 * Money may hang on these, and the session on its refresh token, which the server accepts once: they are stored at once,
 * because the app may end at any moment. By itself redux-persist takes one slice at each turn of a timer and stores them
 * after the last, seconds later; what waits is stored when the app leaves the front.
 */
const URGENT: (keyof AppState)[] = ['unsettledReducer'];
const urgent = (state: AppState) => [tokensOf(state).refresh, ...URGENT.map(name => state[name])];

/** The one store of the app; the persisted slices are restored from now on. */
export function configureStore() {
  async function setItem(name: string, value: string) {
    if (await writeRecord(value, SHARED, LASTING)) return;
    const { sessions, isExpired } = store.getState().answers;
    const isSignedIn = Boolean(tokensOf(store.getState()).refresh);
    const hasLeft = sessions > 0 && !isExpired;
    if (!isSignedIn && !(holdsPerson() ?? hasLeft)) return;
    // Whoever signs in while the phone keeps the record back begins another, which takes in what is open in the first, at the
    // latest when they sign out. As that is urgent, all is stored with it.
    const late = await readLate(name);
    const found = late && (await migrate(unpack(late) as never, VERSION));
    if (found) store.dispatch(recordFound(found as Partial<AppState>));
    else if (late === null) await writeRecord(value);
    else if (!isSignedIn) {
      // The record that stays may be that of somebody who has signed out, and would sign them in again. It leaves its room, also
      // where the phone has kept it back all the time.
      await remove(name);
      await writeRecord(value);
    }
  }
  const storage = { getItem: readRecord, setItem, removeItem: remove };
  const store: AppStore = makeStore({ slices, watchers }, kitServices, root =>
    persistReducer({ ...record, storage }, root),
  );
  // Taking it up is stored too, which must not cross with what the other tab still stores.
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
