import { supplySearchFacts } from '#/features/banners/searchFacts';
import { joinReducers } from '#/state/slice';
import { homeRevampReducer, homeRevampSaga } from './state/cities';
import { searchContextReducer } from './state/context';
import { readCopy } from './state/copies';
import { internationalReducer, internationalSaga } from './state/deeplink';
import { handOverSaga } from './state/handOver';
import { locationFilterReducer, regionsSaga } from './state/pickers';
import { searchRevamapReducer, searchRevamapSaga } from './state/placeSearch';
import { muhakatatInfoReducer } from './state/plans';
import { projectListReducer, projectListSaga } from './state/projects';
import { lastViewReducer } from './state/view';

// The projects tab and the results look for different things.
supplySearchFacts(state => {
  const { userInfoReducer: search } = state;
  const isProjectsOnly = Boolean(search.projectStatus);
  const { purpose, places } = readCopy(state, isProjectsOnly ? 'projects' : 'results');
  const filters = isProjectsOnly ? search.selectedFilterObj : search.srpSelectedFilterObj;
  return { purpose, places, filters, isProjectsOnly };
});

export const search = {
  slices: {
    userInfoReducer: joinReducers(searchContextReducer, lastViewReducer),
    projectListReducer,
    locationFilterReducer,
    searchRevamapReducer,
    internationalReducer,
    muhakatatInfoReducer,
    homeRevampReducer,
  },
  watchers: [
    handOverSaga,
    projectListSaga,
    regionsSaga,
    searchRevamapSaga,
    internationalSaga,
    homeRevampSaga,
  ],
};
