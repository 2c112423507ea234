import { isHeld } from './answersSlice';
import { type Api, type ApiResponse, Unconfirmed } from './api';
import { pagedCases } from './pages';
import { type RequestRow, request, watch } from './request';
import { joinReducers, outcome, slice } from './slice';
import { makeStore } from './store';

type Homes = {
  isFetching: boolean;
  found: boolean;
  failed: boolean;
  problem: unknown;
  homes: unknown;
  owner: string;
};
type HomesAction = { city: string; page?: number };

declare module './actions' {
  interface AppActions {
    KIT_HOMES_REQUEST: HomesAction;
    KIT_HOMES_SUCCESS: { homes: unknown };
    KIT_HOMES_ERROR: { error: unknown } | undefined;
    KIT_HOMES_OFFLINE: { error: unknown } | undefined;
    KIT_OWNER: string;
  }
  interface AppState {
    kit: Homes;
  }
}

const BROKEN = 'makes the reducer throw';
const initial: Homes = {
  isFetching: false,
  found: false,
  failed: false,
  problem: null,
  homes: null,
  owner: '',
};
const reducer = slice(
  initial,
  {
    ...outcome('KIT_HOMES', {
      busy: 'isFetching',
      ok: 'found',
      fail: 'failed',
      error: 'problem',
      data: 'homes',
    }),
    KIT_OWNER(owner) {
      if (owner === BROKEN) throw new Error('odd');
      return { owner };
    },
  },
  { personal: ['owner'], transient: ['isFetching'] },
);

type Body = { homes?: unknown; status?: unknown; message?: unknown; data?: { homes?: unknown } };
type Row = RequestRow<'KIT_HOMES_REQUEST', Body>;

/** A store whose requests are answered by hand, in any order. */
function start(row: Partial<Row> = {}, kind: 'every' | 'shared' = 'every') {
  const open: { answer: (response: ApiResponse) => void; fail: (error: unknown) => void }[] = [];
  const handler = request({
    on: 'KIT_HOMES_REQUEST',
    send: () => new Promise((answer, fail) => open.push({ answer: answer as never, fail })),
    success: ({ homes }) => ({ type: 'KIT_HOMES_SUCCESS', payload: { homes } }),
    error: 'KIT_HOMES_ERROR',
    ...row,
  } as Row);
  const report = jest.fn();
  const watchers = [watch({ [kind]: { KIT_HOMES_REQUEST: handler } })];
  const store = makeStore(
    { slices: { kit: reducer }, watchers },
    {
      generalError: () => 'general',
      unconfirmed: () => 'unconfirmed',
      isSignedIn: () => true,
      signedOut: 'signed out',
      offerSignIn: () => {},
      api: () => ({}) as Api,
      report,
    },
  );
  const ask = (city: string, page = 0) =>
    store.dispatch({ type: 'KIT_HOMES_REQUEST', payload: { city, page } });
  const settle = () => new Promise(done => setTimeout(done));
  return { store, report, open, ask, settle, state: () => store.getState().kit };
}

