import type { Amount } from '#/domain/money/money';
import type { ParamsOf, routes } from '#/services/names/routes';
import type { ActionType, AnswerOf, AppActions } from '#/state/actions';
import { serverMessage } from './problems';

type PageRoute = (typeof routes)['PAYMENT_WEBVIEW' | 'PAYMENT_WEBVIEW_PAGE_ROUTE'];
/** The bank's page on which an order is paid. */
export type HostedPage = { route: PageRoute } & Omit<ParamsOf<PageRoute>, 'callBackFunction'>;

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
  /** Its person has read that nobody has paid yet. */
  isToldOpen?: boolean;
};

/** By then a hosted page that nobody has paid on is closed. */
const PAGE_LIFE = 3_600_000;
/** A clock that was set back leaves orders in the future. */
export const isOld = ({ sentAt }: { sentAt: number }) => Math.abs(Date.now() - sentAt) > PAGE_LIFE;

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
