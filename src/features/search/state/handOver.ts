import { put, select } from 'redux-saga/effects';
import type { DealsSearch } from '#/domain/search/deals';
import { filterPropertiesPayload } from '#/domain/search/filters';
import {
  type DealsPreset,
  ofDeals,
  ofRequirement,
  type Requirement,
  toRequirement,
} from '#/domain/search/handOver';
import { getAutoFillData } from '#/features/banners/state/propertyBanners';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { watch } from '#/state/request';
import { selectSearch } from '../selectors';
import { readCopy, startOver } from './copies';
import { searchActions } from './copyTable';

declare module '#/state/actions' {
  interface AppActions {
    /** Takes the search of the results, or of the projects tab, into the requirement form. */
    SRP_TO_MATCHMAKER_REQUEST: { isProject?: boolean; propertyBuy?: string };
    /** Takes a requirement into the results, and into the deals. */
    MATCHMAKER_TO_SRP_REQUEST: { data: Requirement };
    /** Changes what the deals are chosen by. */
    SET_PRESERVED_SEARCH_DATA: { data: DealsSearch };
    /** Takes what the deals are chosen by into the results. */
    DEALS_TO_SRP_LIST_REQUEST: DealsPreset;
  }
}

const srpToMatchmaker = plainAction('SRP_TO_MATCHMAKER_REQUEST');
export const setMatchmakerToSRP = dataAction('MATCHMAKER_TO_SRP_REQUEST');
export const actionSetPreservedSearchData = dataAction('SET_PRESERVED_SEARCH_DATA');
export const dealsToSRP = plainAction('DEALS_TO_SRP_LIST_REQUEST');

export const handOverSaga = watch({
  every: {
    // Another user has signed in. After an expired session, the last user's search is still here, unless a guest has
    // searched since: then `previousRecentSearchItems`, which ends with each session, is filled again.
    *FORGET_UNFINISHED() {
      const state = (yield select()) as AppState;
      if (!state.answers.isExpired || selectSearch(state).previousRecentSearchItems) return;
      for (const action of startOver()) yield put(action);
    },
    *SRP_TO_MATCHMAKER_REQUEST({ payload: { isProject, propertyBuy } }) {
      const search = readCopy((yield select()) as AppState, isProject ? 'projects' : 'results');
      const purpose = isProject ? search.purpose : (propertyBuy ?? search.purpose);
      const autoFillDataResponse = toRequirement({ ...search, purpose });
      yield put(getAutoFillData({ autoFillDataResponse }));
    },
    *RESULTS_REQUIREMENT_BANNER_PRESSED() {
      const { projectStatus } = selectSearch((yield select()) as AppState);
      yield put(srpToMatchmaker({ isProject: Boolean(projectStatus) }));
    },
    *MATCHMAKER_TO_SRP_REQUEST({ payload: { data = {} } }) {
      const search = ofRequirement(data, readCopy((yield select()) as AppState, 'results').category);
      for (const action of searchActions('results', search)) yield put(action);
      const { propertyTypeData, priceRange }: DealsSearch = filterPropertiesPayload(search.selection ?? []);
      const { purpose: propertyFor, category: type } = search;
      const deals = { propertyFor, type, cityId: data.cityId, propertyTypeData, priceRange };
      yield put(actionSetPreservedSearchData(deals));
    },
    *DEALS_TO_SRP_LIST_REQUEST({ payload }) {
      const search = ofDeals(payload);
      if (!search) return;
      for (const action of searchActions('results', search)) yield put(action);
    },
  },
});
