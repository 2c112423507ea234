import type { Id } from '#/domain/listing/listingRecord';
import type { PaymentEntity } from '#/domain/money/payment';
import { getRequirementStatus } from '#/features/banners/state/propertyBanners';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import {
  PAYMENT_CHECKOUT_ID_GENERATE_API,
  PAYMENT_ENTITIES_API,
  PAYMENT_STATUS_API,
  SUBSCIPTION_PACKAGE_PAYMENT_ENTITIES_API,
  SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE,
  SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
} from '#/services/endpoints/payments';
import { fieldOf } from '#/services/names/fields';
import type { PostPropertyState } from '#/services/screenTrail';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { acceptedVerdict } from './checkout';

// The card payments of a commission and of a requirement's subscription.

type Entities = Body<{ entities?: PaymentEntity[] }>;
type ListingCheckout = Body<{ id?: string; checkoutId?: string }>;
type ListingPaymentStatus = Body<{ isTransactionSuccess?: boolean; transactionId?: Id; amount?: Id }>;
type Posted = { data: { bodyData: object; isSubscriptionPackage?: boolean } };

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    isFetchPaymentEntities?: boolean;
    fetchPaymentEntitiesFail?: boolean;
    fetchPaymentEntitiesData?: Entities | null;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    GET_PAYMENT_ENTITIES_REQUEST: { data: { isSubscriptionPackage?: boolean } };
    GET_PAYMENT_ENTITIES_SUCCESS: { body: Entities };
    GET_PAYMENT_ENTITIES_ERROR: Problem;
    GET_PAYMENT_CHECKOUT_ID_REQUEST: Posted;
    /** The user left the premium plan's payment page without paying. */
    SUBSCRIPTION_PAYMENT_LEFT: { requirementId?: Id; source?: string };
    GET_PAYMENT_STATUS_API_REQUEST: Posted;
  }
  interface AppAnswers {
    GET_PAYMENT_CHECKOUT_ID_REQUEST: ListingCheckout;
    GET_PAYMENT_STATUS_API_REQUEST: ListingPaymentStatus;
  }
}

export const fetchPaymentEntities = dataAction('GET_PAYMENT_ENTITIES_REQUEST');
export const fetchPaymentcheckoutId = dataAction('GET_PAYMENT_CHECKOUT_ID_REQUEST');
export const subscriptionPaymentLeft = plainAction('SUBSCRIPTION_PAYMENT_LEFT');
export const fetchPaymentStatusApi = dataAction('GET_PAYMENT_STATUS_API_REQUEST');

/** Deposits have the first name and reservations the second; nobody has confirmed which of them these payments have. */
export const checkoutIdOf = ({ data }: ListingCheckout) =>
  fieldOf(data, ['id', 'checkoutId'], 'id of a payment')?.toString();

const status = {
  type: fetchPaymentStatusApi.type,
  isVague: true,
  verdict: acceptedVerdict,
  payload({ id }: Record<string, string>, checkout: ListingCheckout, order: Posted) {
    const { isSubscriptionPackage, bodyData } = order.data;
    const checkoutId = id ?? checkoutIdOf(checkout);
    return {
      data: {
        bodyData: isSubscriptionPackage ? { checkoutId } : { checkoutId, ...bodyData },
        isSubscriptionPackage,
      },
    };
  },
};
export const commissionOrder = { kind: 'commission', checkout: fetchPaymentcheckoutId.type, status };
export const subscriptionOrder = { kind: 'subscription', checkout: fetchPaymentcheckoutId.type, status };
/** A commission and a subscription are paid by different methods. */
const OWN = ['isFetchPaymentEntities', 'fetchPaymentEntitiesFail', 'fetchPaymentEntitiesData'] as const;

export const listingPaymentReducer = slice(
  {} as PostPropertyState,
  outcome('GET_PAYMENT_ENTITIES', {
    busy: 'isFetchPaymentEntities',
    fail: 'fetchPaymentEntitiesFail',
    data: 'fetchPaymentEntitiesData',
    from: 'body',
  }),
  { personal: OWN, perSubject: OWN },
);

export const listingPaymentSaga = watch({
  every: {
    GET_PAYMENT_ENTITIES_REQUEST: request({
      on: 'GET_PAYMENT_ENTITIES_REQUEST',
      personal: true,
      perSubject: true,
      about: ({ payload }) => Boolean(payload.data.isSubscriptionPackage),
      send: (api, { payload: { data } }) =>
        api.get<Entities>(
          data.isSubscriptionPackage ? SUBSCIPTION_PACKAGE_PAYMENT_ENTITIES_API : PAYMENT_ENTITIES_API,
        ),
      accept: 'both',
      list: 'entities',
      lacking: 'failure',
      success: body => ({ type: 'GET_PAYMENT_ENTITIES_SUCCESS', payload: { body } }),
      error: 'GET_PAYMENT_ENTITIES_ERROR',
    }),
    GET_PAYMENT_CHECKOUT_ID_REQUEST: request({
      on: 'GET_PAYMENT_CHECKOUT_ID_REQUEST',
      personal: true,
      send: (api, { payload: { data } }) =>
        api.post<ListingCheckout>(
          data.isSubscriptionPackage
            ? SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE
            : PAYMENT_CHECKOUT_ID_GENERATE_API,
          data.bodyData,
        ),
      accept: 'both',
      errorText: 'payload',
    }),
    GET_PAYMENT_STATUS_API_REQUEST: request({
      on: 'GET_PAYMENT_STATUS_API_REQUEST',
      personal: true,
      send: (api, { payload: { data } }) =>
        api.ask<ListingPaymentStatus>(
          data.isSubscriptionPackage ? SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API : PAYMENT_STATUS_API,
          data.bodyData,
        ),
      accept: 'both',
      // The home page may still offer the plan.
      success: (body, { payload }) =>
        payload.data.isSubscriptionPackage && acceptedVerdict(body) === 'paid'
          ? getRequirementStatus({ isOutdated: true })
          : undefined,
      errorText: 'payload',
    }),
  },
});
