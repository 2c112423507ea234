import { recentSearchReducer, recentSearchSaga } from './state/recent';
import { textSearchReducer, watchSearchText } from './state/text';

export const places = {
  slices: { recentSearchReducer, textSearchReducer },
  watchers: [recentSearchSaga, watchSearchText],
};
