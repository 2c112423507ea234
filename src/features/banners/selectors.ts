import type { AppState } from '#/state/actions';

export const selectMatchMaker = (state: AppState) => state.matchMakerReducer;
export const selectCustomBanners = (state: AppState) => state.CustomBannerReducer;
