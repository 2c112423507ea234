import { myPostedPropertyDataReducer } from './state/slice';
import { myPostedPropertiesListSaga } from './state/watcher';

export const myListings = {
  slices: { myPostedPropertyDataReducer },
  watchers: [myPostedPropertiesListSaga],
};
