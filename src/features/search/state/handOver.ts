import { put, select } from 'redux-saga/effects';
import type { Id } from '#/domain/listing/listingRecord';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { propertyCategory } from '#/domain/search/filterTables';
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
import { readCopy } from './copies';
import { searchActions } from './copyTable';

type Preserved = {
  propertyFor: string;
  id?: Id;
  cityId?: Id;
  propertyTypeData: unknown;
  priceRange: unknown;
  type: string;
};

declare module '#/state/actions' {
  interface AppActions {
    /** Takes the search of the results, or of the projects tab, into the requirement form. */
    SRP_TO_MATCHMAKER_REQUEST: { isProject?: boolean; propertyBuy?: string };
    /** Takes a requirement into the results, and into the deals. */
    MATCHMAKER_TO_SRP_REQUEST: { data: Requirement };
    SET_PRESERVED_SEARCH_DATA: { data: Preserved };
    /** Takes what the deals are chosen by into the results. */
    DEALS_TO_SRP_LIST_REQUEST: DealsPreset;
  }
}

export const srpToMatchmaker = plainAction('SRP_TO_MATCHMAKER_REQUEST');
export const setMatchmakerToSRP = dataAction('MATCHMAKER_TO_SRP_REQUEST');
export const dealsToSRP = plainAction('DEALS_TO_SRP_LIST_REQUEST');

export const handOverSaga = watch({
  every: {
    *SRP_TO_MATCHMAKER_REQUEST({ payload: { isProject, propertyBuy } }) {
      const search = readCopy((yield select()) as AppState, isProject ? 'general' : 'results');
      const purpose = isProject ? search.purpose : (propertyBuy ?? search.purpose);
      const autoFillDataResponse = toRequirement({ ...search, purpose });
      yield put(getAutoFillData({ autoFillDataResponse }));
    },
    *RESULTS_REQUIREMENT_BANNER_PRESSED() {
      yield put(srpToMatchmaker({}));
    },
    *MATCHMAKER_TO_SRP_REQUEST({ payload: { data = {} } }) {
      const search = ofRequirement(data, readCopy((yield select()) as AppState, 'general').category);
      for (const action of searchActions('results', search)) yield put(action);
      const { propertyTypeData, priceRange } = filterPropertiesPayload(search.selection ?? []);
      const { cityId } = data;
      yield put({
        type: 'SET_PRESERVED_SEARCH_DATA',
        payload: {
          data: {
            ...{ propertyFor: search.purpose, id: cityId, cityId, propertyTypeData, priceRange },
            type: propertyCategory[0].id,
          },
        },
      });
    },
    *DEALS_TO_SRP_LIST_REQUEST({ payload }) {
      const search = ofDeals(payload);
      for (const action of search ? searchActions('results', search) : []) yield put(action);
    },
  },
});
