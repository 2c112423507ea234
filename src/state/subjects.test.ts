import { put, select } from 'redux-saga/effects';
import { isHeld } from './answersSlice';
import type { Api, ApiResponse } from './api';
import { request, watch } from './request';
import { joinReducers, outcome, slice } from './slice';
import { makeStore } from './store';

type Open = { home: string | null; busy: boolean; note: string };
declare module './actions' {
  interface AppActions {
    OPEN_HOME_REQUEST: { id: number };
    OPEN_HOME_SUCCESS: { home: string };
    OPEN_HOME_ERROR: { error: unknown } | undefined;
    OPEN_HOME_NOTE: string;
    OPEN_HOME_LOUDER: undefined;
    OPEN_HOME_CLEAR: undefined;
  }
  interface AppState {
    openHome: Open & { notes: number };
  }
}
const initial: Open = { home: null, busy: false, note: '' };
const own = slice(
  initial,
  {
    ...outcome('OPEN_HOME', { busy: 'busy', data: 'home' }),
    OPEN_HOME_NOTE: note => ({ note }),
    OPEN_HOME_CLEAR: () => initial,
  },
  { perSubject: ['home', 'busy', 'note'], personal: ['note'] },
);
const shared = slice({ notes: 0 }, { OPEN_HOME_NOTE: (_, { notes }) => ({ notes: notes + 1 }) });
const noteOf = ({ openHome }: { openHome: Open }) => openHome.note;

/** A store with the pages of two homes open, whose requests are answered by hand. */
function start(kind: 'every' | 'latest' | 'shared' = 'every', perSubject = true) {
  const reports: string[] = [];
  const asked: ((response: ApiResponse) => void)[] = [];
  const watcher = watch({
    [kind]: {
      OPEN_HOME_REQUEST: request({
        on: 'OPEN_HOME_REQUEST',
        about: ({ payload }) => payload.id,
        perSubject,
        send: () => new Promise<ApiResponse<{ home: string }>>(answer => asked.push(answer as never)),
        success: ({ home }) => ({ type: 'OPEN_HOME_SUCCESS', payload: { home } }),
        error: 'OPEN_HOME_ERROR',
      }),
      *OPEN_HOME_LOUDER(): Generator<unknown, void, string> {
        yield put({ type: 'OPEN_HOME_NOTE', payload: `${yield select(noteOf)}!` });
      },
    },
  });
  const services = {
    generalError: () => '',
    unconfirmed: () => '',
    isSignedIn: () => true,
    signedOut: '',
    offerSignIn: () => {},
    api: () => ({}) as Api,
    report: (error: unknown) => reports.push(String(error)),
  };
  const outside = makeStore(
    { slices: { openHome: joinReducers(own as never, shared as never) }, watchers: [watcher] },
    services,
  );
  const [a, b] = [outside.of('a'), outside.of('b')];
  const close = { a: a.hold(), b: b.hold() };
  const all = <Value>(read: (state: ReturnType<typeof a.getState>) => Value) =>
    [outside, a, b].map(store => read(store.getState()));
  return {
    outside,
    a,
    b,
    close,
    all,
    reports,
    async answer(index: number, home: string) {
      asked[index]?.({ status: 200, data: { home } });
      await new Promise(done => setTimeout(done));
    },
  };
}
const ask = (id: number) => ({ type: 'OPEN_HOME_REQUEST', payload: { id } }) as const;

test.each(['every', 'latest', 'shared'] as const)(
  'answers (%s) reach the pages that asked, in any order',
  async kind => {
    const { a, b, all, answer } = start(kind);
    a.dispatch(ask(1));
    b.dispatch(ask(2));
    expect(all(({ openHome }) => openHome.busy)).toEqual([false, true, true]);
    await answer(1, 'second');
    expect(all(({ openHome }) => openHome.home)).toEqual([null, null, 'second']);
    expect(all(state => isHeld(state, 'OPEN_HOME_REQUEST', 2))).toEqual([false, false, true]);
    await answer(0, 'first');
    expect(all(({ openHome }) => openHome.home)).toEqual([null, 'first', 'second']);
  },
);

test('handlers read and write for the pages that sent the action, also when all send the same object', () => {
  const { outside, a, b, all } = start();
  a.dispatch({ type: 'OPEN_HOME_NOTE', payload: 'x' });
  const louder = { type: 'OPEN_HOME_LOUDER', payload: undefined } as const;
  for (const store of [a, b, outside, a]) store.dispatch(louder);
  expect(all(noteOf)).toEqual(['!', 'x!!', '!']);
  expect(all(({ openHome }) => openHome.notes)).toEqual([5, 5, 5]);
});

test('a page that may not fill the data of its opener is reported, from its request to the answer', async () => {
  const { outside, a, reports, answer } = start();
  a.dispatch(ask(1));
  await answer(0, 'first');
  expect(reports).toEqual([]);
  const same = ask(2);
  outside.of('a', 'give it a row').dispatch(same);
  await answer(1, 'second');
  expect(reports).toEqual(['Error: give it a row', 'Error: give it a row']);
  a.dispatch(same);
  await answer(2, 'third');
  expect(reports).toHaveLength(2);
});

test('signing out reaches all pages; a reset and what comes after closing stay with their own', async () => {
  const { outside, a, b, close, all, answer } = start();
  for (const store of [a, b]) store.dispatch({ type: 'OPEN_HOME_NOTE', payload: 'mine' });
  a.dispatch({ type: 'OPEN_HOME_CLEAR', payload: undefined });
  expect(all(noteOf)).toEqual(['', '', 'mine']);
  a.dispatch({ type: 'RESET_USER_DATA', payload: undefined });
  expect(all(noteOf)).toEqual(['', '', '']);
  b.dispatch(ask(2));
  close.b();
  await answer(0, 'late');
  close.a();
  await undefined;
  expect(outside.getState().openHome).toEqual({ ...initial, notes: 2, subjects: {} });
});

test('a page that takes the place of another goes on with its data', async () => {
  const { a, close } = start();
  a.dispatch({ type: 'OPEN_HOME_NOTE', payload: 'mine' });
  close.a();
  a.hold();
  await undefined;
  expect(noteOf(a.getState())).toBe('mine');
});

test('a page sees the same slice until it changes for that page', () => {
  const { a, b } = start();
  const seen = a.getState().openHome;
  b.dispatch({ type: 'OPEN_HOME_CLEAR', payload: undefined });
  b.dispatch(ask(2));
  expect(a.getState().openHome).toBe(seen);
  b.dispatch({ type: 'OPEN_HOME_NOTE', payload: 'x' });
  expect(a.getState().openHome).toEqual({ ...seen, notes: 1 });
});

test('a request that forgets to say that its response is kept per subject is reported', async () => {
  for (const isSaid of [true, false]) {
    const { a, reports, answer } = start('every', isSaid);
    a.dispatch(ask(1));
    await answer(0, 'first');
    expect(reports).toHaveLength(isSaid ? 0 : 1);
  }
});
