import { joinReducers } from '#/state/slice';
import { plotListReducer, plotListSaga } from './state/plots';
import { taggedUnitsReducer, taggedUnitsSaga } from './state/taggedUnits';
import { unitListReducer, unitListSaga } from './state/units';

export const units = {
  slices: {
    unitListReducer: joinReducers(unitListReducer, taggedUnitsReducer),
    muhakatatDetailReducer: plotListReducer,
  },
  watchers: [unitListSaga, taggedUnitsSaga, plotListSaga],
};