describe('a request', () => {
  const ok = { status: 200, data: { homes: ['villa'] } };
  const list: Row['list'] = body => body.homes;
  const named: Partial<Row> = {
    list: 'homes',
    success: ({ data }) => ({ type: 'KIT_HOMES_SUCCESS', payload: { homes: data?.homes } }),
  };
  const rows = [{ id: 1 }];
  test.each<[string, Partial<Row>, ApiResponse | Error, Partial<Homes>]>([
    ['succeeds on status 200', {}, ok, { found: true, homes: ['villa'], isFetching: false }],
    [
      'fails with the server’s sentence',
      {},
      { status: 404, data: { message: 'gone' } },
      { failed: true, problem: 'gone' },
    ],
    ['fails with "" where the server says nothing', {}, { status: 500, message: 'x' }, { problem: '' }],
    [
      'takes the envelope’s text when told so',
      { errorText: 'envelope' },
      { status: 500, message: 'x' },
      { problem: 'x' },
    ],
    [
      'fails with the general sentence where one must be said',
      { errorText: 'always' },
      { status: 500, data: {} },
      { problem: 'general' },
    ],
    ['replaces a text that is no text', {}, { status: 400, data: { message: {} } }, { problem: 'general' }],
    [
      'refuses a body that says no',
      { accept: 'both' },
      { status: 200, data: { status: false, message: 'no' } },
      { problem: 'no', found: false },
    ],
    [
      'takes a body without a verdict where only a refusal counts',
      { accept: 'unrefused' },
      ok,
      { found: true, homes: ['villa'] },
    ],
    [
      'and not one that says no',
      { accept: 'unrefused' },
      { status: 200, data: { status: false, message: 'no' } },
      { problem: 'no', found: false },
    ],
    [
      'ends without a text when the call breaks',
      {},
      new Error('offline'),
      { failed: true, problem: undefined, isFetching: false },
    ],
    ['takes an empty list', { list }, { status: 200, data: { homes: [] } }, { found: true }],
    ['takes a missing list for an empty one', { list }, { status: 200, data: { data: {} } }, { found: true }],
    [
      'finds rows where they are told',
      named,
      { status: 200, data: { data: { homes: rows } } },
      { homes: rows },
    ],
    ['finds them in the data itself', named, { status: 200, data: { data: rows } }, { homes: rows }],
    [
      'finds them under another name',
      named,
      { status: 200, data: { data: { total: 1, items: rows } } },
      { homes: rows },
    ],
    [
      'takes no other list for one that is named and null',
      named,
      { status: 200, data: { data: { homes: undefined, others: rows } } },
      { found: true, homes: undefined },
    ],
    [
      'finds an empty one under another name in place of the data',
      {
        list: 'data',
        success: ({ data }) => ({ type: 'KIT_HOMES_SUCCESS', payload: { homes: data as never } }),
      },
      { status: 200, data: { data: { total: 0, items: [] } } },
      { found: true, homes: [] },
    ],
    [
      'fails where several lists may be meant',
      named,
      { status: 200, data: { data: { items: rows, others: rows } } },
      { failed: true },
    ],
    [
      'also where not even data must be there',
      { ...named, lacking: 'empty' },
      { status: 200, data: { data: { items: rows, others: rows } } },
      { failed: true },
    ],
    ['fails without data', { list }, { status: 200, data: {} }, { failed: true }],
    [
      'fails with a text in its list’s place',
      { list },
      { status: 200, data: { data: {}, homes: '' } },
      { failed: true },
    ],
    ['fails without a body', { list }, { status: 200, data: null }, { failed: true, problem: '' }],
    [
      'fails when a list is refused with status 200',
      { list },
      { status: 200, data: { status: false, message: 'no', homes: [] } },
      { failed: true, problem: 'no' },
    ],
    [
      'survives an answer that it cannot read',
      {
        success: () => {
          throw new Error('odd');
        },
      },
      ok,
      { failed: true, isFetching: false },
    ],
  ])('%s', async (_, row, response, expected) => {
    const { ask, open, settle, state } = start(row);
    ask('Riyadh');
    expect(state()).toMatchObject({ isFetching: true, found: false });
    if (response instanceof Error) open[0]!.fail(response);
    else open[0]!.answer(response);
    await settle();
    expect(state()).toMatchObject(expected);
    ask('Riyadh');
    expect(open).toHaveLength(2);
  });

  test('without actions of its own it still tells its sender how it ended', async () => {
    const { ask, open, settle, store } = start({ success: undefined, error: undefined });
    const last = () => store.getState().answers.last.KIT_HOMES_REQUEST;
    ask('Riyadh');
    open[0]!.answer(ok);
    await settle();
    expect(last()).toMatchObject({ end: 'ok', body: ok.data });
    ask('Riyadh');
    open[1]!.answer({ status: 404, data: { message: 'gone' } });
    await settle();
    expect(last()).toMatchObject({ end: 'failed', error: 'gone', status: 404 });
    // No sender has to ask whether there is a body.
    ask('Riyadh');
    open[2]!.answer({ status: 200, data: null });
    await settle();
    expect(last()).toMatchObject({ end: 'ok', body: {} });
  });

  const gateway = { status: 504, message: 'x', mayStand: true };
  test.each<[string, ApiResponse | Error, string]>([
    ['without an answer', new Unconfirmed(), 'unconfirmed'],
    ['with a gateway’s', gateway, 'unconfirmed'],
    ['with the server’s own words', { ...gateway, data: { message: 'later' } }, 'later'],
  ])('what may have been changed is not told as a failure: %s', async (_, response, error) => {
    const { ask, open, settle, store } = start({ errorText: 'envelope' });
    ask('Riyadh');
    if (response instanceof Error) open[0]!.fail(response);
    else open[0]!.answer(response);
    await settle();
    expect(store.getState().answers.last.KIT_HOMES_REQUEST).toMatchObject({ end: 'failed', error });
  });

  test('an answer to an older question changes nothing, the same question twice gets both', async () => {
    const { ask, open, settle, state, store } = start({ about: ({ payload }) => payload.city });
    ask('Riyadh');
    ask('Jeddah');
    open[0]!.answer({ status: 200, data: { homes: 'in Riyadh' } });
    await settle();
    expect(state()).toMatchObject({ isFetching: true, homes: null });
    open[1]!.answer({ status: 200, data: { homes: 'in Jeddah' } });
    await settle();
    expect(state().homes).toBe('in Jeddah');
    const now = store.getState();
    expect([isHeld(now, 'KIT_HOMES_REQUEST', 'Jeddah'), isHeld(now, 'KIT_HOMES_REQUEST', 'Riyadh')]).toEqual([
      true,
      false,
    ]);
    ask('Jeddah', 0);
    ask('Jeddah', 1);
    open[2]!.answer({ status: 200, data: { homes: 'page 0' } });
    await settle();
    expect(state().homes).toBe('page 0');
  });

  test('a shared one leaves once for all who ask meanwhile, and again after a failure', async () => {
    const { ask, open, settle } = start({}, 'shared');
    ask('Riyadh');
    ask('Riyadh');
    expect(open).toHaveLength(1);
    open[0]!.fail(new Error('offline'));
    await settle();
    ask('Riyadh');
    expect(open).toHaveLength(2);
  });

  const odd = () => {
    throw new Error('odd');
  };
  test.each<[string, Partial<Row>, string]>([
    ['`about`', { about: odd }, 'failed'],
    ['`send`', { send: odd }, 'failed'],
    ['`success`', { success: odd }, 'failed'],
    ['`after`', { after: odd }, 'ok'],
    ['a reducer', { success: () => ({ type: 'KIT_OWNER', payload: BROKEN }) }, 'failed'],
  ])('a throw in %s is reported, ends the loader and leaves the watcher running', async (_, row, end) => {
    const { ask, open, settle, state, store, report } = start(row);
    for (const round of [1, 2]) {
      ask('Riyadh');
      open.pop()?.answer(ok);
      await settle();
      expect(report).toHaveBeenCalledTimes(round);
      expect(state().isFetching).toBe(false);
      expect(store.getState().answers.last.KIT_HOMES_REQUEST?.end).toBe(end);
    }
  });

  test('lanes do not overtake each other', async () => {
    const { ask, open, settle, state } = start({
      about: ({ payload }) => payload.city,
      lane: ({ payload }) => payload.city,
    });
    ask('Riyadh');
    ask('Jeddah');
    open[0]!.answer({ status: 200, data: { homes: 'in Riyadh' } });
    await settle();
    expect(state().homes).toBe('in Riyadh');
  });

  test.each([
    ['its person left', undefined, { isFetching: true, problem: null }],
    ['the server ended', { isExpired: true }, { isFetching: false, problem: 'signed out' }],
  ])('a personal answer of a session that %s is not taken', async (_, payload, expected) => {
    const { ask, open, settle, state, store } = start({ personal: true });
    store.dispatch({ type: 'KIT_OWNER', payload: 'Sara' });
    ask('Riyadh');
    store.dispatch({ type: 'RESET_USER_DATA', payload });
    expect(state().owner).toBe('');
    open[0]!.answer(ok);
    await settle();
    expect(state()).toMatchObject({ homes: null, ...expected });
  });
});

