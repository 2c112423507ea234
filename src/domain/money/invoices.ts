import dayjs from 'dayjs';
import { formateTime } from '#/services/dates';
import { currencyArabicFormatter } from '#/services/formats';
import { strings, type TextKey } from '#/services/texts';
import { amountError, readAmount } from './money';

export type InvoiceStatus = 'pending' | 'completed' | 'expired' | 'failed';
export type InvoiceFilter = InvoiceStatus | 'all';

/** A SADAD invoice; paying it tops up the wallet. */
export type Invoice = {
  invoiceNo?: string;
  statusSlug?: string;
  /** What the payer is charged, the service charge included. */
  amount?: number;
  paidAmount?: number;
  billerCode?: string;
  billerName?: string;
  createdAt?: string;
  expireAt?: string;
  paymentDate?: string;
  /** The auction whose deposit it was issued for. */
  auctionId?: number | string;
};

/** What the server is asked to issue; `taxedAmount` is what the payer will be charged. */
export type NewInvoice = { depositAmount: number; auctionId: number | string | null; taxedAmount: number };

/** By how much a phone's clock may differ from the server's. */
const CLOCKS_DIFFER = 3_600_000;

/**
 * The unpaid invoice that was issued for a request, whatever became of its response. The list may not tell for which
 * auction: then it is one that isn't older than the request.
 */
export function invoiceFor(
  { auctionId, taxedAmount, sentAt }: NewInvoice & { sentAt: number },
  invoices: readonly Invoice[] = [],
) {
  const alike = invoices.filter(
    ({ statusSlug, amount }) => statusSlug === 'pending' && Number(amount) === taxedAmount,
  );
  return (
    alike.find(invoice => String(invoice.auctionId ?? '') === String(auctionId ?? '')) ??
    alike.find(
      invoice => !invoice.auctionId && dayjs(invoice.createdAt ?? '').valueOf() > sentAt - CLOCKS_DIFFER,
    )
  );
}

/** Riyals added to every invoice. */
export const INVOICE_SERVICE_CHARGE = 19;
export const TOP_UP = { atLeast: 51, atMost: 10_000_000 - INVOICE_SERVICE_CHARGE };

const PROBLEMS = {
  empty: 'EWallet.pleaseEnterAmount',
  large: 'EWallet.maximumError',
  small: 'EWallet.minimumError',
  broken: 'EWallet.validNumber',
} as const;

export function topUpProblem(text: string): TextKey | undefined {
  if (text && readAmount(text) === null) return PROBLEMS.broken;
  const error = amountError(text, TOP_UP);
  if (error) return PROBLEMS[error];
  return /^[\d,]+$/.test(text) ? undefined : PROBLEMS.broken;
}

/** An amount short enough for a row of the list: 12,345, 123.46K, 1.25M. */
export function raduzNumFormatter(amount?: number) {
  if (amount === undefined || Number.isNaN(Number(amount))) return '';
  if (amount <= 99_999) return currencyArabicFormatter(amount);
  const [unit, letter] = amount < 999_999 ? [1e3, 'K'] : [1e6, 'M'];
  return `${Number((amount / unit).toFixed(2))}${letter}`;
}

/** A formatted day with the time of its date, which stays on one line. Empty without a day. */
export const withTime = (day: string, date?: string) =>
  day && `${day}${strings('EWallet.arabicComma')} ${formateTime(date).replace(' ', '\u00a0')}`;
