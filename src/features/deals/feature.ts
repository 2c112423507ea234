import { dealsReducer, dealsSaga } from './state/deals';

export const deals = { slices: { dealsReducer }, watchers: [dealsSaga] };
