import type { AppState } from '#/state/actions';

export const selectFilters = (state: AppState) => state.filterReducer;
