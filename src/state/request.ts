import type { Task } from 'redux-saga';
import { call, cancel, getContext, put, select, take } from 'redux-saga/effects';
import type { ActionOf, ActionType, AnswerOf, AppAction, AppActions, AppState } from './actions';
import type { Answer } from './answersSlice';
import { type Api, type ApiResponse, type HeaderKind, Unconfirmed } from './api';
import { subjectOf } from './subjects';

export const OK = 200;
export const NETWORK_ERROR = 599;
const NOT_SIGNED_IN = 401;

/** What the kit needs from the layers above it; they are handed over when the store is created. */
export type KitServices = {
  /** The text for a failure that has none of its own. */
  generalError: () => string;
  /** The same where something may have been changed, though nobody has said so: whoever tried again would do it twice. */
  unconfirmed: () => string;
  /** Whether somebody is signed in, as far as the app knows: the renewal of their session may have got no answer. */
  isSignedIn: (state: AppState) => boolean;
  /** The error for whoever waited for a response when the session ended. */
  signedOut: unknown;
  /** Says that the session has ended, and offers to sign in. */
  offerSignIn: () => void;
  /** Reports an error that the kit caught in a handler, a reducer or a callback. */
  report: (error: unknown) => void;
  /** Makes a client that calls `getState` for the token whenever it sends. */
  api: (kind: HeaderKind, getState: () => AppState) => Api;
};

export type KitContext = KitServices & {
  getState: () => AppState;
  /** The newest request in each lane, and its `about`. */
  questions: Map<string, { about: string; action: object }>;
  /** Actions on which a reducer threw. */
  unreduced: WeakSet<object>;
  /** What follows a response that isn't `perSubject`. */
  common: WeakSet<object>;
  /** From which subject's pages the handled action comes. */
  subject?: string;
  /** Runs a handler for the pages that sent the action: what it reads and puts is theirs. */
  run: (handler: (action: AppAction) => Generator, action: AppAction) => Task;
};

/** The action types whose payload may be a failure. */
type ErrorType = { [T in ActionType]: { error: unknown } extends AppActions[T] ? T : never }[ActionType];
type Handler<T extends ActionType> = ((action: ActionOf<T>) => Generator) & { perSubject?: boolean };
type Actions = AppAction | AppAction[] | undefined;

type ServerBody = { status?: unknown; message?: unknown; data?: unknown };

/**
 * When a response is a success: by its HTTP status, by the body's `status`, or by both; `data` also needs `body.data`, and
 * `unrefused` a body that doesn't say otherwise.
 */
const ACCEPT = {
  status: ({ status }: ApiResponse) => status === OK,
  both: ({ status, data }: ApiResponse) => status === OK && (data as ServerBody)?.status === true,
  body: ({ data }: ApiResponse) => (data as ServerBody)?.status === true,
  data: ({ status, data }: ApiResponse) => status === OK && Boolean((data as ServerBody)?.data),
  unrefused: ({ status, data }: ApiResponse) => status === OK && (data as ServerBody)?.status !== false,
};

