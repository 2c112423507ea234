import { call, put } from 'redux-saga/effects';
import type { LatLon } from '#/services/placeService/client';
import { getPointOfInterest, type MapFeature } from '#/services/placeService/mapService';
import { type ActionOf, type AppAction, type AppState, dataAction } from '#/state/actions';
import { watch } from '#/state/request';
import { slice } from '#/state/slice';
import { type Category, categoriesOf, placeKinds, withToggled } from '../placeKinds';

/** A category with the places that the map service found for it. */
export type PoiGroup = Category & { poi: readonly MapFeature[] };

type PoiState = {
  /** The categories that have places near the page's listing. */
  nearbyPOIButtonList: readonly PoiGroup[];
  /** Inverted whenever a category is switched. */
  togglePoiMarker: boolean;
};

declare module '#/state/actions' {
  interface AppActions {
    GET_ALL_POI_REQUEST: { data: LatLon };
    GET_ALL_POI_REQUEST_SUCCESS: readonly PoiGroup[];
    GET_ALL_POI_REQUEST_FAIL: undefined;
    SELECT_DESELECT_POI_BTN_ACTION: { data: { id: number } };
  }
  interface AppState {
    mapboxPropertyDetail: PoiState;
  }
}

const CATEGORIES = categoriesOf('store', 'restaurant', 'hospital', 'mosque', 'school');

export const mapboxPropertyDetail = slice(
  { nearbyPOIButtonList: [], togglePoiMarker: true } as PoiState,
  {
    GET_ALL_POI_REQUEST: () => ({ nearbyPOIButtonList: [] }),
    GET_ALL_POI_REQUEST_SUCCESS: groups => ({ nearbyPOIButtonList: groups }),
    GET_ALL_POI_REQUEST_FAIL: () => ({ nearbyPOIButtonList: [] }),
    SELECT_DESELECT_POI_BTN_ACTION: ({ data }, { nearbyPOIButtonList: groups, togglePoiMarker }) =>
      groups.some(({ id }) => id === data.id)
        ? { nearbyPOIButtonList: withToggled(groups, data.id), togglePoiMarker: !togglePoiMarker }
        : undefined,
  },
  { perSubject: true },
);

export const getAllPOIsAction = dataAction('GET_ALL_POI_REQUEST');
export const selectDeselectPoiBtnAction = dataAction('SELECT_DESELECT_POI_BTN_ACTION');

export const selectPoiGroups = (state: AppState) => state.mapboxPropertyDetail.nearbyPOIButtonList;

/** Requests the categories one after another; one failure fails them all. */
function* handleGetAllPOI({ payload }: ActionOf<'GET_ALL_POI_REQUEST'>): Generator {
  const groups: PoiGroup[] = [];
  try {
    for (const entry of CATEGORIES) {
      const { category } = placeKinds[entry.kind];
      const poi = (yield call(getPointOfInterest, payload.data, category)) as MapFeature[];
      if (poi.length) groups.push({ ...entry, poi });
    }
    yield put<AppAction>({ type: 'GET_ALL_POI_REQUEST_SUCCESS', payload: groups });
  } catch {
    yield put({ type: 'GET_ALL_POI_REQUEST_FAIL' });
  }
}

export const pointsOfInterestSaga = watch({
  latest: { GET_ALL_POI_REQUEST: Object.assign(handleGetAllPOI, { perSubject: true }) },
});
