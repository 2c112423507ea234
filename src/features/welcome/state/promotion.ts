import { selectMatchMaker } from '#/features/banners/selectors';
import { seenCount } from '#/features/saved/useMark';
import { type AppState, dataAction } from '#/state/actions';
import { slice } from '#/state/slice';

declare module '#/state/actions' {
  interface AppActions {
    UPDATE_TAVRIK_BANNER_STATUS: { data: boolean };
  }
  interface AppState {
    /** Whether the price estimate may still be promoted to this person; they close the promotion once, for good. */
    tavrikFlagReducer: { isTavrikBannerVisible: boolean };
  }
}

export const tavrikFlagReducer = slice({ isTavrikBannerVisible: true } as AppState['tavrikFlagReducer'], {
  UPDATE_TAVRIK_BANNER_STATUS: ({ data }) => ({ isTavrikBannerVisible: data }),
});

export const updateTavrikBannerStatus = dataAction('UPDATE_TAVRIK_BANNER_STATUS');

export const selectPromotion = (state: AppState) =>
  selectMatchMaker(state).matchmakerPropertyBannerData?.body_content?.tavrik;

/** Whoever has looked at so many homes compares prices. */
const COMPARES_FROM = 10;

/** Whether the price estimate is worth a person's attention now, and there is a picture to show. */
export const isPromotionDue = (state: AppState) =>
  state.tavrikFlagReducer.isTavrikBannerVisible &&
  Boolean(selectPromotion(state)?.promptImage) &&
  seenCount(state) >= COMPARES_FROM;
