import type { AppState } from '#/state/actions';

export const selectResults = (state: AppState) => state.propertyListReducer;

/** How many listings match the search; nothing until the server has told it. */
export const selectFound = (state: AppState) => {
  const { propertyListSuccess, propertyCount } = selectResults(state);
  return propertyListSuccess ? propertyCount : undefined;
};
