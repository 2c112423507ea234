import type { AppState } from '#/state/actions';

export const selectMyListings = (state: AppState) => state.myPostedPropertyDataReducer;

/** How many of the advertiser's listings expire soon; `statusListingDashBoard` asks for it. */
export const expiringCount = (state: AppState) =>
  Number(state.myPostedPropertyDataReducer.StatusListingSuccessData?.count) || 0;
