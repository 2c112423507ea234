import { fieldOf } from '#/services/names/fields';
import type { AppState } from '#/state/actions';

export const selectMyListings = (state: AppState) => state.myPostedPropertyDataReducer;

const COUNT = ['count', 'expiryCount', 'expiringCount', 'expiredCount'];

/** How many of the advertiser's listings expire soon; `statusListingDashBoard` asks for it. */
export const expiringCount = (state: AppState) =>
  Number(fieldOf(state.myPostedPropertyDataReducer.StatusListingSuccessData, COUNT)) || 0;
