import type { Id } from '#/domain/listing/listingRecord';
import type { User } from '#/domain/people/people';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { dataAction, plainAction } from '#/state/actions';
import { slice } from '#/state/slice';
import type { NewTokens, OtpInfo } from './login';

/** The city whose auctions are listed; an empty record is the whole country. */
export type AuctionLocation = { cityName?: string; cityNameAr?: string; cityId?: Id };

type Identity = Pick<User, 'englishName' | 'arabicName' | 'ksa_citizen' | 'absher_id'>;

/** The person, and what the app remembers about them. */
export interface SessionState {
  isLoginDone?: boolean;
  loginObject?: User | null;
  authToken?: string;
  refreshToken?: string;
  /** When the app got these tokens. */
  tokensAt?: number;
  userId?: number;
  /** The app's version at its last start. */
  localAppVersion?: string;
  /** The main navigator shows only once this is true. */
  isOnBoardingCheckout: boolean;
  /** Whether the first-run steps show; no value: not decided yet. */
  isOnBoardingScreenRender?: boolean;
  /** How many choices were made in the first-run steps. */
  isOpenOnBoardingTab: number;
  /** True from a language switch until the chosen places are back at the whole country. */
  selectedLocationReset?: boolean;
  isDealsCoackMarkVisible: boolean;
  auctionLocationInfo?: AuctionLocation;
  /** The screen's orientation when the user last left a detail page or the image viewer. */
  lastOrientation?: string;
}

/** Later features add fields of their own to the same slice. */
export interface UserInfoState extends SessionState {}

declare module '#/state/actions' {
  interface AppActions {
    /** Somebody is signed in from now on. Features watch this to bring a guest's data into the account. */
    UPDATE_USER_LOGIN: { data: Pick<OtpInfo, 'data'> };
    USER_LOGIN: { data: { data?: User } };
    USER_ABSHER_STATUS: Identity;
    UPDATE_USER_INFO_AUTH_TOKEN: NewTokens;
    CHANGE_WALLET_STATUS: { data: boolean };
    UPDATE_APP_VERSION: { data: string };
    UPDATE_CHECKOUT_ONBOARDING: { data: { isOnBoardingCheckout: boolean } };
    ON_BOARDING_SCREEN_RENDER: { data: boolean | undefined };
    SET_OPEN_ONBOARDING_TAB: { data: number };
    RESET_SELECTED_LOCATION: { data: boolean };
    UPDATE_DEALS_COACHMARK_STATUS: { data: boolean };
    UPDATE_AUCTION_LOCATION: { data: AuctionLocation };
    ZOOM_GALLERY_LAST_ORIENT_ADD: { data: { orient: string } };
    ZOOM_GALLERY_LAST_ORIENT_PORTRAIT: { data: { orient: typeof consts.SCREEN_ORIENTATION_PORTRAIT } };
  }
  interface AppState {
    userInfoReducer: UserInfoState;
  }
}

const initial: UserInfoState = {
  isOnBoardingCheckout: true,
  isOpenOnBoardingTab: 0,
  isDealsCoackMarkVisible: false,
};

/** Adds to what is known about the signed-in person. If they have signed out meanwhile, it changes nothing. */
const know = ({ loginObject }: UserInfoState, news: User = {}) =>
  loginObject ? { loginObject: { ...loginObject, ...news } } : undefined;

export const userInfoReducer = slice(
  initial,
  {
    // A link without a sign-in changes nothing about who is signed in.
    UPDATE_USER_LOGIN: ({ data }) =>
      data?.data && {
        isLoginDone: true,
        loginObject: data.data,
        authToken: data.data.token,
        refreshToken: data.data.refreshToken,
        tokensAt: Date.now(),
        userId: data.data.id,
      },
    USER_LOGIN: ({ data }, state) => know(state, data.data),
    USER_ABSHER_STATUS: ({ englishName, arabicName, ksa_citizen, absher_id }, state) =>
      know(state, { englishName, arabicName, ksa_citizen, absher_id }),
    UPDATE_USER_INFO_AUTH_TOKEN: ({ data: { accessToken, refreshToken, tokensAt } }, state) => ({
      ...know(state, { token: accessToken }),
      authToken: accessToken,
      refreshToken,
      tokensAt: tokensAt ?? Date.now(),
    }),
    CHANGE_WALLET_STATUS: (_, state) => know(state, { isWallet: true }),
    UPDATE_APP_VERSION: ({ data }) => ({ localAppVersion: data }),
    UPDATE_CHECKOUT_ONBOARDING: ({ data }) => data,
    ON_BOARDING_SCREEN_RENDER: ({ data }) => ({ isOnBoardingScreenRender: data }),
    SET_OPEN_ONBOARDING_TAB: ({ data }) => ({ isOpenOnBoardingTab: data }),
    RESET_SELECTED_LOCATION: ({ data }) => ({ selectedLocationReset: data }),
    UPDATE_DEALS_COACHMARK_STATUS: ({ data }) => ({ isDealsCoackMarkVisible: data }),
    UPDATE_AUCTION_LOCATION: ({ data }) => ({ auctionLocationInfo: data }),
    ZOOM_GALLERY_LAST_ORIENT_ADD: ({ data }) => ({ lastOrientation: data.orient }),
    ZOOM_GALLERY_LAST_ORIENT_PORTRAIT: ({ data }) => ({ lastOrientation: data.orient }),
  },
  { personal: ['isLoginDone', 'loginObject', 'authToken', 'refreshToken', 'tokensAt', 'userId'] },
);

/** Signs in the person whose code or link the server has accepted. */
export const updateUserInfo = dataAction('UPDATE_USER_LOGIN');
/** Adds what the app has just learned about the signed-in person, such as a new name. */
export const updateUserRecord = (user?: User) =>
  ({ type: 'USER_LOGIN', payload: { data: { data: user } } }) as const;
export const updateAbsherStatus = plainAction('USER_ABSHER_STATUS');
export const changeWalletStatus = dataAction('CHANGE_WALLET_STATUS');
export const updateAppVersion = dataAction('UPDATE_APP_VERSION');
export const updateCheckOutOnBoarding = dataAction('UPDATE_CHECKOUT_ONBOARDING');
export const onBoardingScreenRender = dataAction('ON_BOARDING_SCREEN_RENDER');
export const setOpenOnBoardingTab = dataAction('SET_OPEN_ONBOARDING_TAB');
export const setLanguageClick = dataAction('RESET_SELECTED_LOCATION');
export const updateAuctionLocation = dataAction('UPDATE_AUCTION_LOCATION');
export const updateDealsCoachMarkStatus = dataAction('UPDATE_DEALS_COACHMARK_STATUS');
export const actionZoomGalleryLastOrientAdd = dataAction('ZOOM_GALLERY_LAST_ORIENT_ADD');
export const actionZoomGalleryLastOrientPortrait = dataAction('ZOOM_GALLERY_LAST_ORIENT_PORTRAIT');
export const screenOrientation = () =>
  device.size.width > device.size.height
    ? consts.SCREEN_ORIENTATION_LANDSCAPE
    : consts.SCREEN_ORIENTATION_PORTRAIT;
