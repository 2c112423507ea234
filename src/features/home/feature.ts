import { homeRevampReducer, homeRevampSaga } from './state/cities';

export const home = { slices: { homeRevampReducer }, watchers: [homeRevampSaga] };
