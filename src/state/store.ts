import { applyMiddleware, combineReducers, createStore, type Reducer, type Store } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import type { AppAction, AppState, Dispatch } from './actions';
import { answersReducer } from './answers';
import type { KitContext, KitServices } from './request';

export type AppStore = Store<AppState, AppAction> & { dispatch: Dispatch } & Pick<
    KitServices,
    'report' | 'offerSignIn'
  >;

type Parts = { slices?: object; watchers?: (() => Generator)[] };

/** Creates a store of these slices and starts their watchers. `wrapRoot` is where the app adds persistence. */
export function makeStore(
  { slices = {}, watchers = [] }: Parts,
  services: KitServices,
  wrapRoot: (root: Reducer) => Reducer = root => root,
): AppStore {
  const kit: KitContext = {
    ...services,
    getState: () => store.getState(),
    questions: new Map(),
    unreduced: new WeakSet(),
  };
  /** A reducer that throws keeps its state; the other slices and the watchers still get the action. */
  const isolate =
    (reducer: Reducer): Reducer =>
    (state, action) => {
      try {
        return reducer(state, action);
      } catch (error) {
        kit.unreduced.add(action);
        services.report(error);
        return state;
      }
    };
  const reducers = Object.entries({ ...slices, answers: answersReducer as Reducer }).map(
    ([name, reducer]) => [name, isolate(reducer)],
  );
  const saga = createSagaMiddleware({ context: { kit }, onError: services.report });
  const root = combineReducers(Object.fromEntries(reducers)) as Reducer;
  const store: Store = createStore(wrapRoot(root), applyMiddleware(saga));
  saga.run(function* rootSaga() {
    yield all(watchers.map(watcher => fork(watcher)));
  });
  // Redux returns the action, which React would call as the clean-up of `useEffect(() => dispatch(…))`.
  const dispatch: Dispatch = action => {
    store.dispatch(action);
  };
  const { report, offerSignIn } = services;
  return { ...store, dispatch, report, offerSignIn } as unknown as AppStore;
}
