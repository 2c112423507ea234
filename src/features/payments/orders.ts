import type { Amount } from '#/domain/money/money';
import type { ParamsOf, routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import type { ActionType, AnswerOf, AppActions } from '#/state/actions';
import { OK } from '#/state/request';
import { serverMessage } from './problems';

type PageRoute = (typeof routes)['PAYMENT_WEBVIEW' | 'PAYMENT_WEBVIEW_PAGE_ROUTE'];
/** The bank's page on which an order is paid. */
export type HostedPage = {
  route: PageRoute;
  /** For how many milliseconds the page accepts a payment, if that is known. */
  life?: number;
  /** How often it was opened. */
  visits?: number;
} & Omit<ParamsOf<PageRoute>, 'callBackFunction'>;

/** How the app opens the orders for one kind of thing, such as deposits, and asks the server how they ended. */
export type OrderKind<C extends ActionType, S extends ActionType> = {
  kind: string;
  /** The type of the request that opens an order; `pay` takes its payload. */
  checkout: C;
  status: {
    type: S;
    /** The request for the verdict; `returned` is the query that the hosted page came back with, if it did. */
    payload: (returned: Record<string, string>, checkout: AnswerOf<C>, order: AppActions[C]) => AppActions[S];
    /** What a successful response says of the payment. `pending`: the user waits for the end on a separate page. */
    verdict: (status: AnswerOf<S>) => 'paid' | 'failed' | 'pending' | undefined;
    /**
     * The server only tells whether the order is paid, and may refuse the request until it is. So "not paid" is a verdict
     * once the bank's page has come back: before, somebody may still be paying. For kinds without this field, a refusal is
     * no verdict.
     */
    isVague?: boolean;
  };
};

/** An order, as the app keeps it until the server's verdict. */
export type Order<C extends ActionType> = {
  asked: AppActions[C];
  checkout: AnswerOf<C>;
  page: HostedPage;
  /** What else the page that tells the outcome must know. */
  facts?: object;
  amount?: Amount;
  returned?: Record<string, string>;
  /** The user has read that the server refused it. That may have been about the request, or too early. */
  isRefused?: true;
};

/** After this time the bank knows of every payment, and the bank's page is closed in any case. */
const PATIENCE = 3_600_000;
/**
 * Whether the order is so old that the bank must know by now how it ended. `sentAt` may lie in the future, if somebody has
 * set the phone's clock back.
 */
export const isOld = ({ sentAt }: { sentAt: number }) => Math.abs(Date.now() - sentAt) > PATIENCE;

/** An order that somebody may be paying on the bank's page. */
export type Payable = { sentAt: number; page?: HostedPage; isRefused?: true };
/** When the bank's page stops accepting payments. The server may hear of the last ones only later. */
export const closesAt = ({ sentAt, page }: Payable) => sentAt + (page?.life ?? PATIENCE);
export const isClosed = (order: Payable) => isOld(order) || Date.now() >= closesAt(order);

export const NOT_SIGNED_IN = 401;
const NOT_FOUND = 404;
export const SERVER_ERROR = 500;
/** Statuses that refuse only this request, for example one of too many. They say nothing about the payment. */
const TURNED_AWAY = [403, 408, 429];

/** Whether the server doesn't know the order, and it wasn't paid: its page brought no result, or it was refused. */
export const isForgotten = (code: number, order?: { returned?: object; isRefused?: true }) =>
  code === NOT_FOUND && (!order?.returned || order.isRefused === true);

/**
 * Why a payment has failed, if the server says so when it refuses the request for the status. With an error status only the
 * message in the body's `data` counts: the one beside `data` may be about the request.
 */
export function refusalOf(error: unknown, code: number) {
  const { status, data } = (error ?? {}) as { status?: unknown; data?: unknown };
  if (code === OK && status === false) return serverMessage(error) ?? strings('payment.notCompleted');
  return code < SERVER_ERROR && !TURNED_AWAY.includes(code) ? serverMessage(data) : undefined;
}
