import { locationFilterReducer } from '#/features/search/state/pickers';
import { muhakatatTABSaga, muhakatatTabReducer } from './state/list';
import { mapPlotsDetailReducer, mapPlotsSaga } from './state/mapPlots';

export const plans = {
  slices: {
    muhakatatTabReducer,
    muhakatatLocationFilterReducer: locationFilterReducer,
    mapPlotsDetailReducer,
  },
  watchers: [muhakatatTABSaga, mapPlotsSaga],
};
