import { reportListReducer, reportSaga } from './state/report';

export const detail = { slices: { reportListReducer }, watchers: [reportSaga] };