test.each([
  ['everybody’s', false, true],
  ['personal', true, false],
])('whether %s data is still held after a sign-out', async (_, personal, isStillHeld) => {
  const { ask, open, settle, store } = start({ personal, about: ({ payload }) => payload.city });
  ask('Riyadh');
  open[0]!.answer({ status: 200, data: { homes: ['villa'] } });
  await settle();
  store.dispatch({ type: 'RESET_USER_DATA' });
  expect(isHeld(store.getState(), 'KIT_HOMES_REQUEST', 'Riyadh')).toBe(isStillHeld);
});

test.each([
  ['the server ends the session', 'RESET_USER_DATA', { isExpired: true }, { owner: '', draft: 'villa' }],
  ['the person leaves', 'RESET_USER_DATA', undefined, { owner: '', draft: '' }],
  ['somebody else signs in', 'FORGET_UNFINISHED', undefined, { owner: 'Sara', draft: '' }],
])('slices: what is unfinished when %s', (_, type, payload, expected) => {
  const fields = slice({ owner: '', draft: '' }, {}, { personal: ['owner'], unfinished: ['draft'] });
  expect(fields({ owner: 'Sara', draft: 'villa' }, { type, payload })).toEqual(expected);
});

test('slices: unknown types keep the state, two features share one slice, loaders start down', () => {
  expect(reducer()).toBe(initial);
  const state = { ...initial, isFetching: true, owner: 'Sara' };
  expect(reducer(state, { type: 'toString' })).toBe(state);
  expect(reducer.restart).toEqual({ isFetching: false });
  const other = slice({ ...initial, owner: 'nobody' }, { KIT_OWNER: owner => ({ problem: `${owner}?` }) });
  const both = joinReducers(reducer, other);
  expect(both(undefined, { type: 'KIT_OWNER', payload: 'Ali' })).toMatchObject({
    owner: 'Ali',
    problem: 'Ali?',
  });
});

