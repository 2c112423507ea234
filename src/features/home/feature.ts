import { curatedCollectionReducer, curatedSaga } from './state/collections';
import { homePageReducer, homePageSaga } from './state/home';

/**
 * Home is no tab but a page over the tabs that shows their bar; the logo beside the results' search box opens it.
 * It is a list of sections (`HomeScreenRevamp`), each inside its own `Contained`; a section takes no room while it
 * has nothing to show. `useHomeData` asks for the searches and rails on every visit, and `railSearch` decides what
 * the rails look for.
 */
export const home = {
  slices: { homeRevampReducer: homePageReducer, curatedCollectionReducer },
  watchers: [homePageSaga, curatedSaga],
};
