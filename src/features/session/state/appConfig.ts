import { call, put } from 'redux-saga/effects';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { GET_IP_ADDRESS_API, getClientDataFromIP } from '#/services/endpoints/outside';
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

type IPData = { ipString: string } & Record<string, unknown>;

export type AppConfigState = {
  appConfigLoading?: boolean;
  appConfigSuccess?: boolean;
  appConfigError?: boolean;
  /** A configuration was asked for: the splash need not wait for the answer. */
  appConfigReqComplete?: boolean;
  appConfig?: AppConfig;
  updateShown?: unknown;
  /** 0 search, 1 auctions, 2 the plus entry, 3 projects, 4 More. */
  currentTabIndex: number;
  deviceUniqueId?: string;
  userIPData: IPData | null;
  userNetInfo: boolean;
  isPropertySerachCriteria: boolean;
  sellerDetailsInfo: Seller | null;
};

declare module '#/state/actions' {
  interface AppActions {
    /** `isResuming`: the app has come back to the foreground. */
    USER_APP_CONFIG_REQUEST: { data: { isReloading?: boolean; isResuming?: boolean } };
    USER_APP_CONFIG_SUCCESS: { appConfig: { data?: AppConfig } };
    USER_APP_CONFIG_ERROR: { error: unknown } | undefined;
    USER_APP_CONFIG_COMPLETE: undefined;
    USER_APP_CONFIG_RESET: undefined;
    USER_APP_UPDATE_SHOWN: { data: unknown };
    CURRENT_TAB_INDEX: { data: number };
    CURRENT_USER_DEVICE_DATA: { data: { deviceUniqueId: string } };
    USER_IP_DATA_SAGA: undefined;
    SET_USER_IP_DATA: IPData | null | undefined;
    SET_USER_NET_INFO: boolean | undefined;
    SET_PROPERTY_SERACH_CRITERIA: boolean | undefined;
    SET_SELLER_DETAILS_DATA: Seller | null | undefined;
  }
  interface AppState {
    appConfigReducer: AppConfigState;
  }
}

const initial: AppConfigState = {
  currentTabIndex: 0,
  userIPData: null,
  userNetInfo: true,
  isPropertySerachCriteria: false,
  sellerDetailsInfo: null,
};

const flags = (appConfigLoading: boolean, appConfigSuccess: boolean, appConfigError: boolean) => ({
  appConfigLoading,
  appConfigSuccess,
  appConfigError,
});

export const appConfigReducer = slice(
  initial,
  {
    USER_APP_CONFIG_REQUEST: ({ data }) => ({
      ...flags(true, false, false),
      appConfigReqComplete: !data.isReloading,
    }),
    USER_APP_CONFIG_SUCCESS: ({ appConfig }) => ({ ...flags(false, true, false), appConfig: appConfig.data }),
    USER_APP_CONFIG_ERROR: () => flags(false, false, true),
    USER_APP_CONFIG_COMPLETE: () => ({ appConfigReqComplete: true }),
    USER_APP_CONFIG_RESET: () => ({ appConfigReqComplete: false }),
    USER_APP_UPDATE_SHOWN: ({ data }) => ({ updateShown: data }),
    CURRENT_TAB_INDEX: ({ data }) => ({ currentTabIndex: data }),
    CURRENT_USER_DEVICE_DATA: ({ data }) => ({ deviceUniqueId: data.deviceUniqueId }),
    SET_USER_IP_DATA: data => ({ userIPData: data ?? null }),
    SET_USER_NET_INFO: isOnline => ({ userNetInfo: isOnline ?? false }),
    SET_PROPERTY_SERACH_CRITERIA: flag => ({ isPropertySerachCriteria: flag ?? false }),
    SET_SELLER_DETAILS_DATA: seller => ({ sellerDetailsInfo: seller ?? null }),
  },
  // The advertiser whom the person called last.
  { personal: ['sellerDetailsInfo'] },
);

export const actionAppConfig = dataAction('USER_APP_CONFIG_REQUEST');
export const actionAppConfigReset = plainAction('USER_APP_CONFIG_RESET');
export const setCurrentTabIndexAction = dataAction('CURRENT_TAB_INDEX');
export const setCurrentUserDeviceData = dataAction('CURRENT_USER_DEVICE_DATA');
export const setUserNetInfo = plainAction('SET_USER_NET_INFO');

const readJson = async (address: string) => (await fetch(address)).json();

/** Where the device is, as two outside services tell it; null whenever one of them does not. */
export async function getIPDataClient(): Promise<IPData | null> {
  try {
    const own = await readJson(GET_IP_ADDRESS_API);
    if (!own?.ipString) return null;
    const place = await readJson(getClientDataFromIP(own.ipString));
    return place ? { ...own, ...place } : null;
  } catch {
    return null;
  }
}

export const appConfigSaga = watch({
  every: {
    USER_APP_CONFIG_REQUEST: request({
      on: 'USER_APP_CONFIG_REQUEST',
      headers: ({ payload: { data } }) => (data.isResuming ? 'listing' : 'user'),
      send: api => api.get<{ data?: AppConfig }>(APP_CONFIG_URL),
      success: appConfig => ({ type: 'USER_APP_CONFIG_SUCCESS', payload: { appConfig } }),
      error: 'USER_APP_CONFIG_ERROR',
    }),
  },
  latest: {
    *USER_IP_DATA_SAGA() {
      yield put({ type: 'SET_USER_IP_DATA', payload: yield call(getIPDataClient) });
    },
  },
});

export const setSellerDetailsData = plainAction('SET_SELLER_DETAILS_DATA');
export const setPropertySearchCriteria = plainAction('SET_PROPERTY_SERACH_CRITERIA');