export type RequestRow<T extends ActionType, Body> = {
  on: T;
  /** Which headers `api` sends; `user` unless named. */
  headers?: HeaderKind | ((action: ActionOf<T>) => HeaderKind);
  send: (api: Api, action: ActionOf<T>, state: AppState) => Promise<ApiResponse<Body>>;
  accept?: keyof typeof ACCEPT | ((response: ApiResponse<Body>) => boolean);
  /**
   * The field of the body's `data` that has a list's rows, or 'data' itself. Rows that come elsewhere are put there where
   * only they can be meant. A refusal with status 200, a body without `data` and lists of other names are failures.
   * A row whose place depends on the question finds it itself.
   */
  list?: string | ((body: Body, action: ActionOf<T>) => unknown);
  /**
   * What it means if the list lacks: an empty one, or the end of a paged one, as long as there is `data`. `failure`: the
   * row cannot do without; `empty`: not even `data` has to be there.
   */
  lacking?: 'failure' | 'empty';
  /** The actions that follow; none where only the sender takes the response. */
  success?: (body: Body, action: ActionOf<T>) => Actions;
  error?: ErrorType;
  /**
   * The `error` of a refusal. `message` (default): the body's message, else "". `always`: that message, else the
   * general text. `envelope`: that message, else the envelope's. `general`: the general text. `payload`: the whole body.
   */
  errorText?: 'message' | 'always' | 'envelope' | 'general' | 'payload';
  /** Further fields for the error action of a refusal, read from its body. */
  errorFields?: (body: Body | undefined, action: ActionOf<T>) => object;
  /** Dispatched in place of `error` for a response with status 599. */
  network?: ErrorType;
  /** When no response comes, the error action carries what was thrown; otherwise it has no payload. */
  keepThrown?: boolean;
  /** Called with the error text when the server refuses; not called when no response comes. */
  refused?: (error: unknown, action: ActionOf<T>) => void;
  before?: (action: ActionOf<T>) => Actions;
  after?: (action: ActionOf<T>) => Actions;
  /** The query without its page number. The response is dropped once a request with another query has been sent. */
  about?: (action: ActionOf<T>) => unknown;
  /** `about` is compared only among requests of the same lane, such as those for one listing. */
  lane?: (action: ActionOf<T>) => unknown;
  /**
   * The response goes into `perSubject` fields. The pages of each subject then ask for themselves: neither a newer query
   * nor a like request of others concerns theirs.
   */
  perSubject?: boolean;
  /** Shares the lane of another request type, so that a new query there drops this response too. */
  continues?: ActionType;
  /**
   * Once its session has ended, the request is not sent any more and its response is not taken. If the server ended it,
   * the sender hears that; if the person left, nobody waits.
   */
  personal?: boolean;
  /** Its success ends the session. Another request may find that out first: this one has succeeded all the same. */
  endsSession?: boolean;
};

// `actions ?? []` would make the compiler compare all actions pairwise, and there are too many for that.
const listOf = (actions: Actions): AppAction[] => {
  if (!actions) return [];
  return Array.isArray(actions) ? actions : [actions];
};

function* putAll(actions: Actions): Generator {
  for (const action of listOf(actions)) yield put(action);
}

const sessionsOf = (state: AppState) => state.answers.sessions;