test('a reset in a joined slice keeps the fields of the other reducer', () => {
  const own = { owner: '' } as typeof initial;
  const resetting = slice(own, { RESET_USER_DATA: () => own });
  const other = slice(initial, {});
  for (const both of [joinReducers(resetting, other), joinReducers(other, resetting)]) {
    const state = both({ ...initial, isFetching: true, owner: 'Sara' }, { type: 'RESET_USER_DATA' });
    expect(state).toEqual({ ...initial, isFetching: true, owner: '' });
  }
});

test('pages: the first replaces, the next is appended without doubles, and the last is known', () => {
  const paged = slice(
    { rows: [] as { id: number | string }[], isEnd: false, busy: false, all: 0, page: 0 },
    pagedCases(
      'KIT_HOMES',
      { rows: 'rows', busy: 'busy', ended: 'isEnd', total: 'all', page: 'page' },
      (answer: { homes: { id: number | string }[]; page: number }) => ({
        rows: answer.homes,
        page: answer.page,
        // Only the first page counts them.
        total: answer.page ? undefined : answer.homes.length,
      }),
      {
        ends: 'short',
        size: 2,
        unique: (row: { id: number | string }) => row.id,
        asked: ({ page }: HomesAction) => page,
      },
    ),
  );
  const page = (number: number, ...ids: (number | string)[]) => ({
    type: 'KIT_HOMES_SUCCESS',
    payload: { homes: ids.map(id => ({ id })), page: number },
  });
  let state = paged(undefined, page(0, 1, 2));
  expect(state).toMatchObject({ isEnd: false, rows: [{ id: 1 }, { id: 2 }] });
  state = paged(state, { type: 'KIT_HOMES_REQUEST', payload: { city: '', page: 1 } });
  // Another answer may send the same id as a text.
  state = paged(state, page(1, '2'));
  expect(state).toMatchObject({ isEnd: true, rows: [{ id: 1 }, { id: 2 }], all: 2 });
  expect(paged(state, { type: 'KIT_HOMES_ERROR' }).rows).toHaveLength(2);
  expect(paged(state, page(0, 7)).rows).toEqual([{ id: 7 }]);
});

