import { applyMiddleware, combineReducers, createStore, type Reducer as ReduxReducer } from 'redux';
import { createTransform, persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import { read, remove, write } from '#/platform/storage';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { answersReducer } from '#/state/answers';
import type { KitContext } from '#/state/request';
import { slices, watchers } from './features';

const reducers = { ...slices, answers: answersReducer };

/** The slices that survive a restart. */
const PERSISTED = [
  'muhakatatInfoReducer',
  'personalizeDataReducer',
  'userInfoReducer',
  'searchRevamapReducer',
  'recentSearchReducer',
  'firebaseReducer',
  'userProfileReducer',
  'userFeedbackReducer',
  'userFlagReducer',
  'tavrikFlagReducer',
  'loginReducer',
];

/** Loaders and notices of the last run start down; all else is restored as it was stored. */
const restart = createTransform(null, (state: object, name) => ({
  ...state,
  ...reducers[name as keyof typeof reducers]?.restart,
}));

const storage = { getItem: read, setItem: write, removeItem: remove };

function* rootSaga() {
  yield all(watchers.map(watcher => fork(watcher)));
}

/** The one store of the app; the persisted slices are restored from now on. */
export function configureStore() {
  const kit: KitContext = { generalError: () => strings('app.somethingWentWrong'), questions: new Map() };
  const saga = createSagaMiddleware({ context: { kit } });
  const root = combineReducers(reducers as never) as unknown as ReduxReducer<AppState>;
  const store = createStore(
    // Slow storage must not be taken for an empty one, which would then be written over it.
    persistReducer(
      { key: 'root', keyPrefix: '', storage, whitelist: PERSISTED, transforms: [restart], timeout: 0 },
      root,
    ),
    applyMiddleware(saga),
  );
  const persistor = persistStore(store);
  saga.run(rootSaga);
  return { store, persistor };
}
