import { joinReducers } from '#/state/slice';
import { internationalReducer, internationalSaga } from '../deeplink';
import { abroadReducer, abroadSaga } from './abroad';
import { searchContextReducer } from './context';
import { filterReducer, filterSaga } from './count';
import { handOverSaga } from './handOver';
import { searchHistoryReducer } from './history';
import { homeListSaga } from './homeLists';
import { locationFilterReducer, regionsSaga } from './pickers';
import { searchRevamapReducer, searchRevamapSaga } from './placeSearch';
import { muhakatatInfoReducer } from './plans';
import { projectListReducer, projectListSaga } from './projects';
import { recentSearchReducer, recentSearchSaga } from './recent';
import { propertyListReducer, propertyListSaga } from './results';
import {
  nearByPropertyReducer,
  nearByPropertySaga,
  similerPropertyReducer,
  similerPropertySaga,
} from './similar';
import { textSearchReducer, watchSearchText } from './text';

/** What the search remembers, and what watches it. */
export const state = {
  slices: {
    userInfoReducer: joinReducers(searchContextReducer, searchHistoryReducer),
    propertyListReducer,
    projectListReducer,
    similerPropertyReducer,
    nearByPropertyReducer,
    locationFilterReducer,
    searchRevamapReducer,
    recentSearchReducer,
    textSearchReducer,
    filterReducer,
    internationalReducer: joinReducers(internationalReducer, abroadReducer),
    muhakatatInfoReducer,
  },
  watchers: [
    propertyListSaga,
    homeListSaga,
    handOverSaga,
    projectListSaga,
    similerPropertySaga,
    nearByPropertySaga,
    regionsSaga,
    searchRevamapSaga,
    recentSearchSaga,
    filterSaga,
    internationalSaga,
    abroadSaga,
    watchSearchText,
  ],
};
