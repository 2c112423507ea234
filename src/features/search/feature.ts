import { joinReducers } from '#/state/slice';
import { internationalReducer, internationalSaga } from './deeplink';
import { abroadReducer, abroadSaga } from './state/abroad';
import { searchContextReducer } from './state/context';
import { filterReducer, filterSaga } from './state/count';
import { handOverSaga } from './state/handOver';
import { searchHistoryReducer } from './state/history';
import { homeListSaga } from './state/homeLists';
import { locationFilterReducer, regionsSaga } from './state/pickers';
import { searchRevamapReducer, searchRevamapSaga } from './state/placeSearch';
import { muhakatatInfoReducer } from './state/plans';
import { projectListReducer, projectListSaga } from './state/projects';
import { recentSearchReducer, recentSearchSaga } from './state/recent';
import { propertyListReducer, propertyListSaga } from './state/results';
import {
  nearByPropertyReducer,
  nearByPropertySaga,
  similerPropertyReducer,
  similerPropertySaga,
} from './state/similar';
import { textSearchReducer, watchSearchText } from './state/text';

export const search = {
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
