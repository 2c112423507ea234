import { locationFilterReducer } from '#/features/search/state/pickers';
import { muhakatatTABSaga, muhakatatTabReducer } from './state/list';

export const plans = {
  slices: { muhakatatTabReducer, muhakatatLocationFilterReducer: locationFilterReducer },
  watchers: [muhakatatTABSaga],
};
