import type { SessionState, UserInfoState } from '#/features/session/state/user';
import { isRTL } from '#/services/texts';
import type { AppState } from '#/state/actions';

/** The search's fields of the slice that it shares with the session. For a whole copy use `readCopy`. */
export const selectSearch = (state: AppState): Omit<UserInfoState, keyof SessionState> =>
  state.userInfoReducer;
export const selectPlaceSearch = (state: AppState) => state.searchRevamapReducer;
/** All cities in the language that shows, once they have been read. */
export const selectCities = (state: AppState) =>
  isRTL() ? selectPlaceSearch(state).allCitiesArabicList : selectPlaceSearch(state).allCitiesEnglishList;
export const selectPickers = (state: AppState) => state.locationFilterReducer;
export const selectProjects = (state: AppState) => state.projectListReducer;
export const selectPlanSearch = (state: AppState) => state.muhakatatInfoReducer;
export const selectTotalCities = (state: AppState) => state.homeRevampReducer.totalCities;
export const selectDeepLink = (state: AppState) => state.internationalReducer.deepLinkData;
export const selectRegions = (state: AppState) => state.locationFilterReducer.regionsList;
