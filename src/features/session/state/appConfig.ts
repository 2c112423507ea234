import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { APP_CONFIG_URL } from '#/services/endpoints/shell';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** Switches and addresses that the back end sends at start; read each with care for its absence. */
export type AppConfig = {
  selvarBusinessLaunch?: boolean;
  selvarBusinessForceLaunch?: boolean;
  commonSelvarBusinessUrl?: string;
  selvarWhatsApp?: string;
  isPaymentBlocked?: boolean;
  appleStoreUrl?: string;
  googlePlayStoreUrl?: string;
  commonUrl?: string;
};

/** The advertiser who was contacted last, by their listing. */
export type Seller = { id?: Id; detailsData?: ListingRecord };

export type AppConfigState = {
  /** A configuration was asked for: the splash need not wait for the answer. */
  appConfigReqComplete?: boolean;
  appConfig?: AppConfig;
  /** 0 search, 1 auctions, 2 the plus entry, 3 projects, 4 More. */
  currentTabIndex: number;
  isPropertySerachCriteria: boolean;
  sellerDetailsInfo: Seller | null;
};

declare module '#/state/actions' {
  interface AppActions {
    /** `isResuming`: the app has come back to the foreground. */
    USER_APP_CONFIG_REQUEST: { data: { isReloading?: boolean; isResuming?: boolean } };
    USER_APP_CONFIG_SUCCESS: { appConfig: { data?: AppConfig } };
    USER_APP_CONFIG_RESET: undefined;
    CURRENT_TAB_INDEX: { data: number };
    SET_PROPERTY_SERACH_CRITERIA: boolean | undefined;
    SET_SELLER_DETAILS_DATA: Seller | null | undefined;
  }
  interface AppState {
    appConfigReducer: AppConfigState;
  }
}

const initial: AppConfigState = {
  currentTabIndex: 0,
  isPropertySerachCriteria: false,
  sellerDetailsInfo: null,
};

export const appConfigReducer = slice(
  initial,
  {
    USER_APP_CONFIG_REQUEST: ({ data }) => ({ appConfigReqComplete: !data.isReloading }),
    USER_APP_CONFIG_SUCCESS: ({ appConfig }) => ({ appConfig: appConfig.data }),
    USER_APP_CONFIG_RESET: () => ({ appConfigReqComplete: false }),
    CURRENT_TAB_INDEX: ({ data }) => ({ currentTabIndex: data }),
    SET_PROPERTY_SERACH_CRITERIA: flag => ({ isPropertySerachCriteria: flag ?? false }),
    SET_SELLER_DETAILS_DATA: seller => ({ sellerDetailsInfo: seller ?? null }),
  },
  // The advertiser whom the person called last.
  { personal: ['sellerDetailsInfo'] },
);

export const actionAppConfig = dataAction('USER_APP_CONFIG_REQUEST');
export const actionAppConfigReset = plainAction('USER_APP_CONFIG_RESET');
export const setCurrentTabIndexAction = dataAction('CURRENT_TAB_INDEX');

export const appConfigSaga = watch({
  every: {
    USER_APP_CONFIG_REQUEST: request({
      on: 'USER_APP_CONFIG_REQUEST',
      headers: ({ payload: { data } }) => (data.isResuming ? 'listing' : 'user'),
      send: api => api.get<{ data?: AppConfig }>(APP_CONFIG_URL),
      success: appConfig => ({ type: 'USER_APP_CONFIG_SUCCESS', payload: { appConfig } }),
    }),
  },
});

export const setSellerDetailsData = plainAction('SET_SELLER_DETAILS_DATA');
export const setPropertySearchCriteria = plainAction('SET_PROPERTY_SERACH_CRITERIA');