test('pages: a later one leaves the flags of the first alone, and a new first one empties the list', () => {
  const paged = slice(
    { rows: [] as unknown[], busy: false, ok: false, fail: false, more: false, moreFail: false, page: -1 },
    pagedCases(
      'KIT_HOMES',
      {
        rows: 'rows',
        busy: 'busy',
        ok: 'ok',
        fail: 'fail',
        more: 'more',
        moreFail: 'moreFail',
        page: 'page',
      },
      (answer: { homes: unknown[]; page: number }) => ({ rows: answer.homes, page: answer.page }),
      { asked: ({ page }: HomesAction) => page },
    ),
  );
  const ask = (page: number) => ({ type: 'KIT_HOMES_REQUEST', payload: { city: '', page } });
  let state = paged(undefined, { type: 'KIT_HOMES_SUCCESS', payload: { homes: [1], page: 0 } });
  state = paged(state, ask(1));
  expect(state).toMatchObject({ rows: [1], busy: false, ok: true, more: true });
  state = paged(state, { type: 'KIT_HOMES_ERROR' });
  expect(state).toMatchObject({ rows: [1], ok: true, fail: false, more: false, moreFail: true });
  state = paged(state, ask(0));
  expect(state).toMatchObject({ rows: [], busy: true, ok: false, more: false });
  expect(paged(state, { type: 'KIT_HOMES_ERROR' })).toMatchObject({ fail: true, busy: false });
});

test('pages: a first page that comes a second time leaves no gap before the awaited one', () => {
  const paged = slice(
    { rows: [] as unknown[], page: 0 },
    pagedCases(
      'KIT_HOMES',
      { rows: 'rows', page: 'page' },
      (answer: { homes: unknown[]; page: number }) => ({ rows: answer.homes, page: answer.page }),
      { asked: ({ page }: HomesAction) => page },
    ),
  );
  const ask = (page: number) => ({ type: 'KIT_HOMES_REQUEST', payload: { city: '', page } });
  const come = (page: number) => ({ type: 'KIT_HOMES_SUCCESS', payload: { homes: [page], page } });
  const after = (...actions: object[]) =>
    actions.reduce<{ rows: unknown[] }>((held, action) => paged(held as never, action as never), paged());
  expect(after(ask(0), come(0), ask(1), come(0), come(1)).rows).toEqual([0, 1]);
  expect(after(ask(0), come(0), ask(1), come(1), ask(2), come(0), come(2)).rows).toEqual([0]);
});

test('pages: a refresh keeps the rows, also when it fails; another query does not', () => {
  const paged = slice(
    { rows: [] as unknown[], busy: false, ok: false, fail: false, page: 0 },
    pagedCases(
      'KIT_HOMES',
      { rows: 'rows', busy: 'busy', ok: 'ok', fail: 'fail', page: 'page' },
      ({ homes }: { homes?: unknown[] }) => ({ rows: homes, page: 0 }),
      { asked: ({ page }: HomesAction) => page },
    ),
  );
  const ask = (city: string) => ({ type: 'KIT_HOMES_REQUEST', payload: { city, page: 0 } });
  const answer = { type: 'KIT_HOMES_SUCCESS', payload: { homes: [1] } };
  let state = [ask('Riyadh'), answer, ask('Riyadh')].reduce((held, action) => paged(held, action), paged());
  expect(state).toMatchObject({ rows: [1], busy: true, ok: true });
  state = paged(state, { type: 'KIT_HOMES_ERROR' });
  expect(state).toMatchObject({ rows: [1], busy: false, ok: true, fail: true });
  expect(paged(state, ask('Jeddah'))).toMatchObject({ rows: [], ok: false, fail: false });
});

test('where network errors have a field of their own, only they raise the fail flag', () => {
  const cases = outcome(
    {
      request: 'KIT_HOMES_REQUEST',
      success: 'KIT_HOMES_SUCCESS',
      error: 'KIT_HOMES_ERROR',
      network: 'KIT_HOMES_OFFLINE',
    },
    { fail: 'failed', error: 'problem', network: 'homes' },
  );
  const payload = { error: 'no' };
  expect(cases.KIT_HOMES_ERROR(payload)).toEqual({ failed: false, problem: 'no' });
  expect(cases.KIT_HOMES_OFFLINE(payload)).toEqual({ failed: true, homes: 'no' });
});
