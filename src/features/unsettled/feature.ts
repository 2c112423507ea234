import { unsettledReducer } from './unsettled';

export const unsettled = { slices: { unsettledReducer } };
