import type { Amount } from '#/domain/money/money';
import type { ParamsOf, routes } from '#/services/names/routes';
import type { ActionType, AnswerOf, AppActions } from '#/state/actions';
import { serverMessage } from './problems';

type PageRoute = (typeof routes)['PAYMENT_WEBVIEW' | 'PAYMENT_WEBVIEW_PAGE_ROUTE'];
/** The bank's page on which an order is paid. */
export type HostedPage = {
  route: PageRoute;
  /** For how many milliseconds it takes a payment, where that is known. */
  life?: number;
} & Omit<ParamsOf<PageRoute>, 'callBackFunction'>;

/** How the orders for one kind of thing are opened and asked about. */
export type OrderKind<C extends ActionType, S extends ActionType> = {
  kind: string;
  /** The type of the request that opens an order; `pay` takes its payload. */
  checkout: C;
  status: {
    type: S;
    /** The request for the verdict; `returned` is the query that the hosted page came back with, if it did. */
    payload: (returned: Record<string, string>, checkout: AnswerOf<C>, order: AppActions[C]) => AppActions[S];
    /** How a successful response says that the payment ended. `pending`: the flow waits for it on a page of its own. */
    verdict: (status: AnswerOf<S>) => 'paid' | 'failed' | 'pending' | undefined;
    /** The server refuses to tell the status of a payment that has failed, and says why. Else a refusal is no verdict. */
    refuses?: boolean;
  };
};

/** An order as it is kept until its verdict. */
export type Order<C extends ActionType> = {
  asked: AppActions[C];
  checkout: AnswerOf<C>;
  page: HostedPage;
  /** What the page that tells the outcome has to know besides. */
  facts?: object;
  amount?: Amount;
  returned?: Record<string, string>;
};

/** By then the bank knows of every payment, and its page is closed in any case. */
const PATIENCE = 3_600_000;
/** Whether it is no use to ask any longer if it was paid. A clock that was set back leaves orders in the future. */
export const isOld = ({ sentAt }: { sentAt: number }) => Math.abs(Date.now() - sentAt) > PATIENCE;

/** An order for which somebody may be on its page. */
export type Payable = { sentAt: number; page?: HostedPage };
/** From then on nobody can pay on its page. What was paid at the last moment may be known only later. */
export const closesAt = ({ sentAt, page }: Payable) => sentAt + (page?.life ?? PATIENCE);
export const isClosed = (order: Payable) => isOld(order) || Date.now() >= closesAt(order);

export const NOT_SIGNED_IN = 401;
export const NOT_FOUND = 404;
export const SERVER_ERROR = 500;
/** Statuses that turn the request away and say nothing about the payment: timed out, too many. */
const TURNED_AWAY = [403, 408, 429];

/**
 * Why a payment has failed, if a refused request for its status says so: in the data of its body, as the message beside it
 * may be about anything.
 */
export const refusalOf = (error: unknown, code: number) =>
  code < SERVER_ERROR && !TURNED_AWAY.includes(code)
    ? serverMessage((error as { data?: unknown } | undefined)?.data)
    : undefined;
