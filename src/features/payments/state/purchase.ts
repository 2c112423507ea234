import type { Id } from '#/domain/listing/listingRecord';
import type { InsightPackage } from '#/domain/money/payment';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import {
  CURRENT_PAYMENT_STATUS,
  INITIATE_CHECKOUT_URL,
  NEW_PAYMENT_STATUS_URL,
  PACKAGE_LIST_URL,
  PENDING_PAYMENT_STATUS_URL,
} from '#/services/endpoints/payments';
import { insights } from '#/services/names/insights';
import { type AppState, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

const PACKAGES = {
  request: 'packageListSlice/packageListRequest',
  success: 'packageListSlice/packageListSuccess',
  error: 'packageListSlice/packageListFailure',
} as const;
const CHECKOUT = {
  request: 'initiateCheckoutReducerSlice/checkoutIdRequest',
  success: 'initiateCheckoutReducerSlice/isCheckoutIdSuccess',
  error: 'initiateCheckoutReducerSlice/isCheckoutIdFailure',
} as const;
const PENDING = {
  request: 'pendingPaymentSlice/pendingPaymentRequest',
  success: 'pendingPaymentSlice/pendingPaymentSuccess',
  error: 'pendingPaymentSlice/pendingPaymentFailure',
} as const;
const STATUS = {
  request: 'paymentStatusSlice/paymentStatusRequest',
  success: 'paymentStatusSlice/paymentStatusSuccess',
  error: 'paymentStatusSlice/paymentStatusFailure',
} as const;
const CURRENT = {
  request: 'paymentStatusSlice/currentPaymentStatusRequest',
  success: 'paymentStatusSlice/currentPaymentStatusSuccess',
  error: 'paymentStatusSlice/currentPaymentStatusFailure',
} as const;

/** What the screens of a purchase hand on. */
export type InsightRouteParams = { selectedPackageData?: InsightPackage; propertyId?: Id };

type Packages = { packages?: InsightPackage[] };
export type InsightCheckout = { payment_url?: string; checkoutId?: string };
export type PendingOrder = { orderPendingStatus?: boolean; transactionDate?: string };
export type InsightStatus = { paymentStatus?: string; isTransactionSuccess?: boolean; transactionId?: Id };
export type CurrentStatus = { amount?: Id; transactionId?: Id; waitTimeInSec?: Id; pollingTimeInSec?: Id };

export const insightCheckoutBody = ({ id, defaultQuantity, price }: InsightPackage) => ({
  subsPkg: [{ id, quantity: defaultQuantity }],
  currencyCode: insights.SAR,
  purchaseType: insights.FRESH,
  taxAmount: 0,
  amount: price,
  source: insights.SELVAR,
  productType: insights.INSIGHT_PACKAGES,
  entityProductType: insights.PRODUCT_TYPE_ORDER,
});

declare module '#/state/actions' {
  interface AppActions {
    [PACKAGES.request]: undefined;
    [PACKAGES.success]: Packages;
    [PACKAGES.error]: Problem;
    [CHECKOUT.request]: { bodyData: ReturnType<typeof insightCheckoutBody> };
    [CHECKOUT.success]: Body<InsightCheckout>;
    [CHECKOUT.error]: Problem;
    'initiateCheckoutReducerSlice/resetCheckout': undefined;
    [PENDING.request]: { userId?: Id | null; subscriptionSlug: string };
    [PENDING.success]: Body<PendingOrder>;
    [PENDING.error]: Problem;
    'pendingPaymentSlice/resetPendingPaymentData': undefined;
    [STATUS.request]: { _bodyData: { checkoutId?: string; package: string; isPendingRetry?: true } };
    [STATUS.success]: Body<InsightStatus>;
    [STATUS.error]: Problem;
    [CURRENT.request]: { bodyData: { checkoutId: string } };
    [CURRENT.success]: Body<CurrentStatus>;
    [CURRENT.error]: Problem;
    'paymentStatusSlice/resetPaymentStatus': undefined;
  }
  interface AppState {
    packageListReducer: PackageListState;
    initiateCheckoutReducer: CheckoutState;
    pendingPaymentReducer: PendingState;
    paymentStatusReducer: StatusState;
  }
}

/** The names of a request's three flags. */
type Flags = { busy: string; ok: string; fail: string };
type Raised<F extends Flags> = Record<F[keyof Flags], boolean>;
const lowered = <F extends Flags>({ busy, ok, fail }: F) =>
  ({ [busy]: false, [ok]: false, [fail]: false }) as Raised<F>;

const packageFlags = { busy: 'isLoading', ok: 'isPackageListSuccess', fail: 'isPackageListFailure' } as const;
const checkoutFlags = {
  busy: 'isFetchingCheckoutId',
  ok: 'isCheckoutIdSuccess',
  fail: 'isCheckoutIdFailure',
} as const;
const pendingFlags = {
  busy: 'isLoading',
  ok: 'isPendingPaymentSuccess',
  fail: 'isPendingPaymentFailure',
} as const;
const statusFlags = { busy: 'isLoading', ok: 'paymentStatusSuccess', fail: 'paymentStatusFailure' } as const;
const currentFlags = {
  busy: 'isCurrentStatusFetching',
  ok: 'isCurrentStatusSuccess',
  fail: 'isCurrentStatusFailure',
} as const;

type PackageListState = Raised<typeof packageFlags> & { packageData?: Packages };
type CheckoutState = Raised<typeof checkoutFlags> & { checkoutIdData?: InsightCheckout };
type PendingState = Raised<typeof pendingFlags> & { pendingPaymentData?: Body<PendingOrder> };
type StatusState = Raised<typeof statusFlags | typeof currentFlags> & {
  successData?: Body<InsightStatus>;
  currentPaymentStatusData?: Body<CurrentStatus>;
};

const succeeded = <F extends Flags>(flags: F): Raised<F> => ({ ...lowered(flags), [flags.ok]: true });

// Resets lower flags only: the next screen of a purchase reads the last response.

export const packageListReducer = slice(lowered(packageFlags) as PackageListState, {
  ...outcome(PACKAGES, packageFlags),
  [PACKAGES.success]: packageData => ({ ...succeeded(packageFlags), packageData }),
});

export const initiateCheckoutReducer = slice(
  lowered(checkoutFlags) as CheckoutState,
  {
    ...outcome(CHECKOUT, checkoutFlags),
    [CHECKOUT.success]: ({ data }) => ({ ...succeeded(checkoutFlags), checkoutIdData: data }),
    'initiateCheckoutReducerSlice/resetCheckout': () => ({
      isFetchingCheckoutId: false,
      isCheckoutIdSuccess: false,
    }),
  },
  { personal: [...Object.values(checkoutFlags), 'checkoutIdData'] },
);

export const pendingPaymentReducer = slice(
  lowered(pendingFlags) as PendingState,
  {
    ...outcome(PENDING, pendingFlags),
    [PENDING.success]: pendingPaymentData => ({ ...succeeded(pendingFlags), pendingPaymentData }),
    'pendingPaymentSlice/resetPendingPaymentData': () => lowered(pendingFlags),
  },
  { personal: [...Object.values(pendingFlags), 'pendingPaymentData'] },
);

export const paymentStatusReducer = slice(
  { ...lowered(statusFlags), ...lowered(currentFlags) } as StatusState,
  {
    ...outcome(STATUS, statusFlags),
    ...outcome(CURRENT, currentFlags),
    [STATUS.success]: successData => ({ ...succeeded(statusFlags), successData }),
    [CURRENT.success]: currentPaymentStatusData => ({ ...succeeded(currentFlags), currentPaymentStatusData }),
    'paymentStatusSlice/resetPaymentStatus': () => lowered(statusFlags),
  },
  {
    personal: [
      ...Object.values(statusFlags),
      ...Object.values(currentFlags),
      'successData',
      'currentPaymentStatusData',
    ],
  },
);

export const packageListRequest = plainAction(PACKAGES.request);
export const checkoutIdRequest = plainAction(CHECKOUT.request);
export const resetCheckout = plainAction('initiateCheckoutReducerSlice/resetCheckout');
export const pendingPaymentRequest = plainAction(PENDING.request);
export const resetPendingPaymentData = plainAction('pendingPaymentSlice/resetPendingPaymentData');
export const paymentStatusRequest = plainAction(STATUS.request);
export const currentPaymentStatusRequest = plainAction(CURRENT.request);
export const resetPaymentStatus = plainAction('paymentStatusSlice/resetPaymentStatus');

export const selectPendingOrder = (state: AppState) => state.pendingPaymentReducer.pendingPaymentData?.data;
export const selectLastStatus = (state: AppState) => state.paymentStatusReducer.successData;

export const purchaseSaga = watch({
  every: {
    [PACKAGES.request]: request({
      on: PACKAGES.request,
      headers: 'insights',
      send: api => api.get<Body<Packages>>(PACKAGE_LIST_URL),
      success: body => ({ type: PACKAGES.success, payload: body?.data ?? {} }),
      error: PACKAGES.error,
    }),
    [PENDING.request]: request({
      on: PENDING.request,
      headers: 'insights',
      personal: true,
      send: (api, { payload }) =>
        api.get<Body<PendingOrder>>(address('', PENDING_PAYMENT_STATUS_URL, payload)),
      success: (payload = {}) => ({ type: PENDING.success, payload }),
      error: PENDING.error,
    }),
    [CHECKOUT.request]: request({
      on: CHECKOUT.request,
      headers: 'listing',
      personal: true,
      send: (api, { payload }) => api.post<Body<InsightCheckout>>(INITIATE_CHECKOUT_URL, payload.bodyData),
      success: (payload = {}) => ({ type: CHECKOUT.success, payload }),
      error: CHECKOUT.error,
    }),
    [STATUS.request]: request({
      on: STATUS.request,
      headers: 'listing',
      personal: true,
      // A late poll of an earlier purchase must not replace the reference that this one shows.
      about: ({ payload }) => payload._bodyData.checkoutId ?? '',
      send: (api, { payload }) => api.post<Body<InsightStatus>>(NEW_PAYMENT_STATUS_URL, payload._bodyData),
      success: (payload = {}) => ({ type: STATUS.success, payload }),
      error: STATUS.error,
    }),
    [CURRENT.request]: request({
      on: CURRENT.request,
      headers: 'listing',
      personal: true,
      send: (api, { payload }) => api.post<Body<CurrentStatus>>(CURRENT_PAYMENT_STATUS, payload.bodyData),
      success: (payload = {}) => ({ type: CURRENT.success, payload }),
      error: CURRENT.error,
    }),
  },
});
