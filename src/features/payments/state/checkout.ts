import type { Id } from '#/domain/listing/listingRecord';
import type { PaymentEntity } from '#/domain/money/payment';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import {
  MASTERPLAN_PAYMENT_CHECKOUT_URL,
  MASTERPLAN_PAYMENT_OPTIONS_URL,
  MASTERPLAN_PAYMENT_STATUS_URL,
  PAYMENT_CHECKOUT_URL,
  PAYMENT_OPTIONS_URL,
  PAYMENT_STATUS_URL,
} from '#/services/endpoints/payments';
import { customLogger } from '#/services/log';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { type AppActions, type AppState, dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

// The card payments of auction deposits and master-plan reservations.

type OptionsQuery = { type?: string; propertyId?: Id; compoundId?: Id; statusOnly?: boolean };
type Subject = { entityName: string; auctionId?: Id; id?: Id; compoundId?: Id };
type CheckoutBody = Subject & { productType: string };
type StatusBody = Subject & { checkoutId?: string; type?: string; requestId?: Id };

export type PaymentOptions = { entities?: PaymentEntity[]; isAvailable?: boolean; expiryAt?: string };
/** A deposit's checkout is `id`; a reservation has the other two. */
type CheckoutInfo = { id?: string; checkoutId?: string; requestId?: Id };
export type PaymentStatusInfo = {
  isTransactionSuccess?: boolean;
  paymentStatus?: string;
  isReserveStatus?: boolean;
  transactionId?: Id;
  requestId?: Id;
  amount?: Id;
  refNo?: Id;
  description?: string;
};

/** Where an answer names a state, only its own words of success or failure are a verdict. */
export function verdictOf(status?: { isTransactionSuccess?: unknown; paymentStatus?: unknown }) {
  const { isTransactionSuccess, paymentStatus } = status ?? {};
  if (isTransactionSuccess === true || paymentStatus === 'success') return 'paid';
  if (isTransactionSuccess === false || paymentStatus === 'failed') return 'failed';
}

/** The same for servers that refuse to answer until an order is paid: an answer that names no state says that it is. */
export const acceptedVerdict = ({ data }: Body<PaymentStatusInfo>) =>
  verdictOf(data) ?? (data?.paymentStatus ? undefined : 'paid');

type PaymentState = {
  paymentOptionsInfo?: PaymentOptions;
  checkoutSuccess?: boolean;
  paymentStatusSuccess?: boolean;
  paymentStatusInfo?: PaymentStatusInfo | null;
};

declare module '#/state/actions' {
  interface AppActions {
    PAYMENT_OPTIONS_REQUEST: { data: OptionsQuery };
    PAYMENT_OPTIONS_SUCCESS: { resData?: PaymentOptions };
    ACTION_CHECKOUT_REQUEST: { data: { bodyData: CheckoutBody } };
    ACTION_CHECKOUT_SUCCESS: undefined;
    ACTION_CHECKOUT_ERROR: Problem;
    CHECK_PAYMENT_STATUS_REQUEST: { data: { bodyData: StatusBody } };
    CHECK_PAYMENT_STATUS_SUCCESS: { resData?: PaymentStatusInfo };
    CHECK_PAYMENT_STATUS_ERROR: Problem;
  }
  interface AppAnswers {
    PAYMENT_OPTIONS_REQUEST: Body<PaymentOptions>;
    ACTION_CHECKOUT_REQUEST: Body<CheckoutInfo>;
    CHECK_PAYMENT_STATUS_REQUEST: Body<PaymentStatusInfo>;
  }
  interface AppState {
    paymentReducer: PaymentState;
  }
}

export const fecthPaymentOptions = dataAction('PAYMENT_OPTIONS_REQUEST');
export const actionCheckOut = dataAction('ACTION_CHECKOUT_REQUEST');
export const actionCheckPaymentStatus = dataAction('CHECK_PAYMENT_STATUS_REQUEST');

export const selectPayment = (state: AppState) => state.paymentReducer;

/** A refused status request explains itself in the `data` of its body. */
function statusError(body: unknown) {
  const { data } = (body ?? {}) as Body<{ message?: string }>;
  return data && typeof data === 'object' ? data : strings('app.somethingWentWrong');
}

export const paymentReducer = slice(
  {} as PaymentState,
  {
    PAYMENT_OPTIONS_SUCCESS: ({ resData }) => ({ paymentOptionsInfo: resData }),
    ...outcome('ACTION_CHECKOUT', { ok: 'checkoutSuccess' }),
    ...outcome('CHECK_PAYMENT_STATUS', {
      ok: 'paymentStatusSuccess',
      data: 'paymentStatusInfo',
      from: 'resData',
    }),
  },
  {
    personal: ['paymentOptionsInfo', 'checkoutSuccess', 'paymentStatusSuccess', 'paymentStatusInfo'],
    perSubject: true,
  },
);

/** The last hold, checkout or release that was asked for. `releases`: whose release it is, until it has ended. */
let last: { answer: Promise<unknown>; releases?: number } = { answer: Promise.resolve() };
/**
 * Holds, checkouts and releases leave one after the other. A late release would free what has been held anew since, and an
 * early one leave held what nobody reserves any more. Where the last is a release of the same session, it does for both.
 */
export function inHoldsTurn<Answer>(send: () => Promise<Answer>, releases?: number): Promise<Answer> {
  if (releases !== undefined && last.releases === releases) return last.answer as Promise<Answer>;
  const answer = last.answer.then(send, send);
  const turn: typeof last = { answer, releases };
  last = turn;
  const end = () => {
    turn.releases = undefined;
  };
  answer.then(end, end);
  return answer;
}

export const reservationOrder = {
  kind: 'reservation',
  checkout: actionCheckOut.type,
  status: {
    type: actionCheckPaymentStatus.type,
    isVague: true,
    verdict: ({ data }: Body<PaymentStatusInfo>) => verdictOf(data),
    payload(
      returned: Record<string, string>,
      { data }: Body<CheckoutInfo>,
      { data: { bodyData } }: AppActions['ACTION_CHECKOUT_REQUEST'],
    ) {
      const { id, compoundId, entityName, productType: type } = bodyData;
      const checkoutId = returned.id ?? data?.checkoutId;
      return {
        data: { bodyData: { checkoutId, id, entityName, type, compoundId, requestId: data?.requestId } },
      };
    },
  },
};

export const depositOrder = {
  kind: 'deposit',
  checkout: actionCheckOut.type,
  status: {
    type: actionCheckPaymentStatus.type,
    isVague: true,
    verdict: acceptedVerdict,
    payload(
      { id }: Record<string, string>,
      { data }: Body<CheckoutInfo>,
      { data: { bodyData } }: AppActions['ACTION_CHECKOUT_REQUEST'],
    ) {
      const { auctionId, entityName } = bodyData;
      return { data: { bodyData: { checkoutId: id ?? data?.id, auctionId, entityName } } };
    },
  },
};

const isReservation = (productType?: string) => productType === consts.PRODUCT_TYPE_MASTERPLAN;

/** Posts and notes request and response in the debug log, never the headers. */
async function postLogged<Data>(
  post: Api['post'],
  url: string,
  body: unknown,
  [sent, received]: [string, string],
) {
  customLogger(sent, { url, method: 'POST', body });
  const response = await post<Body<Data>>(url, body);
  customLogger(received, response);
  return response;
}

export const paymentSaga = watch({
  every: {
    PAYMENT_OPTIONS_REQUEST: request({
      on: 'PAYMENT_OPTIONS_REQUEST',
      personal: true,
      perSubject: true,
      send(api, { payload }) {
        const { type, compoundId, propertyId: entityId, statusOnly } = payload.data;
        // The options of a plot or unit come with its hold.
        const holds = isReservation(type) && !statusOnly;
        const url = isReservation(type)
          ? address('', MASTERPLAN_PAYMENT_OPTIONS_URL, { compoundId, entityId, statusOnly })
          : PAYMENT_OPTIONS_URL;
        const ask = () => api.get<Body<PaymentOptions>>(url, { once: holds });
        return holds ? inHoldsTurn(ask) : ask();
      },
      accept: 'both',
      success: ({ data }) => ({ type: 'PAYMENT_OPTIONS_SUCCESS', payload: { resData: data } }),
    }),
    ACTION_CHECKOUT_REQUEST: request({
      on: 'ACTION_CHECKOUT_REQUEST',
      personal: true,
      perSubject: true,
      send(api, { payload }) {
        const { bodyData } = payload.data;
        const url = isReservation(bodyData.productType)
          ? MASTERPLAN_PAYMENT_CHECKOUT_URL
          : PAYMENT_CHECKOUT_URL;
        const open = () =>
          postLogged<CheckoutInfo>(api.post, url, bodyData, ['checkOutApiCall', 'handleCheckOut']);
        return isReservation(bodyData.productType) ? inHoldsTurn(open) : open();
      },
      accept: 'both',
      success: () => ({ type: 'ACTION_CHECKOUT_SUCCESS' }),
      error: 'ACTION_CHECKOUT_ERROR',
      errorText: 'always',
    }),
    CHECK_PAYMENT_STATUS_REQUEST: request({
      on: 'CHECK_PAYMENT_STATUS_REQUEST',
      personal: true,
      perSubject: true,
      send(api, { payload }) {
        const { bodyData } = payload.data;
        const url = isReservation(bodyData.type) ? MASTERPLAN_PAYMENT_STATUS_URL : PAYMENT_STATUS_URL;
        return postLogged<PaymentStatusInfo>(api.ask, url, bodyData, [
          'checkPaymentStatusApiCall',
          'handleCheckPaymentStatus',
        ]);
      },
      accept: 'both',
      success: ({ data }) => ({ type: 'CHECK_PAYMENT_STATUS_SUCCESS', payload: { resData: data } }),
      error: 'CHECK_PAYMENT_STATUS_ERROR',
      errorText: 'payload',
      refused: body => customLogger('ERROR_PaymentStatus', statusError(body)),
    }),
  },
});
