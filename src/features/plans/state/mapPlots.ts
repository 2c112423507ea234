import { MUHAKATAT_MAP_PLOTS_KML_URL } from '#/services/endpoints/plans';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type MapPlotsState = {
  isFetching: boolean;
  mapPlotsDetailData: object | null;
  mapPlotsSuccess?: boolean;
  mapPlotsFail?: boolean;
  mapPlotsErrorData?: unknown;
};

declare module '#/state/actions' {
  interface AppActions {
    MAP_PLOTS_DETAIL_REQUEST: undefined;
    MAP_PLOTS_DETAIL_SUCCESS: { mapPlotsDetailData: object };
    MAP_PLOTS_DETAIL_ERROR: { error: unknown } | undefined;
  }
  interface AppState {
    mapPlotsDetailReducer: MapPlotsState;
  }
}

/** The plots of all plans, which no page shows yet: the map of an open plan has a file of its own. */
export const mapPlotsDetailReducer = slice(
  { isFetching: false, mapPlotsDetailData: null } as MapPlotsState,
  outcome('MAP_PLOTS_DETAIL', {
    busy: 'isFetching',
    ok: 'mapPlotsSuccess',
    fail: 'mapPlotsFail',
    error: 'mapPlotsErrorData',
    data: 'mapPlotsDetailData',
    keep: true,
  }),
);

export const fetchMapPlots = plainAction('MAP_PLOTS_DETAIL_REQUEST');

export const mapPlotsSaga = watch({
  every: {
    MAP_PLOTS_DETAIL_REQUEST: request({
      on: 'MAP_PLOTS_DETAIL_REQUEST',
      send: api => api.get<object>(`${MUHAKATAT_MAP_PLOTS_KML_URL}/muhaktat`),
      success: mapPlotsDetailData => ({ type: 'MAP_PLOTS_DETAIL_SUCCESS', payload: { mapPlotsDetailData } }),
      error: 'MAP_PLOTS_DETAIL_ERROR',
    }),
  },
});
