import { joinReducers } from '#/state/slice';
import { listsReducer } from './state/lists';
import { marksReducer } from './state/marks';
import { favoriteSaga } from './state/watcher';

export const saved = {
  slices: { personalizeDataReducer: joinReducers(marksReducer, listsReducer) },
  watchers: [favoriteSaga],
};
