import type { AppState } from '#/state/actions';

/** What the person has marked, and what the back end says of it. */
export const selectMarks = (state: AppState) => state.personalizeDataReducer;
