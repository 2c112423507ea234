/*
 * Maps an invoice's status to its icon, colour, words and date. `invoiceLook` is the way in, as it
 * takes any string and has an answer for each.
 */
import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { Invoice, InvoiceStatus } from '#/domain/money/invoices';
import type { Hue } from '#/domain/money/movements';
import type { TextKey } from '#/services/texts';

type Look = {
  glyph: string;
  hue: Hue;
  text: TextKey;
  /** The date that a row of the list shows, and its label. */
  time: (invoice: Invoice) => string | undefined;
  timeLabel: TextKey;
};

/**
 * Keyed by `InvoiceStatus`, so a status added there needs a look here to compile. The lookup
 * accepts own keys only: a slug such as `toString` gets the fallback, not something inherited from
 * Object.
 */
const INVOICE: Record<InvoiceStatus, Look> = {
  pending: {
    glyph: ICONOGRAPHY.CLOCK,
    hue: 'gold',
    text: 'SADADInvoice.invoicePaymentPending',
    time: ({ expireAt }) => expireAt,
    timeLabel: 'SADADInvoice.expiresOn',
  },
  completed: {
    glyph: ICONOGRAPHY.CHECK_CIRCLE,
    hue: 'green',
    text: 'SADADInvoice.invoicePaymentCompleted',
    // `||` passes over an empty payment date as well as a missing one.
    time: ({ paymentDate, expireAt }) => paymentDate || expireAt,
    timeLabel: 'SADADInvoice.paidOn',
  },
  expired: {
    glyph: ICONOGRAPHY.ALERT,
    hue: 'grey',
    text: 'SADADInvoice.invoiceHasExpired',
    time: ({ expireAt }) => expireAt,
    timeLabel: 'SADADInvoice.expiredOn',
  },
  failed: {
    glyph: ICONOGRAPHY.ERROR,
    hue: 'red',
    text: 'SADADInvoice.invoicePaymentFailed',
    // Not used for unknown statuses, which copy the rest of this look.
    time: ({ createdAt }) => createdAt,
    timeLabel: 'SADADInvoice.failedOn',
  },
};

/** An unknown status looks like a failure, dated by the expiry. */
export const invoiceLook = (statusSlug = ''): Look =>
  Object.hasOwn(INVOICE, statusSlug)
    ? INVOICE[statusSlug as InvoiceStatus]
    : { ...INVOICE.failed, time: INVOICE.expired.time };
