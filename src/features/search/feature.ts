import { joinReducers } from '#/state/slice';
import { searchContextReducer } from './state/context';
import { internationalReducer, internationalSaga } from './state/deeplink';
import { handOverSaga } from './state/handOver';
import { searchHistoryReducer } from './state/history';
import { locationFilterReducer, regionsSaga } from './state/pickers';
import { searchRevamapReducer, searchRevamapSaga } from './state/placeSearch';
import { muhakatatInfoReducer } from './state/plans';
import { projectListReducer, projectListSaga } from './state/projects';

export const search = {
  slices: {
    userInfoReducer: joinReducers(searchContextReducer, searchHistoryReducer),
    projectListReducer,
    locationFilterReducer,
    searchRevamapReducer,
    internationalReducer,
    muhakatatInfoReducer,
  },
  watchers: [handOverSaga, projectListSaga, regionsSaga, searchRevamapSaga, internationalSaga],
};
