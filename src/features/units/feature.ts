import { joinReducers } from '#/state/slice';
import { plotListReducer, plotListSaga } from './state/plots';
import { rejectionReducer, rejectionSaga } from './state/rejection';
import { unitListReducer, unitListSaga } from './state/units';

export const units = {
  slices: {
    unitListReducer,
    muhakatatDetailReducer: joinReducers(plotListReducer, rejectionReducer),
  },
  watchers: [unitListSaga, plotListSaga, rejectionSaga],
};
