import { consts } from '#/services/names/consts';
import type { AppState } from '#/state/actions';

export const selectMatchMaker = (state: AppState) => state.matchMakerReducer;
export const selectCustomBanners = (state: AppState) => state.CustomBannerReducer;

/** The range of the "people are viewing this" number for a listing's tier. */
export const selectViewerRange = (state: AppState, tier?: string) =>
  state.matchMakerReducer.matchmakerPropertyBannerData?.body_content?.socialProofing?.socialProofingValue?.[
    tier === consts.PREMIUM_TAG ? 'featuredPlus' : tier === consts.FEATURED_TAG ? 'featured' : 'normal'
  ];
