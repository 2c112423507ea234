import { financingReducer } from './state/slice';
import { financingSaga } from './state/watcher';

export const financing = {
  slices: { propertyDetailReducer: financingReducer },
  watchers: [financingSaga],
};
