/*
 * Checks what the stored record keeps, drops or merges across restarts, sign-outs, a full storage
 * and two tabs. A test puts a Map in the place of `localStorage`, lets `restored` load the store
 * module afresh, dispatches actions, and then looks at the state, the stored text or yet another
 * start. The record lies under 'root' as JSON whose slices are JSON texts themselves, so it is
 * encoded and decoded twice. A flush comes before a look at what was stored, unless the test is
 * about a write that has to happen at once.
 */
import { makePlace } from '#/domain/places/places';
import { resultsMode } from '#/features/filters/modes';
import { readCopy } from '#/features/search/state/copies';
import * as session from '#/features/session/session';
import { consts } from '#/services/names/consts';
import record from '#/testing/record.json';
import * as features from './features';
import type { configureStore as Configure } from './store';

// These two modules load almost the whole app, which takes long, so all tests share one copy of them. What a tab knows
// of the record is in other modules, which each start loads anew.
jest.doMock('./features', () => features);
// Jest does not hoist `doMock` above the imports, so the factory can hand back the module imported
// at the top. The registration outlasts `jest.resetModules`.
jest.doMock('#/features/session/session', () => session);

/** Gives the app a browser's storage. */
const keepIn = (stored: Map<string, string>) =>
  Object.assign(globalThis, {
    localStorage: {
      // A Map answers undefined for a missing key, where a browser's storage answers null.
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => stored.set(key, value),
    },
  });

/** Starts the app anew with what is stored, as after a reload or in another tab. */
async function restored() {
  // The reset has to come before the `require`, which would otherwise return the store module of
  // the previous start, with its state. For the same reason the top of the file imports only the
  // type.
  jest.resetModules();
  const { configureStore } = require('./store') as { configureStore: typeof Configure };
  const { store, persistor } = configureStore();
  // Until redux-persist has bootstrapped, the store holds its initial state, and a test would read
  // that instead of the record. Later notifications call `done` again, which does nothing to a
  // settled promise.
  await new Promise<void>(done => {
    persistor.subscribe(() => persistor.getState().bootstrapped && done());
  });
  return { store, persistor };
}

test('what an older version knew of a person is gone from the phone at the next start', async () => {
  const known = { localAppVersion: '1.0', userNameEn: 'Sara', userCRandAdvData: { number: '1012345678' } };
  const stored = new Map([['root', JSON.stringify({ userInfoReducer: JSON.stringify(known) })]]);
  keepIn(stored);
  const { store, persistor } = await restored();
  await persistor.flush();
  expect(store.getState().userInfoReducer.localAppVersion).toBe('1.0');
  // Shows that the record still has content; without this, the next check would also pass on an
  // emptied one.
  expect(stored.get('root')).toContain('localAppVersion');
  expect(stored.get('root')).not.toMatch(/Sara|1012345678/);
});

test('the projects begin anew where home had searched in their place, and the results stay as they were', async () => {
  // Both copies start out alike, with 'rent' and Jeddah. The projects must come back as 'sale' in
  // 'AllSaudi', while the results keep both values.
  const userInfoReducer = JSON.stringify({ propertyStatus: 'rent', srpPropertyStatus: 'rent' });
  const places = [makePlace('city', { cityId: 274, name: 'Jeddah' })];
  const searchRevamapReducer = JSON.stringify({
    selectedLocationList: places,
    srpSelectedLocationList: places,
  });
  keepIn(new Map([['root', JSON.stringify({ userInfoReducer, searchRevamapReducer })]]));
  const { store, persistor } = await restored();
  await persistor.flush();
  expect(readCopy(store.getState(), 'projects')).toMatchObject({
    purpose: 'sale',
    places: [{ key: 'AllSaudi' }],
  });
  expect(readCopy(store.getState(), 'results')).toMatchObject({ purpose: 'rent', places });
});

