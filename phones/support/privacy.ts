// Follows whatever the back end tells only the signed-in person into the store, to find what stays there afterwards.
import { isDeepStrictEqual } from 'node:util';
import * as accounts from '../../sandbox/areas/session/accounts';
import { app } from './app';

type Ask = Parameters<typeof accounts.sessionOf>[0];
type State = Record<string, unknown>;
type Action = { type: string; payload?: unknown };
type Slice = { (state?: State, action?: Action): State; restart: object; perSubject?: unknown };
type Call = { headers?: object };
type Row = { success?: (body: unknown, asked: Action) => Action | Action[] | undefined };

/** The requests for which the back end looked up whose they are. */
const own = new Set<string>();
const { sessionOf, ownSession } = accounts;
const noting =
  <Session>(find: (ask: Ask) => Session) =>
  (ask: Ask) => {
    const session = find(ask);
    if (session) own.add(String(ask.headers['request-id']));
    return session;
  };
jest.spyOn(accounts, 'sessionOf').mockImplementation(noting(sessionOf));
jest.spyOn(accounts, 'ownSession').mockImplementation(noting(ownSession));

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The answers to these requests with all that is in them, and the actions made of them. */
const personal = new WeakSet<object>();
function follow(value: unknown) {
  if (!isRecord(value) || personal.has(value)) return;
  personal.add(value);
  Object.values(value).forEach(follow);
}
function isPersonal(value: unknown, seen = new Set<unknown>()): boolean {
  if (!isRecord(value) || seen.has(value)) return false;
  seen.add(value);
  return personal.has(value) || Object.values(value).some(part => isPersonal(part, seen));
}

let requests = 0;
jest.doMock('#/services/network', () => {
  const actual = jest.requireActual('#/services/network');
  return {
    ...actual,
    async makeNetworkCall(call: Call) {
      const id = String(++requests);
      const response = await actual.makeNetworkCall({
        ...call,
        headers: { ...call.headers, 'request-id': id },
      });
      if (own.has(id)) follow(response);
      return response;
    },
  };
});
jest.doMock('#/state/request', () => {
  const actual = jest.requireActual('#/state/request');
  const success = (row: Row) => (body: unknown, asked: Action) => {
    const actions = row.success?.(body, asked);
    if (isPersonal(body)) follow(actions);
    return actions;
  };
  return { ...actual, request: (row: Row) => actual.request({ ...row, success: success(row) }) };
});

/** The slices of the running app; `told` are the fields that such an action wrote. */
let slices: { name: string; start: State; told: Set<string> }[] = [];
let hasLeft = false;

function watched([name, reduce]: [string, Slice]) {
  const start = reduce();
  const slice = { name, start, told: new Set<string>() };
  slices.push(slice);
  const next = (state = start, action?: Action) => {
    const now = reduce(state, action);
    if (action?.type === 'RESET_USER_DATA') hasLeft = true;
    if (action?.type === 'UPDATE_USER_LOGIN') hasLeft = false;
    if (now === state) return state;
    const isTold = isPersonal(action);
    for (const [field, value] of Object.entries(now)) {
      if (value === state[field]) continue;
      if (isTold) slice.told.add(field);
      else if (hasLeft) slice.told.delete(field);
    }
    return now;
  };
  return [name, Object.assign(next, { restart: reduce.restart, perSubject: reduce.perSubject })];
}
jest.doMock('#/app/features', () => {
  slices = [];
  hasLeft = false;
  const actual = jest.requireActual('#/app/features');
  return { ...actual, slices: Object.fromEntries(Object.entries<Slice>(actual.slices).map(watched)) };
});

let store: { getState: () => Record<string, State> } | undefined;
jest.doMock('#/state/store', () => {
  const actual = jest.requireActual('#/state/store');
  const makeStore = (...parts: unknown[]) => {
    store = actual.makeStore(...parts);
    return store;
  };
  return { ...actual, makeStore };
});

/** A slice, and what it keeps for the pages of each subject. */
function heldIn(name: string): State[] {
  const { subjects = {}, ...outside } = store?.getState()[name] ?? {};
  return [outside, ...Object.values(subjects as Record<string, State>)];
}

/** The fields that still hold what only the person who has left was told. */
export const leftBehind = () =>
  slices
    // Marks stay on the device, with whose they are.
    .filter(({ name }) => name !== 'personalizeDataReducer')
    .flatMap(({ name, start, told }) =>
      [...told]
        .filter(field => heldIn(name).some(now => now[field] && !isDeepStrictEqual(now[field], start[field])))
        .map(field => `${name}.${field}`),
    )
    // Any answer may correct the phone's clock, which is nobody's.
    .filter(field => field !== 'auctionReducer.aheadAtMost')
    .map(field => `${field} has to be \`personal\``);

/** All texts and fields in the app with the person's phone number, national ID or IBAN. */
export function personalTexts(phoneNumber: string) {
  // In the local back end 500000001 has the ID 1000000001 or 2000000001.
  const [, ...end] = phoneNumber;
  const isTold = new RegExp(`(5|[12]0)\\W*${end.join('\\W*')}|SA\\d{2}`);
  const shown = [...app.screen.queryAllByText(isTold), ...app.screen.queryAllByDisplayValue(isTold)];
  return shown.map(({ props }) => String(props.value ?? [props.children].flat().join('')));
}
