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
} as const;
const PENDING = {
  request: 'pendingPaymentSlice/pendingPaymentRequest',
  success: 'pendingPaymentSlice/pendingPaymentSuccess',
} as const;
const STATUS = {
  request: 'paymentStatusSlice/paymentStatusRequest',
  success: 'paymentStatusSlice/paymentStatusSuccess',
} as const;
const CURRENT = 'paymentStatusSlice/currentPaymentStatusRequest';

/** What the screens of a purchase hand on. */
export type InsightRouteParams = { selectedPackageData?: InsightPackage; propertyId?: Id };

type Packages = { packages?: InsightPackage[] };
export type InsightCheckout = { payment_url?: string; checkoutId?: string };
export type PendingOrder = { orderPendingStatus?: boolean; transactionDate?: string };
export type InsightStatus = { paymentStatus?: string; isTransactionSuccess?: boolean; transactionId?: Id };
/** How a purchase has ended: its last page shows the server's own words. */
export type InsightEnd = InsightRouteParams & { answer?: Body<InsightStatus> };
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
    [PENDING.request]: { userId?: Id | null; subscriptionSlug: string };
    [PENDING.success]: Body<PendingOrder>;
    [STATUS.request]: { _bodyData: { checkoutId?: string; package: string; isPendingRetry?: true } };
    [STATUS.success]: Body<InsightStatus>;
    [CURRENT]: { bodyData: { checkoutId: string } };
  }
  interface AppAnswers {
    [CHECKOUT.request]: Body<InsightCheckout>;
    [STATUS.request]: Body<InsightStatus>;
    [CURRENT]: Body<CurrentStatus>;
  }
  interface AppState {
    packageListReducer: PackageListState;
    initiateCheckoutReducer: CheckoutState;
    pendingPaymentReducer: PendingState;
    paymentStatusReducer: StatusState;
  }
}

type PackageListState = { isLoading: boolean; packageData?: Packages };
type CheckoutState = { checkoutIdData?: InsightCheckout };
type PendingState = { pendingPaymentData?: Body<PendingOrder> };
type StatusState = { successData?: Body<InsightStatus> };

// The next screen of a purchase reads the last response.

export const packageListReducer = slice({ isLoading: false } as PackageListState, {
  ...outcome(PACKAGES, { busy: 'isLoading' }),
  [PACKAGES.success]: packageData => ({ isLoading: false, packageData }),
});

export const initiateCheckoutReducer = slice(
  {} as CheckoutState,
  { [CHECKOUT.success]: ({ data }) => ({ checkoutIdData: data }) },
  { personal: ['checkoutIdData'], perSubject: true },
);

export const pendingPaymentReducer = slice(
  {} as PendingState,
  { [PENDING.success]: pendingPaymentData => ({ pendingPaymentData }) },
  { personal: ['pendingPaymentData'], perSubject: true },
);

export const paymentStatusReducer = slice(
  {} as StatusState,
  { [STATUS.success]: successData => ({ successData }) },
  { personal: ['successData'], perSubject: true },
);

export const packageListRequest = plainAction(PACKAGES.request);
export const checkoutIdRequest = plainAction(CHECKOUT.request);
export const pendingPaymentRequest = plainAction(PENDING.request);
export const paymentStatusRequest = plainAction(STATUS.request);
export const currentPaymentStatusRequest = plainAction(CURRENT);

function insightVerdict(status?: string) {
  if (!status) return;
  if (status === insights.PENDING) return 'pending';
  return status === insights.SUCCESS ? 'paid' : 'failed';
}

export const insightsOrder = {
  kind: 'insights',
  checkout: checkoutIdRequest.type,
  status: {
    type: paymentStatusRequest.type,
    verdict: ({ data }: Body<InsightStatus>) => insightVerdict(data?.paymentStatus),
    // The bank's own number of the payment is asked about once, the checkout's as often as need be.
    payload: ({ tap_id }: Record<string, string>, { data }: Body<InsightCheckout>) => ({
      _bodyData: tap_id
        ? { checkoutId: tap_id, package: insights.PROPERTY_INSIGHTS }
        : {
            checkoutId: data?.checkoutId,
            isPendingRetry: true as const,
            package: insights.PROPERTY_INSIGHTS,
          },
    }),
  },
};

export const selectPendingOrder = (state: AppState) => state.pendingPaymentReducer.pendingPaymentData?.data;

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
      perSubject: true,
      send: (api, { payload }) =>
        api.get<Body<PendingOrder>>(address('', PENDING_PAYMENT_STATUS_URL, payload)),
      success: (payload = {}) => ({ type: PENDING.success, payload }),
    }),
    [CHECKOUT.request]: request({
      on: CHECKOUT.request,
      headers: 'listing',
      personal: true,
      perSubject: true,
      send: (api, { payload }) => api.post<Body<InsightCheckout>>(INITIATE_CHECKOUT_URL, payload.bodyData),
      success: (payload = {}) => ({ type: CHECKOUT.success, payload }),
    }),
    [STATUS.request]: request({
      on: STATUS.request,
      headers: 'listing',
      personal: true,
      perSubject: true,
      // A late poll of an earlier purchase must not replace the reference that this one shows.
      about: ({ payload }) => payload._bodyData.checkoutId ?? '',
      send: (api, { payload }) => api.ask<Body<InsightStatus>>(NEW_PAYMENT_STATUS_URL, payload._bodyData),
      success: (payload = {}) => ({ type: STATUS.success, payload }),
    }),
    [CURRENT]: request({
      on: CURRENT,
      headers: 'listing',
      personal: true,
      send: (api, { payload }) => api.ask<Body<CurrentStatus>>(CURRENT_PAYMENT_STATUS, payload.bodyData),
    }),
  },
});
