/*
 * Gathers the reducers and watchers of place search; note that `lastSentenceReducer` sits under
 * the key `loginReducer`.
 */
import { recentSearchReducer, recentSearchSaga } from './state/recent';
import { lastSentenceReducer, textSearchReducer, watchSearchText } from './state/text';

export const places = {
  slices: { recentSearchReducer, textSearchReducer, loginReducer: lastSentenceReducer },
  watchers: [recentSearchSaga, watchSearchText],
};
