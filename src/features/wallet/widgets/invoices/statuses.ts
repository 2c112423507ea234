import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import type { Invoice, InvoiceStatus } from '#/domain/money/invoices';
import type { TextKey } from '#/services/texts';

type Look = {
  glyph: string;
  /** The colours of the glyph and of its tile. */
  ink: string;
  ground: string;
  text: TextKey;
  /** The date that a row of the list shows, and its label. */
  time: (invoice: Invoice) => string | undefined;
  timeLabel: TextKey;
};

export const INVOICE: Record<InvoiceStatus, Look> = {
  pending: {
    glyph: ICONOGRAPHY.CLOCK,
    ink: tone.gold,
    ground: tone.goldTint,
    text: 'SADADInvoice.invoicePaymentPending',
    time: ({ expireAt }) => expireAt,
    timeLabel: 'SADADInvoice.expiresOn',
  },
  completed: {
    glyph: ICONOGRAPHY.CHECK_CIRCLE,
    ink: tone.green,
    ground: tone.greenTint,
    text: 'SADADInvoice.invoicePaymentCompleted',
    time: ({ paymentDate, expireAt }) => paymentDate || expireAt,
    timeLabel: 'SADADInvoice.paidOn',
  },
  expired: {
    glyph: ICONOGRAPHY.ALERT,
    ink: tone.slate,
    ground: tone.mist,
    text: 'SADADInvoice.invoiceHasExpired',
    time: ({ expireAt }) => expireAt,
    timeLabel: 'SADADInvoice.expiredOn',
  },
  failed: {
    glyph: ICONOGRAPHY.ERROR,
    ink: tone.red,
    ground: tone.redTint,
    text: 'SADADInvoice.invoicePaymentFailed',
    time: ({ createdAt }) => createdAt,
    timeLabel: 'SADADInvoice.failedOn',
  },
};

/** An unknown status looks like a failure, dated by the expiry. */
export const invoiceLook = (statusSlug = ''): Look =>
  Object.hasOwn(INVOICE, statusSlug)
    ? INVOICE[statusSlug as InvoiceStatus]
    : { ...INVOICE.failed, time: INVOICE.expired.time };