test('a filter for townhouses is one for villas and townhouses', async () => {
  const data = [{ id: 'townhouse', propertyTitle: 'filter.townhouse', selected: true }];
  const userInfoReducer = JSON.stringify({ srpSelectedFilter: [{ name: consts.PROPPERTY_TYPE, data }] });
  keepIn(new Map([['root', JSON.stringify({ userInfoReducer })]]));
  const { selection } = readCopy((await restored()).store.getState(), 'results');
  // `toMatchObject` also compares the length of an array, so exactly one option may be selected,
  // and the old id 'townhouse' may not remain beside the new one.
  expect(selection?.[0]?.data.filter(({ selected }) => selected)).toMatchObject([
    { id: 'villa-townhouse', propertyTitle: 'filter.villa' },
  ]);
});

/** A withdrawal without a verdict, as the app stored it before its record had a version. */
const olderPayout = {
  amount: 500,
  iban: 'SA8710000000000000004417',
  before: { balance: 9000, isWithdrawInitiated: true, requestId: 60002 },
  sentAt: 1798548827369,
};
/**
 * Gives the text of a whole `unsettledReducer` slice, ready to replace the one in `record`. The
 * space at the end of the key belongs to it, and the checks look it up with the same space.
 */
const payouts = (payout: object) => JSON.stringify({ sent: { '1 payout ': payout } });

// `record` is what the app stored before its record had a version.
test.each([
  ['the last version without a number', {}, { known: ['60002', '60001'] }],
  ['an older one', { unsettledReducer: payouts(olderPayout) }, { known: ['60002'] }],
  ['one that a step does not expect', { unsettledReducer: '{}' }, undefined],
])('an update from %s keeps the session, the saved homes and what is under way', async (_, older, payout) => {
  // `older` replaces whole slices of the fixture, so the first row, with {}, uses it unchanged.
  const stored = new Map([['root', JSON.stringify({ ...record, ...older })]]);
  keepIn(stored);
  const { store, persistor } = await restored();
  // Else the app would store the record during the next test.
  await persistor.flush();
  const { userInfoReducer, personalizeDataReducer, unsettledReducer } = store.getState();
  expect(userInfoReducer).toMatchObject({ isLoginDone: true, userId: 1, refreshToken: expect.any(String) });
  expect(personalizeDataReducer.favoriteItems).toEqual([{ id: 105591, propIdentityType: 95 }]);
  // In the second row the number 60002 from `before.requestId` has to turn up as the text '60002'
  // in `known`. The third row stores a slice without `sent`, so there is nothing to look up, and
  // only the session and the saved homes are checked.
  if (payout) expect(unsettledReducer.sent['1 payout ']).toMatchObject({ amount: 500, ...payout });
});

test.each([
  [
    'with room for one record, whoever has signed out',
    1,
    { isLoginDone: true, userId: 1, refreshToken: 'r' },
  ],
  ['without any room, a guest', 0, {}],
])('on a full phone %s keeps the saved homes, and nobody is signed in', async (_, room, known) => {
  // Hides the imported fixture of the same name within this test.
  const record = { userInfoReducer: known, personalizeDataReducer: { favoriteItems: [{ id: 700001 }] } };
  const texts = Object.entries(record).map(([name, slice]) => [name, JSON.stringify(slice)]);
  const stored = new Map([['root', JSON.stringify(Object.fromEntries(texts))]]);
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem(key: string, value: string) {
        // Room is counted in keys. With room for one, the record already there blocks even its own
        // replacement until it is removed; with none, no write succeeds, so the saved homes can
        // only come from the old record left in place.
        if (stored.size >= room) throw new Error('full');
        stored.set(key, value);
      },
      removeItem: (key: string) => stored.delete(key),
    },
  });
  const { store, persistor } = await restored();
  await persistor.flush();
  store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: false } });
  store.dispatch({ type: 'RESET_USER_INFO' });
  await persistor.flush();
  // In the first row the old record would bring back the token 'r', so it cannot simply stay: the
  // homes have to arrive in a new record without the session.
  const next = await restored();
  expect(next.store.getState().userInfoReducer.refreshToken).toBeUndefined();
  expect(next.store.getState().personalizeDataReducer.favoriteItems).toEqual([{ id: 700001 }]);
});

