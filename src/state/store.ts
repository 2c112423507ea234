import { applyMiddleware, combineReducers, createStore, type Reducer, type Store } from 'redux';
import createSagaMiddleware, { runSaga, stdChannel } from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import type { AppAction, AppState, Dispatch } from './actions';
import { answersReducer } from './answersSlice';
import type { KitContext, KitServices } from './request';
import type { Reducer as SliceReducer } from './slice';
import { sentFrom, subjectOf, withSubjects } from './subjects';

export type AppStore = Store<AppState, AppAction> & { dispatch: Dispatch } & Pick<
    KitServices,
    'report' | 'offerSignIn'
  > & {
    /**
     * The store as the pages of a subject see it: what is kept per subject is theirs, and what they dispatch concerns them.
     * `fault` is reported of a page that fills any of it.
     */
    of: (subject?: string, fault?: string) => AppStore;
    /** Keeps the data of this store's subject until the last of its pages has let go. */
    hold: () => () => void;
  };

type Parts = { slices?: object; watchers?: (() => Generator)[] };

/** Creates a store of these slices and starts their watchers. `wrapRoot` is where the app adds persistence. */
export function makeStore(
  { slices = {}, watchers = [] }: Parts,
  services: KitServices,
  wrapRoot: (root: Reducer) => Reducer = root => root,
): AppStore {
  const unreduced = new WeakSet<object>();
  const common = new WeakSet<object>();
  const faults = new WeakMap<object, string>();
  const checkOwn = (action: { type: string }) => {
    if (common.has(action))
      services.report(
        new Error(`${action.type} fills fields per subject, so its request has to be perSubject`),
      );
    const fault = faults.get(action);
    // Answers to its own requests any page may have.
    if (fault && action.type !== 'ANSWERED') services.report(new Error(fault));
  };
  /** A reducer that throws keeps its state; the other slices and the watchers still get the action. */
  const isolate =
    (reducer: Reducer): Reducer =>
    (state, action) => {
      try {
        return reducer(state, action);
      } catch (error) {
        unreduced.add(action);
        services.report(error);
        return state;
      }
    };
  const views: (readonly [name: string, viewOf: ReturnType<typeof withSubjects>['viewOf']])[] = [];
  const reducers = Object.entries({ ...slices, answers: answersReducer }).map(([name, slice]) => {
    const reducer = Object.assign(isolate(slice as Reducer), { perSubject: slice.perSubject });
    if (!slice.perSubject) return [name, reducer];
    const { reduce, viewOf } = withSubjects(reducer as SliceReducer<Record<string, unknown>>, checkOwn);
    views.push([name, viewOf]);
    return [name, reduce];
  });
  const channel = stdChannel<AppAction>();
  const kit: Omit<KitContext, 'getState'> = {
    ...services,
    questions: new Map(),
    unreduced,
    common,
    run(handler, action) {
      const subject = subjectOf(action);
      const { getState, dispatch } = of(subject, faults.get(action));
      const context = { kit: { ...kit, getState, subject } };
      return runSaga({ channel, getState, dispatch, context, onError: services.report }, handler, action);
    },
  };
  const saga = createSagaMiddleware({ context: { kit }, channel, onError: services.report });
  const root = combineReducers(Object.fromEntries(reducers)) as Reducer;
  const store: Store = createStore(wrapRoot(root), applyMiddleware(saga));
  const { report, isSignedIn } = services;
  // What was asked before may be answered only after its person has signed in again.
  const offerSignIn = () => {
    if (!isSignedIn(store.getState())) services.offerSignIn();
  };
  const holders = new Map<string, number>();

  function of(subject?: string, fault?: string): AppStore {
    let seen: { from: AppState; as: AppState } | undefined;
    function getState(): AppState {
      const from: AppState = store.getState();
      if (subject === undefined) return from;
      if (seen?.from !== from) {
        const own = views.map(([name, viewOf]) => [name, viewOf(from[name as never], subject)]);
        seen = { from, as: { ...from, ...Object.fromEntries(own) } };
      }
      return seen.as;
    }
    // Redux returns the action, which React would call as the clean-up of `useEffect(() => dispatch(…))`.
    const dispatch: Dispatch = action => {
      const sent = sentFrom(action, subject);
      // Others may send the same object.
      if (fault) faults.set(sent, fault);
      else faults.delete(sent);
      store.dispatch(sent);
    };
    function hold() {
      if (subject === undefined) return () => {};
      const pages = holders.get(subject);
      holders.set(subject, (pages ?? 0) + 1);
      if (pages === undefined) store.dispatch({ type: 'SUBJECT_OPENED', payload: { subject } });
      return () => {
        holders.set(subject, (holders.get(subject) ?? 0) - 1);
        // A page that replaces this one lets go of nothing: it takes hold right after.
        queueMicrotask(() => {
          if (holders.get(subject) !== 0) return;
          holders.delete(subject);
          store.dispatch({ type: 'SUBJECT_CLOSED', payload: { subject } });
        });
      };
    }
    return { ...store, getState, dispatch, of, hold, report, offerSignIn } as unknown as AppStore;
  }

  const outer = of();
  saga.run(function* rootSaga() {
    yield all(watchers.map(watcher => fork(watcher)));
  });
  return outer;
}
