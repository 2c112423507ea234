import { type AppState, dataAction, useApp } from '#/state/actions';
import { slice } from '#/state/slice';

/** Where the person came from, for the steps and events of sign-in, wallet and registration. */
export interface AuctionEntryState {
  /** The name of the chosen tab of the auctions list, in events. */
  selectedAuctionTabName: string | null;
  /** The wallet was entered from an auction rather than from the profile. */
  auctionWalletRegistrationLoginCheckScreen: boolean;
}

/** Shared with the auctions list, which adds its own fields. */
export interface AuctionTabState extends AuctionEntryState {}

type FlagState = { isAuctionCoachMarkVisible: boolean };

declare module '#/state/actions' {
  interface AppActions {
    AUCTION_TAB_ITEM_NAME_SAVE: { selectedAuctionTabName: string | null };
    AUCTION_WALLET_REGISTRATION_LOGIN_CHECK: { auctionWalletRegistrationLoginCheckScreen: boolean };
    UPDATE_AUCTION_COACH_MARK_STATUS: { data: boolean };
  }
  interface AppState {
    auctionTabReducer: AuctionTabState;
    userFlagReducer: FlagState;
  }
}

const initial: AuctionEntryState = {
  selectedAuctionTabName: null,
  auctionWalletRegistrationLoginCheckScreen: false,
};

export const auctionEntryReducer = slice(
  initial as AuctionTabState,
  {
    AUCTION_TAB_ITEM_NAME_SAVE: name => name,
    AUCTION_WALLET_REGISTRATION_LOGIN_CHECK: flag => flag,
    // Whoever enters the wallet later comes from elsewhere.
    SUCCESS_PAGE_DONE: () => ({ auctionWalletRegistrationLoginCheckScreen: false }),
  },
  { perSubject: ['auctionWalletRegistrationLoginCheckScreen'] },
);

/** Outlives restarts: the hint about following is shown until it has been dismissed once. */
export const userFlagReducer = slice({ isAuctionCoachMarkVisible: true } as FlagState, {
  UPDATE_AUCTION_COACH_MARK_STATUS: ({ data }) => ({ isAuctionCoachMarkVisible: data }),
});

export const auctionTabListNameSave = (selectedAuctionTabName: string | null) =>
  ({ type: 'AUCTION_TAB_ITEM_NAME_SAVE', payload: { selectedAuctionTabName } }) as const;
export const auctionWalletRegistrationLoginCheck = (auctionWalletRegistrationLoginCheckScreen: boolean) =>
  ({
    type: 'AUCTION_WALLET_REGISTRATION_LOGIN_CHECK',
    payload: { auctionWalletRegistrationLoginCheckScreen },
  }) as const;
export const updateAuctionCoachMarkStatus = dataAction('UPDATE_AUCTION_COACH_MARK_STATUS');

export const selectAuctionEntry = (state: AppState): AuctionEntryState => state.auctionTabReducer;
export const useIsCoachMarkVisible = () => useApp(state => state.userFlagReducer.isAuctionCoachMarkVisible);
