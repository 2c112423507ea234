import { joinReducers } from '#/state/slice';
import { plotListReducer, plotListSaga } from './state/plots';
import { rejectionReducer, rejectionSaga } from './state/rejection';
import { taggedUnitsReducer, taggedUnitsSaga } from './state/taggedUnits';
import { unitListReducer, unitListSaga } from './state/units';

export const units = {
  slices: {
    unitListReducer: joinReducers(unitListReducer, taggedUnitsReducer),
    muhakatatDetailReducer: joinReducers(plotListReducer, rejectionReducer),
  },
  watchers: [unitListSaga, taggedUnitsSaga, plotListSaga, rejectionSaga],
};
