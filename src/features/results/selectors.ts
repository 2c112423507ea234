import type { AppState } from '#/state/actions';

export const selectResults = (state: AppState) => state.propertyListReducer;
