import { mapDataSaga, mapReducer } from './state/map';
import { mapBoxReducer } from './state/mapbox';
import { mapboxDataSaga } from './state/mapboxWatcher';

export const resultsMap = {
  slices: { mapReducer, mapboxReducer: mapBoxReducer },
  watchers: [mapDataSaga, mapboxDataSaga],
};
