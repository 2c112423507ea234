import { mapPlotsDetailReducer, mapPlotsSaga } from './state/mapPlots';

export const plotsMap = {
  slices: { mapPlotsDetailReducer },
  watchers: [mapPlotsSaga],
};
