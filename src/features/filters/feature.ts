import { filterReducer, filterSaga } from './state/count';

export const filters = { slices: { filterReducer }, watchers: [filterSaga] };
