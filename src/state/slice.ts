import { shallowEqual } from 'react-redux';
import type { ActionType, AppActions } from './actions';

type Cases<State> = {
  [T in ActionType]?: (payload: AppActions[T], state: State) => Partial<State> | undefined;
};

/** Names the fields that a case returns and the state does not have, so that a misspelt one does not compile. */
type Extra<R, State> = R extends object ? Exclude<keyof R, keyof State> : never;
type Strict<C, State> = {
  [T in keyof C]: T extends ActionType
    ? C[T] extends (...a: never) => infer R
      ? [Extra<R, State>] extends [never]
        ? unknown
        : `no such field: ${Extra<R, State> & string}`
      : unknown
    : `no such action: ${T & string}`;
};

export interface Reducer<State> {
  (state?: State, action?: { type: string; payload?: unknown }): State;
  /** The initial values of the transient fields; they override the persisted ones at start-up. */
  restart: Partial<State>;
  /** The fields that are kept once for each subject; `true` for all. */
  perSubject?: true | readonly string[];
}

/**
 * A reducer written as a table: each action type names the fields that it changes.
 * A case that returns `initial` itself resets the slice; in a joined slice, only the fields of `initial`.
 * `personal` fields are reset at sign-out, `transient` ones when the app restarts. `unfinished` ones are personal too, but
 * when the server has ended the session they wait until somebody signs in: for the same person they are still there.
 * `perSubject` fields are about what a page has opened: each listing, auction or form that is open has its own.
 */
export function slice<State extends object, C extends Cases<State>>(
  initial: State,
  cases: C & Strict<C, State>,
  {
    personal = [],
    unfinished = [],
    transient = [],
    perSubject,
  }: { [kind in 'personal' | 'unfinished' | 'transient']?: readonly (keyof State)[] } & {
    perSubject?: true | readonly (keyof State & string)[];
  } = {},
): Reducer<State> {
  const start = (fields: readonly (keyof State)[]) =>
    fields.length
      ? (Object.fromEntries(fields.map(field => [field, initial[field]])) as Partial<State>)
      : undefined;
  const [known, begun, all] = [personal, unfinished, [...personal, ...unfinished]].map(start);
  const forgottenAt = ({ type, payload }: { type: string; payload?: unknown }) => {
    if (type === 'FORGET_UNFINISHED') return begun;
    if (type !== 'RESET_USER_DATA') return undefined;
    return (payload as AppActions['RESET_USER_DATA'])?.isExpired ? known : all;
  };
  const reduce = (state: State = initial, action?: { type: string; payload?: unknown }): State => {
    if (!action) return state;
    const own = Object.hasOwn(cases, action.type)
      ? (cases as Cases<State>)[action.type as ActionType]?.(action.payload as never, state)
      : undefined;
    if (own === initial) return initial;
    const forget = forgottenAt(action);
    if (!own && !forget) return state;
    const next = { ...state, ...forget, ...own };
    // Without a change, whoever watches the state has nothing to do.
    return shallowEqual(state, next) ? state : next;
  };
  return Object.assign(reduce, { restart: start(transient) ?? {}, perSubject });
}

/** A reset returns the reducer's own initial state, which lacks the fields of the reducers joined to it. */
function keepingOtherFields<State extends object>(reducer: Reducer<State>) {
  const initial = reducer();
  return (state: State, action?: { type: string; payload?: unknown }) => {
    const next = reducer(state, action);
    return next === initial ? { ...state, ...initial } : next;
  };
}

/** Two features that keep fields in one slice: each sees the whole state and changes its own fields. */
export function joinReducers<State extends object>(
  first: Reducer<State>,
  second: Reducer<State>,
): Reducer<State> {
  const start = { ...first(), ...second() };
  const [reduceFirst, reduceSecond] = [keepingOtherFields(first), keepingOtherFields(second)];
  const perSubject = [first, second].flatMap(({ perSubject = [] }) => {
    if (perSubject === true) throw new Error('In a joined slice the fields per subject need names');
    return perSubject;
  });
  return Object.assign(
    (state: State = start, action?: { type: string; payload?: unknown }) =>
      reduceSecond(reduceFirst(state, action), action),
    {
      restart: { ...first.restart, ...second.restart },
      perSubject: perSubject.length ? perSubject : undefined,
    },
  );
}

export type Prefix = {
  [T in ActionType]: T extends `${infer P}_REQUEST` ? (`${P}_SUCCESS` extends ActionType ? P : never) : never;
}[ActionType];
/** The action types of one request; some requests have a separate one for network errors. */
export type Types = { request: ActionType; success: ActionType; error: ActionType; network?: ActionType };
export type Named<T> = T extends string
  ? { request: `${T}_REQUEST`; success: `${T}_SUCCESS`; error: `${T}_ERROR` }
  : T extends Types
    ? T
    : never;
type Fields<F extends string> = {
  busy?: F;
  ok?: F;
  fail?: F;
  error?: F;
  /** The text of a network error. Where it is named, only such an error raises `fail`. */
  network?: F;
  /** The field that stores the response; `from` is its name in the success payload when that differs. */
  data?: F;
  from?: string;
  /** A new request clears `data` unless this is set. */
  keep?: boolean;
};

/** The names of a request's three types. */
export const actionTypesOf = (types: string | Types) =>
  (typeof types === 'string'
    ? { request: `${types}_REQUEST`, success: `${types}_SUCCESS`, error: `${types}_ERROR` }
    : types) as Types;

type Case = (payload?: unknown) => Record<string, unknown>;

/** The changes that a request's start, success and failure make to the named fields. */
export function marks({
  busy,
  ok,
  fail,
  error,
  network,
  data,
  from = data,
  keep = false,
}: Fields<string>): Record<keyof Types, Case> {
  const mark = (values: [string | undefined, unknown][]) =>
    Object.fromEntries(values.filter(([field]) => field));
  const read = (payload: unknown, field = '') => (payload as Record<string, unknown> | undefined)?.[field];
  return {
    request: () =>
      mark([
        [busy, true],
        [ok, false],
        [fail, false],
        [error, null],
        [network, null],
        [keep ? undefined : data, null],
      ]),
    success: payload =>
      mark([
        [busy, false],
        [ok, true],
        [fail, false],
        [error, null],
        [network, null],
        [data, read(payload, from)],
      ]),
    error: payload =>
      mark([
        [busy, false],
        [ok, false],
        [fail, !network],
        [error, read(payload, 'error')],
      ]),
    network: payload =>
      mark([
        [busy, false],
        [ok, false],
        [fail, true],
        [network ?? error, read(payload, 'error')],
      ]),
  };
}

/**
 * The reducer cases of one request: started, succeeded, failed.
 * `types` is the common prefix (`LOGIN_USER`), or all types where they are irregular. Only named fields are written.
 */
export function outcome<const T extends Prefix | Types, F extends string>(types: T, fields: Fields<F>) {
  const { request, success, error, network } = actionTypesOf(types);
  const cases = marks(fields);
  return {
    [request]: cases.request,
    [success]: cases.success,
    [error]: cases.error,
    ...(network && { [network]: cases.network }),
  } as {
    [K in Named<T>[keyof Named<T>] & ActionType]: (payload: AppActions[K]) => { [K in F]?: never };
  };
}