/** The client for a handler that sends without `request`, because nobody waits for the response. */
export function* getApi(kind: HeaderKind = 'user'): Generator<unknown, Api> {
  const { api, getState } = (yield getContext('kit')) as KitContext;
  return api(kind, getState);
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The lists of records in a body's `data`. */
const listsIn = (data: unknown) =>
  isRecord(data) ? Object.values(data).filter(field => Array.isArray(field) && field.some(isRecord)) : [];

const isEmptyList = (field: unknown) => Array.isArray(field) && !field.length;

/** The body with its rows where they are expected. A list that is named there and `null` is empty, whatever else came. */
function withList<Body>(body: Body, name: string): Body {
  if (!isRecord(body)) return body;
  const { data } = body;
  const isWhole = name === 'data';
  if (isWhole ? Array.isArray(data) : isRecord(data) && name in data) return body;
  const [rows = isRecord(data) && Object.values(data).find(isEmptyList), another] = Array.isArray(data)
    ? [data]
    : listsIn(data);
  if (!rows || another) return body;
  return { ...body, data: isWhole ? rows : { ...(isRecord(data) && data), [name]: rows } };
}

function isSuccess<T extends ActionType, Body>(
  { accept = 'status', list, lacking }: RequestRow<T, Body>,
  response: ApiResponse<Body>,
  action: ActionOf<T>,
) {
  if (!(typeof accept === 'function' ? accept : ACCEPT[accept])(response)) return false;
  if (!list) return true;
  const body = response.data as (Body & ServerBody) | undefined;
  if (body == null || body.status === false) return false;
  const { data } = body;
  const rows =
    typeof list === 'function'
      ? list(body, action)
      : list === 'data'
        ? data
        : (data as Record<string, unknown> | undefined)?.[list];
  if (Array.isArray(rows)) return true;
  if (rows != null || lacking === 'failure') return false;
  const isNamed = typeof list === 'string' && isRecord(data) && list in data;
  return isNamed || ((lacking === 'empty' || isRecord(data)) && !listsIn(data).length);
}

type End = Pick<Answer, 'end' | 'body' | 'error' | 'status'>;
type Fail = (type?: ErrorType, payload?: unknown, error?: unknown) => Generator<unknown, End>;

/** The handler of one request: sends it and turns the response into actions. Whatever throws, the loader ends. */
export function request<T extends ActionType, Body extends AnswerOf<T>>(
  row: RequestRow<T, Body>,
): Handler<T> {
  function* settle(
    received: ApiResponse<Body>,
    action: ActionOf<T>,
    kit: KitContext,
    fail: Fail,
  ): Generator<unknown, End> {
    const { list } = row;
    const isNamed = typeof list === 'string' && received.data !== undefined;
    const response = isNamed ? { ...received, data: withList(received.data as Body, list) } : received;
    if (isSuccess(row, response, action)) {
      for (const success of listOf(row.success?.(response.data as Body, action))) {
        if (!row.perSubject) kit.common.add(success);
        yield put(success);
        if (kit.unreduced.has(success)) return yield* fail(row.error);
      }
      return { end: 'ok', body: response.data ?? {} };
    }
    const data = (response.data as ServerBody | undefined)?.data;
    if (isNamed && response.status === OK && isRecord(data) && !data[list] && listsIn(data).length)
      kit.report(new Error(`${row.on}: no list "${list}" among ${Object.keys(data)}`));
    const error = errorOf(response, row.errorText, kit);
    const type = (response.status === NETWORK_ERROR && row.network) || row.error;
    const end = yield* fail(type, { error, ...row.errorFields?.(response.data, action) }, error);
    row.refused?.(error, action);
    return { ...end, status: response.status };
  }

  function* handle(action: ActionOf<T>): Generator {
    const kit = (yield getContext('kit')) as KitContext;
    const session = sessionsOf(kit.getState());
    const isOrphan = () => Boolean(row.personal) && session !== sessionsOf(kit.getState());
    // A call that waited in a queue must leave neither with the old token nor with the next account's.
    const stateToSendWith = () => {
      if (isOrphan()) throw new Error('The session has ended');
      return kit.getState();
    };
    let about: string | undefined;
    let lane = '';
    /** What has been asked again since has not failed yet: only the sender hears of it. */
    const fail: Fail = function* (type, payload, error) {
      const isNewest = about === undefined || kit.questions.get(lane)?.action === action;
      if (type && isNewest) yield put({ type, payload } as unknown as AppAction);
      return { end: 'failed', error };
    };
    function* signOut(status?: number): Generator<unknown, End> {
      const error = kit.signedOut;
      yield* fail(row.error, { error }, error);
      return { end: 'signedOut', error, status };
    }
    let end: End = { end: 'dropped' };
    try {
      about = row.about && JSON.stringify(row.about(action));
      lane = [row.continues ?? row.on, row.lane?.(action), row.perSubject && kit.subject].join(' ');
      if (about !== undefined) kit.questions.set(lane, { about, action });
      yield* putAll(row.before?.(action));
      const kind = typeof row.headers === 'function' ? row.headers(action) : (row.headers ?? 'user');
      const { response, thrown } = (yield row
        .send(kit.api(kind, stateToSendWith), action, kit.getState())
        .then(
          response => ({ response }),
          thrown => ({ thrown }),
        )) as { response?: ApiResponse<Body>; thrown?: unknown };
      if (about !== undefined && kit.questions.get(lane)?.about !== about) {
        if (!isOrphan()) end = { end: 'overtaken' };
        return;
      }
      const state = kit.getState();
      const isSignedIn = kit.isSignedIn(state);
      const hasEndedIt = row.endsSession && !isSignedIn && response && isSuccess(row, response, action);
      const isLate = isOrphan() && !hasEndedIt;
      if (isLate && !state.answers.isExpired) return;
      const isRefused = row.personal && response?.status === NOT_SIGNED_IN && !isSignedIn;
      if (isLate || isRefused) end = yield* signOut(response?.status);
      else
        end = yield* response
          ? settle(response, action, kit, fail)
          : fail(
              row.error,
              row.keepThrown ? thrown : undefined,
              thrown instanceof Unconfirmed ? kit.unconfirmed() : undefined,
            );
    } catch (error) {
      kit.report(error);
      end = yield* fail(row.error);
    } finally {
      try {
        if (end.end !== 'dropped' && end.end !== 'overtaken') yield* putAll(row.after?.(action));
      } finally {
        yield put({
          type: 'ANSWERED',
          payload: {
            on: row.on,
            asked: action,
            about,
            isPersonal: row.personal,
            perSubject: row.perSubject,
            ...end,
          },
        });
      }
    }
  }
  return Object.assign(handle, { perSubject: row.perSubject });
}

function errorOf(
  response: ApiResponse,
  kind: RequestRow<ActionType, unknown>['errorText'],
  { generalError, unconfirmed }: KitServices,
) {
  const body = response.data as ServerBody | undefined;
  const { mayStand } = response;
  const general = mayStand ? unconfirmed : generalError;
  if (kind === 'payload' && (body || !mayStand)) return body;
  if (kind === 'general') return general();
  // An envelope has words of its own only where the server had none.
  const text = body?.message ?? (kind === 'envelope' && !mayStand ? response.message : undefined) ?? '';
  if (typeof text !== 'string' || ((kind === 'always' || mayStand) && !text)) return general();
  return text;
}

type Handlers = { [T in ActionType]?: Handler<T> };

/** An error that left a forked handler would end every watcher of the app. */
function* isolated(handler: (action: AppAction) => Generator, action: AppAction): Generator {
  try {
    yield call(handler, action);
  } catch (error) {
    ((yield getContext('kit')) as KitContext).report(error);
  }
}

type Watched = {
  every?: Handlers;
  /** A new action cancels the running handler. */
  latest?: Handlers;
  /** An action that comes while the handler runs sends nothing, and gets the same answer. */
  shared?: Handlers;
};

/** Gives an action that sent nothing the answer to the one whose request it shares. */
function* answerAlike(running: AppAction, action: AppAction): Generator {
  const { payload } = (yield take(
    ({ type, payload }: { type: string; payload?: Partial<Answer> }) =>
      type === 'ANSWERED' && payload?.asked === running,
  )) as ActionOf<'ANSWERED'>;
  yield put({ type: 'ANSWERED', payload: { ...payload, asked: action } });
}

/** A feature's watcher: a handler for each action type. */
export function watch({ every = {}, latest = {}, shared = {} }: Watched) {
  const handlers = new Map(Object.entries({ ...every, ...latest, ...shared }));
  const isMine = ({ type }: { type: string }) => handlers.has(type);
  // One loop for the whole table: each action is compared once for a feature, not once for each row.
  return function* watcher(): Generator {
    const { run } = (yield getContext('kit')) as KitContext;
    const last = new Map<string, { action: AppAction; task: Task; session: number }>();
    while (true) {
      const action = (yield take(isMine)) as AppAction;
      const handler = handlers.get(action.type) as Handler<ActionType>;
      const lane = handler.perSubject ? `${action.type} ${subjectOf(action)}` : action.type;
      const before = last.get(lane);
      const session = (yield select(sessionsOf)) as number;
      const isShared = Object.hasOwn(shared, action.type) && before?.session === session;
      if (isShared && before.task.isRunning()) {
        run(action => answerAlike(before.action, action), action);
        continue;
      }
      if (before) yield cancel(before.task);
      const task = run(action => isolated(handler as (action: AppAction) => Generator, action), action);
      if (Object.hasOwn(every, action.type)) continue;
      // The lanes of closed pages would stay for ever.
      for (const [name, { task }] of last) if (!task.isRunning()) last.delete(name);
      last.set(lane, { action, task, session });
    }
  };
}
