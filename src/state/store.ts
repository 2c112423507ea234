import { applyMiddleware, combineReducers, createStore, type Reducer, type Store } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import type { AppAction, AppState, Dispatch } from './actions';
import { answersReducer } from './answers';
import type { KitContext, KitServices } from './request';

export type AppStore = Store<AppState, AppAction> & { dispatch: Dispatch };

type Parts = { slices?: object; watchers?: (() => Generator)[] };

/** A store of these slices, with their watchers at work; the whole app has one, a test as many as it likes. */
export function makeStore(
  { slices = {}, watchers = [] }: Parts,
  services: KitServices,
  keep: (root: Reducer) => Reducer = root => root,
): AppStore {
  const kit: KitContext = { ...services, getState: () => store.getState(), questions: new Map() };
  const saga = createSagaMiddleware({ context: { kit } });
  const root = keep(combineReducers({ ...slices, answers: answersReducer }) as Reducer);
  const store: Store = createStore(root, applyMiddleware(saga));
  saga.run(function* rootSaga() {
    yield all(watchers.map(watcher => fork(watcher)));
  });
  return store as unknown as AppStore;
}
