import { curatedCollectionReducer, curatedSaga } from './state/collections';
import { homePageReducer, homePageSaga } from './state/home';

export const home = {
  slices: { homeRevampReducer: homePageReducer, curatedCollectionReducer },
  watchers: [homePageSaga, curatedSaga],
};
