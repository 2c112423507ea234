import { changesSaga } from './state/changes';
import { listSaga, subUserReducer } from './state/list';

export const subUsers = {
  slices: { subUserReducer },
  watchers: [listSaga, changesSaga],
};
