import { supplySearchFacts } from '#/features/banners/searchFacts';
import { joinReducers } from '#/state/slice';
import { homeRevampReducer, homeRevampSaga } from './state/cities';
import { searchContextReducer } from './state/context';
import { internationalReducer, internationalSaga } from './state/deeplink';
import { handOverSaga } from './state/handOver';
import { locationFilterReducer, regionsSaga } from './state/pickers';
import { searchRevamapReducer, searchRevamapSaga } from './state/placeSearch';
import { muhakatatInfoReducer } from './state/plans';
import { projectListReducer, projectListSaga } from './state/projects';
import { lastViewReducer } from './state/view';

supplySearchFacts(({ userInfoReducer: search, searchRevamapReducer }) => ({
  purpose: search.propertyStatus,
  places: searchRevamapReducer.selectedLocationList,
  filters: search.selectedFilterObj,
  isProjectsOnly: Boolean(search.projectStatus),
}));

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