test('all that a search looks for is still chosen at the next start', async () => {
  const stored = new Map<string, string>();
  keepIn(stored);
  const { store, persistor } = await restored();
  for (const action of resultsMode.apply({
    purpose: 'rent',
    category: 'commercial',
    selection: [{ name: consts.PROPERTY_PRICE, data: [{ min: 5000, max: 10_000 }] }],
    isVerified: true,
  }))
    store.dispatch(action);
  const before = resultsMode.read(store.getState());
  // Makes sure that the actions took effect; otherwise two equal readings of untouched defaults
  // would pass below.
  expect(before).toMatchObject({ purpose: 'rent', category: 'commercial', isVerified: true });
  await persistor.flush();
  expect(resultsMode.read((await restored()).store.getState())).toEqual(before);
});

// A tab is one result of `restored`. Both have their own store and share one Map, and a tab hears
// of the other's writes only where a test calls its listener.
describe('two tabs', () => {
  const signIn = (id: number, refreshToken: string) =>
    ({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id, token: 'a', refreshToken } } } }) as const;
  const renewal = (refreshToken: string) =>
    ({
      type: 'UPDATE_USER_INFO_AUTH_TOKEN',
      payload: { data: { accessToken: 'b', refreshToken } },
    }) as const;
  const version = (data: string) => ({ type: 'UPDATE_APP_VERSION', payload: { data } }) as const;

  async function open() {
    const stored = new Map<string, string>();
    keepIn(stored);
    const first = await restored();
    first.store.dispatch(signIn(1, 'r1'));
    await first.persistor.flush();
    // Starts after the first tab's flush, so it restores the same session, with the token 'r1'.
    const second = await restored();
    return {
      first,
      second,
      stored,
      /** The stored session right after the current task, as the next start would find it. */
      async held() {
        // Lets one turn of the event loop pass and flushes nothing itself, so the write has to
        // have been set off by the dispatch.
        await new Promise(setImmediate);
        return JSON.parse(JSON.parse(stored.get('root') ?? '{}').userInfoReducer);
      },
    };
  }

  test('a renewed token is stored at once, and stays when the other tab stores something else', async () => {
    const { first, second, held } = await open();
    second.store.dispatch(renewal('r2'));
    expect(await held()).toMatchObject({ refreshToken: 'r2' });
    // Nothing has told this tab of the renewal, so its own state still holds 'r1'. Written as it
    // stands, that would replace 'r2'.
    first.store.dispatch(version('9'));
    await first.persistor.flush();
    expect(await held()).toMatchObject({ refreshToken: 'r2', localAppVersion: '9' });
  });

  test('a tab that stores an old token again is not taken for one that has renewed it', async () => {
    const { second, stored, held } = await open();
    // Required here and not imported at the top, because it has to be the copy of the module that
    // the second tab loaded, with that tab's state.
    const { newerTokens } =
      require('#/features/session/record') as typeof import('#/features/session/record');
    const before = stored.get('root')!;
    await new Promise(done => setTimeout(done, 5));
    second.store.dispatch(renewal('r2'));
    expect(await held()).toMatchObject({ refreshToken: 'r2' });
    // Puts the text with 'r1' back behind the second tab's back. `newerTokens` must not offer it,
    // and the tab's next write has to restore 'r2'.
    stored.set('root', before);
    expect(await newerTokens()).toBeUndefined();
    second.store.dispatch(version('9'));
    await second.persistor.flush();
    expect(await held()).toMatchObject({ refreshToken: 'r2', localAppVersion: '9' });
  });

  test('who signs out in one, or signs in as somebody else, is not undone by the other', async () => {
    const { first, second, held } = await open();
    first.store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: false } });
    expect(await held()).not.toHaveProperty('refreshToken');
    // The second tab still has the session in its state, so this unrelated change would sign the
    // user in again if its slice were stored as it is.
    second.store.dispatch(version('9'));
    await second.persistor.flush();
    expect(await held()).not.toHaveProperty('refreshToken');
    first.store.dispatch(signIn(2, 'other'));
    expect(await held()).toMatchObject({ userId: 2 });
    // The server tells the second tab that its session has ended.
    second.store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } });
    await second.persistor.flush();
    expect(await held()).toMatchObject({ userId: 2, refreshToken: 'other' });
  });

  test('no open order and no home that a guest has saved is lost, and a withdrawal is known in both at once', async () => {
    keepIn(new Map());
    const listening: ((event: { key: string }) => void)[] = [];
    // Has to be in place before the tabs start, since they register their listeners then. The
    // first tab starts first, so `listening[0]` is its own.
    Object.assign(globalThis, { addEventListener: (_: string, then: () => void) => listening.push(then) });
    const tabs = [await restored(), await restored()];
    const open = ({ store }: (typeof tabs)[0]) => {
      const { sent } = store.getState().unsettledReducer;
      // A key may remain in `sent` with an empty value; only those with a record count as open.
      return Object.keys(sent).filter(key => sent[key]);
    };
    const saved = ({ store }: (typeof tabs)[0]) => store.getState().personalizeDataReducer.favoriteItems;
    for (const [at, { store, persistor }] of tabs.entries()) {
      for (const key of [`1 payout ${at}`, `1 reservation ${at}`])
        store.dispatch({ type: 'SENT_UNSETTLED', payload: { key, record: { sentAt: 1 } } });
      store.dispatch({ type: 'FAVORITE_TOGGLE', payload: { data: { propertyId: 100 + at } } });
      // Both tabs started on an empty storage, so the second one writes without having the first
      // one's entries in its state. They survive only if the write merges them.
      await persistor.flush();
    }
    // The browser tells the first tab that another tab has changed the record.
    listening[0]?.({ key: 'root' });
    // Longer than the 500 ms that `configureStore` waits before it reads what another tab has
    // written.
    await new Promise(done => setTimeout(done, 600));
    // The running tab takes over the other's payout but not its reservation, which appears only at
    // the next start.
    expect(open(tabs[0]!).sort()).toEqual(['1 payout 0', '1 payout 1', '1 reservation 0']);
    const next = await restored();
    expect(open(next).sort()).toEqual(['1 payout 0', '1 payout 1', '1 reservation 0', '1 reservation 1']);
    expect(saved(next)).toEqual([100, 101].map(id => expect.objectContaining({ id })));

    // The record still holds this payout when the tab writes, so merging must not mistake it for
    // an entry that another tab has added.
    tabs[0]?.store.dispatch({ type: 'SETTLED', payload: { key: '1 payout 0' } });
    await tabs[0]?.persistor.flush();
    expect(open(await restored())).not.toContain('1 payout 0');

    tabs[0]?.store.dispatch(signIn(1, 'r'));
    await tabs[0]?.persistor.flush();
    expect(saved(await restored())).toHaveLength(2);
  });

  test('what one has sent is still known when somebody signs out in the other', async () => {
    const { first, second } = await open();
    const sent = { '1 reservation 9': { sentAt: 1 } };
    for (const [key, record] of Object.entries(sent))
      first.store.dispatch({ type: 'SENT_UNSETTLED', payload: { key, record } });
    await first.persistor.flush();
    // First the tab that never saw the order signs out, then the session of the tab that sent it
    // expires. The order has to outlast both.
    for (const [{ store, persistor }, isExpired] of [
      [second, false],
      [first, true],
    ] as const) {
      store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired } });
      await persistor.flush();
      expect((await restored()).store.getState().unsettledReducer.sent).toEqual(sent);
    }
  });

  test('what a tab of an older version writes is brought up to date at the next start', async () => {
    keepIn(new Map([['root', JSON.stringify(record)]]));
    // Stands for the older version: records pass through unconverted and are stored under version
    // 0. The tab keeps these modules after the mock is lifted, so both versions run side by side.
    jest.doMock('./recordSteps', () => ({ VERSION: 0, upgrade: async (stored: unknown) => stored }));
    const older = await restored();
    jest.dontMock('./recordSteps');
    const newer = await restored();
    newer.store.dispatch(version('9'));
    await newer.persistor.flush();
    // This payout has `before.requestId` but no `known`. The newer tab writes once more after it,
    // and the next start must still find the payout converted.
    older.store.dispatch({ type: 'SENT_UNSETTLED', payload: { key: '1 payout ', record: olderPayout } });
    await older.persistor.flush();
    newer.store.dispatch(version('10'));
    await newer.persistor.flush();
    const { userInfoReducer, unsettledReducer } = (await restored()).store.getState();
    expect(userInfoReducer.localAppVersion).toBe('10');
    expect(unsettledReducer.sent['1 payout ']).toMatchObject({ known: ['60002'] });
  });
});
