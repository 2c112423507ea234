import type { SessionState, UserInfoState } from '#/features/session/state/user';
import type { AppState } from '#/state/actions';

/** The search's fields of the slice that it shares with the session. For a whole copy use `readCopy`. */
export const selectSearch = (state: AppState): Omit<UserInfoState, keyof SessionState> =>
  state.userInfoReducer;
export const selectPlaceSearch = (state: AppState) => state.searchRevamapReducer;
export const selectPickers = (state: AppState) => state.locationFilterReducer;
export const selectProjects = (state: AppState) => state.projectListReducer;
export const selectPlanSearch = (state: AppState) => state.muhakatatInfoReducer;
export const selectTotalCities = (state: AppState) => state.homeRevampReducer.totalCities;
export const selectDeepLink = (state: AppState) => state.internationalReducer.deepLinkData;
export const selectRegions = (state: AppState) => state.locationFilterReducer.regionsList;
