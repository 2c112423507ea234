/*
 * Turns an invoice into the labelled rows of a `Facts` list. The place, popup or page, picks a
 * list of name and label pairs from `ROWS`. Each name then picks a function of `VALUES` that reads
 * the invoice, and its result is spread beside the translated label to make one row.
 */
import { type Fact, Facts } from '#/components/words/Facts';
import { type Invoice, withTime } from '#/domain/money/invoices';
import { withCurrency } from '#/domain/money/money';
import { isRTL } from '#/platform/direction';
import { formateDate, getDateTimeFormat } from '#/services/dates';
import { strings, type TextKey } from '#/services/texts';

/**
 * Right-to-left layouts take the day from their own formatter, others from a fixed pattern such as
 * "05 March 2024". A missing time is handed on as it is.
 */
function fullTime(time?: string) {
  const day = isRTL() ? getDateTimeFormat(time) : formateDate(time, 'DD MMMM YYYY');
  return withTime(day, time);
}

/**
 * Only `undefined` stays without a value: an amount of 0 is still written out with its currency.
 */
const riyals = (amount?: number) => (amount === undefined ? undefined : withCurrency(amount));

/**
 * `satisfies` checks the functions but keeps the exact keys, so a misspelt name in `ROWS` fails
 * the type check.
 */
const VALUES = {
  number: ({ invoiceNo }) => ({ value: invoiceNo, copies: strings('SADADInvoice.invoiceNumberCopied') }),
  code: ({ billerCode }) => ({ value: billerCode, copies: strings('SADADInvoice.billerCodeCopied') }),
  biller: ({ billerName }) => ({ value: billerName }),
  amount: ({ amount }) => ({ value: riyals(amount) }),
  // Any status but `completed` gives an empty value, even if the invoice carries a paid amount.
  paid: ({ statusSlug, paidAmount }) => ({ value: statusSlug === 'completed' ? riyals(paidAmount) : '' }),
  issued: ({ createdAt }) => ({ value: fullTime(createdAt) }),
  expires: ({ expireAt }) => ({ value: fullTime(expireAt) }),
} satisfies Record<string, (invoice: Invoice) => Omit<Fact, 'label'>>;

/** The rows of each place, with their labels. The popup's head has the number, and the page's the amount. */
const ROWS = {
  popup: [
    ['code', 'SADADInvoice.billerCode'],
    ['amount', 'SADADInvoice.invoiceAmount'],
    ['paid', 'SADADInvoice.paidAmount'],
    ['issued', 'SADADInvoice.invoiceGenerationDate'],
    ['expires', 'SADADInvoice.invoiceExpiryDate'],
  ],
  page: [
    ['number', 'Raduz.SADADInvoiceNumberTitle'],
    ['code', 'Raduz.billerCodeTitle'],
    ['biller', 'Raduz.billerName'],
    ['issued', 'Raduz.invoiceGenerationDateTitle'],
    ['expires', 'Raduz.invoiceExpiryDateTitle'],
  ],
} satisfies Record<string, [keyof typeof VALUES, TextKey][]>;

/** An invoice's details, with buttons that copy what the bank's app asks for. */
export const InvoiceFacts = ({ invoice, as = 'popup' }: { invoice: Invoice; as?: keyof typeof ROWS }) => (
  <Facts rows={ROWS[as].map(([name, label]) => ({ label: strings(label), ...VALUES[name](invoice) }))} />
);
