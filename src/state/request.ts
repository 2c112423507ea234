import type { Task } from 'redux-saga';
import { call, cancel, fork, getContext, put, take } from 'redux-saga/effects';
import type { ActionOf, ActionType, AppAction, AppActions, AppState } from './actions';
import type { Answer } from './answers';
import type { Api, ApiResponse, HeaderKind } from './api';

export const OK = 200;
export const NETWORK_ERROR = 599;

/** What the kit needs from the layers above it; they are handed over when the store is created. */
export type KitServices = {
  /** The text for a failure that has none of its own. */
  generalError: () => string;
  /** Makes a client that calls `getState` for the token whenever it sends. */
  api: (kind: HeaderKind, getState: () => AppState) => Api;
};

export type KitContext = KitServices & {
  getState: () => AppState;
  /** The newest question of each lane. */
  questions: Map<string, string>;
};

/** The action types whose payload may be a failure. */
type ErrorType = { [T in ActionType]: { error: unknown } extends AppActions[T] ? T : never }[ActionType];
type Handler<T extends ActionType> = (action: ActionOf<T>) => Generator;
type Actions = AppAction | AppAction[] | undefined;

type ServerBody = { status?: unknown; message?: unknown; data?: unknown };

/** When an answer counts as a success: by HTTP status, by the body's own, or by both; `data`: only with content. */
const ACCEPT = {
  status: ({ status }: ApiResponse) => status === OK,
  both: ({ status, data }: ApiResponse) => status === OK && (data as ServerBody)?.status === true,
  body: ({ data }: ApiResponse) => (data as ServerBody)?.status === true,
  data: ({ status, data }: ApiResponse) => status === OK && Boolean((data as ServerBody)?.data),
};

export type RequestRow<T extends ActionType, Body> = {
  on: T;
  /** Which headers `api` sends; `user` unless named. */
  headers?: HeaderKind | ((action: ActionOf<T>) => HeaderKind);
  send: (api: Api, action: ActionOf<T>, state: AppState) => Promise<ApiResponse<Body>>;
  accept?: keyof typeof ACCEPT | ((response: ApiResponse<Body>) => boolean);
  success: (body: Body, action: ActionOf<T>) => Actions;
  error: ErrorType;
  /**
   * The server's sentence ("" when it has none, or with `always` the general one), that of the whole envelope,
   * the general one, or the whole body.
   */
  errorText?: 'message' | 'always' | 'envelope' | 'general' | 'payload';
  /** Its own type for an answer that reports a network error. */
  network?: ErrorType;
  /** A call without an answer passes on what was thrown; otherwise the error action is bare. */
  keepThrown?: boolean;
  /** Runs when the server refused, with its sentence; not when there was no answer. */
  refused?: (error: unknown, action: ActionOf<T>) => void;
  before?: (action: ActionOf<T>) => Actions;
  after?: (action: ActionOf<T>) => Actions;
  /** What is asked, without the page: an answer to an older question is dropped. */
  about?: (action: ActionOf<T>) => unknown;
  /** Questions of different lanes do not overtake each other. */
  lane?: (action: ActionOf<T>) => unknown;
  /** The request that this one goes on with: once that one asks something else, this answer is dropped too. */
  continues?: ActionType;
  /** Once its session has ended, the request is not sent any more and its response is dropped. */
  personal?: boolean;
};

function* putAll(actions: Actions): Generator {
  for (const action of [actions ?? []].flat()) yield put(action);
}

const sessionsOf = (state: AppState) => state.answers.sessions;

/** The client for a handler that sends without `request`, because nobody waits for the response. */
export function* getApi(kind: HeaderKind = 'user'): Generator<unknown, Api> {
  const { api, getState } = (yield getContext('kit')) as KitContext;
  return api(kind, getState);
}

/** The handler of one request: sends it, turns the answer into actions, and never throws. */
export function request<T extends ActionType, Body>(row: RequestRow<T, Body>): Handler<T> {
  const accept = typeof row.accept === 'function' ? row.accept : ACCEPT[row.accept ?? 'status'];
  return function* handle(action) {
    const { questions, generalError, api, getState } = (yield getContext('kit')) as KitContext;
    const about = row.about && JSON.stringify(row.about(action));
    const lane = `${row.continues ?? row.on} ${row.lane?.(action) ?? ''}`;
    if (about !== undefined) questions.set(lane, about);
    const session = sessionsOf(getState());
    const isOrphan = () => Boolean(row.personal) && session !== sessionsOf(getState());
    const isWanted = () => !isOrphan() && (about === undefined || questions.get(lane) === about);
    // A call that waited in a queue must leave neither with the old token nor with the next account's.
    const stateToSendWith = () => {
      if (isOrphan()) throw new Error('The session has ended');
      return getState();
    };
    let end: Pick<Answer, 'end' | 'body' | 'error'> = { end: 'dropped' };
    try {
      yield* putAll(row.before?.(action));
      const kind = typeof row.headers === 'function' ? row.headers(action) : (row.headers ?? 'user');
      const response = (yield call(
        row.send,
        api(kind, stateToSendWith),
        action,
        getState(),
      )) as ApiResponse<Body>;
      if (!isWanted()) return;
      if (accept(response)) {
        yield* putAll(row.success(response.data as Body, action));
        end = { end: 'ok', body: response.data };
      } else {
        const error = errorOf(response, row.errorText, generalError);
        const type = response.status === NETWORK_ERROR && row.network ? row.network : row.error;
        yield put({ type, payload: { error } } as unknown as AppAction);
        end = { end: 'failed', error };
        row.refused?.(error, action);
      }
    } catch (thrown) {
      if (!isWanted()) return;
      yield put({ type: row.error, payload: row.keepThrown ? thrown : undefined } as unknown as AppAction);
      end = { end: 'failed' };
    } finally {
      if (end.end !== 'dropped') yield* putAll(row.after?.(action));
      yield put({ type: 'ANSWERED', payload: { on: row.on, asked: action, about, ...end } });
    }
  };
}

function errorOf(
  response: ApiResponse,
  kind: RequestRow<ActionType, unknown>['errorText'],
  general: () => string,
) {
  const body = response.data as ServerBody | undefined;
  if (kind === 'payload') return body;
  if (kind === 'general') return general();
  const text = body?.message ?? (kind === 'envelope' ? response.message : undefined) ?? '';
  if (typeof text !== 'string' || (kind === 'always' && !text)) return general();
  return text;
}

type Handlers = { [T in ActionType]?: Handler<T> };

/** A feature's watcher: which handler answers which action, every one or only the latest. */
export function watch({ every = {}, latest = {} }: { every?: Handlers; latest?: Handlers }) {
  const handlers = new Map(Object.entries({ ...every, ...latest }));
  const isMine = ({ type }: { type: string }) => handlers.has(type);
  // One loop for the whole table: each action is compared once for a feature, not once for each row.
  return function* watcher(): Generator {
    const last = new Map<string, Task>();
    while (true) {
      const action = (yield take(isMine)) as AppAction;
      const before = last.get(action.type);
      if (before) yield cancel(before);
      const task = (yield fork(
        handlers.get(action.type) as (action: AppAction) => Generator,
        action,
      )) as Task;
      if (Object.hasOwn(latest, action.type)) last.set(action.type, task);
    }
  };
}
