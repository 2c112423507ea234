/*
 * Builds the head of a details sheet: an icon tile, a large title and a quieter line below.
 * `InvoiceSummary` and `MovementSummary` work out these parts from an invoice or from a list of
 * movements, and both hand them to the same `Summary` layout. For movements, `getStatusAndAmount`
 * first reduces the list to one status and one amount, from which the rest follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { CopyButton } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import type { Invoice } from '#/domain/money/invoices';
import { amountText, dateLine, withCurrency } from '#/domain/money/money';
import {
  getPopupAmountStatus,
  getStatusAndAmount,
  movementOf,
  type WalletTransaction,
  wordOf,
} from '#/domain/money/movements';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { invoiceLook } from '../invoices/statuses';
import { StatusTile, type StatusTileProps } from '../money/StatusTile';

type SummaryProps = StatusTileProps & { title?: string; text?: string; children?: ReactNode };

/**
 * Children stand beside the title, as the copy button does. An empty text leaves out its line.
 */
const Summary = ({ glyph, hue, title, text, children }: SummaryProps) => (
  <View style={styles.row}>
    <StatusTile glyph={glyph} hue={hue} />
    <View style={styles.words}>
      <View style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        {children}
      </View>
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </View>
  </View>
);

export function InvoiceSummary({ invoice: { statusSlug, invoiceNo } }: { invoice: Invoice }) {
  // `text` is a key for `strings`, not the wording itself. The copy button needs a number to copy,
  // so an invoice without one shows only its status.
  const { glyph, hue, text } = invoiceLook(statusSlug);
  return (
    <Summary glyph={glyph} hue={hue} title={invoiceNo} text={strings(text)}>
      {invoiceNo ? (
        <CopyButton
          label={strings('Raduz.SADADInvoiceNumberTitle')}
          value={invoiceNo}
          confirmation={strings('SADADInvoice.invoiceNumberCopied')}
        />
      ) : null}
    </Summary>
  );
}

/**
 * `list` may hold several movements, but the summary shows a single result for all of them.
 */
type MovementSummaryProps = {
  list: readonly WalletTransaction[];
  /**
   * Its presence alone marks the auction as won, so an empty object counts as well. `timing` only
   * adds the time to the text.
   */
  won?: { timing?: string };
  /** Shows the amount even for a won auction. */
  isPlain?: boolean;
  /** The money reserved a plot or a unit. */
  isReservation?: boolean;
  /** How the amount reads; in the wallet the currency stands before it. */
  write?: (amount?: Id) => string | undefined;
};

/**
 * The default for `write`. A caller that wants the amount to read differently passes its own
 * function, which must accept a missing amount.
 */
const inWallet = (amount?: Id) => withCurrency(amountText(amount), strings('EWallet.sar'));

export function MovementSummary({
  list,
  won,
  isPlain,
  isReservation,
  write = inWallet,
}: MovementSummaryProps) {
  const { status, amount, checkWonStatus } = getStatusAndAmount(Boolean(won), list);
  // Stays empty without a timing, so that both branches below can fall back with `||` to a text of
  // their own.
  const wonOn = won?.timing && `${strings('app.on')} ${won.timing}`;
  // A captured payment is headed as a win, with a trophy in place of the amount, unless `isPlain`
  // asks for the amount. Without a timing the text is the date of the first entry in
  // `checkWonStatus`, or else of the first movement in the list. An empty list leaves the date
  // undefined and doesn't throw.
  if (status === consts.TRANSACTION_STATUS_CAPTURED && !isPlain)
    return (
      <Summary
        glyph={ICONOGRAPHY.TROPY}
        hue="gold"
        title={strings('auctionTransaction.winAuction')}
        text={wonOn || dateLine((checkWonStatus[0] ?? list[0])?.createdAt)}
      />
    );
  // Everything else is headed by its amount. The text is the win's time if there is one, then the
  // wording for the status, which may differ for a reservation, and last the status's own word.
  const { glyph, hue } = movementOf(status);
  return (
    <Summary
      glyph={glyph}
      hue={hue}
      title={write(amount)}
      text={wonOn || (getPopupAmountStatus(status, isReservation) ?? wordOf(status))}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), flexShrink: 1 },
  text: { color: tone.quiet },
});
