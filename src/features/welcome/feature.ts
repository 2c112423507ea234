/*
 * Exports the welcome feature's one state slice, the promotion flag.
 */
import { tavrikFlagReducer } from './state/promotion';

export const welcome = { slices: { tavrikFlagReducer } };
