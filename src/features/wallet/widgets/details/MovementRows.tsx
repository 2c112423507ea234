/*
 * Draws the text lines of a movement in the details sheet, for a single auction or for one asset
 * of a group. The status picks the fields through `FIELDS`, and `Fields` leaves out those that the
 * entry has no value for. The amount line is shared by both variants and shown on request. Opening
 * the auction and downloading the invoice are left to callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { amountPhrase, amountText, dateLine, priceText } from '#/domain/money/money';
import {
  getPopupGroupHistoryAmountStatus,
  getPopupHistoryAmountStatus,
  movementOf,
  type WalletTransaction,
} from '#/domain/money/movements';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { StatusTile } from '../money/StatusTile';

/**
 * The keys are also property names of the entry: `Fields` uses the same key to find the label and
 * to read the value. A new key must therefore exist on `WalletTransaction`.
 */
const LABELS = {
  productId: 'EWallet.requestId',
  id: 'EWallet.transactionId',
  comments: 'EWallet.Reason',
} as const;
/**
 * Derived from the labels, so a field can't be listed for a status without having a label.
 */
type Field = keyof typeof LABELS;

/** The fields that a status shows; any other status shows its transaction id. */
const FIELDS = new Map<string | undefined, Field[]>([
  [consts.DEBITED, []],
  [consts.WITHDRAW_REQUEST, []],
  [consts.WITHDRAW_INITIATE, ['productId']],
  [consts.WITHDRAW_SUCCESSFUL, ['productId', 'id']],
  [consts.WITHDRAW_FAILED, ['productId', 'comments']],
]);
/**
 * An empty list isn't nullish, so a debited movement shows no field at all, while a status that
 * the map doesn't have, or a missing one, falls back to the transaction id.
 */
const fieldsOf = ({ status }: WalletTransaction) => FIELDS.get(status) ?? (['id'] as Field[]);

/**
 * A field with an empty value is skipped together with its label. The text is selectable, so that
 * an id can be copied.
 */
const Fields = ({ entry, fields }: { entry: WalletTransaction; fields: Field[] }) =>
  fields.map(field =>
    entry[field] ? (
      <Text key={field} selectable style={styles.quiet}>{`${strings(LABELS[field])}: ${entry[field]}`}</Text>
    ) : null,
  );

/**
 * The amount followed by the status's own wording, joined by `amountPhrase`.
 */
const AmountLine = ({ entry }: { entry: WalletTransaction }) => (
  <Text style={styles.strong}>
    {amountPhrase(priceText(amountText(entry.amount)), getPopupHistoryAmountStatus(entry.status))}
  </Text>
);

type MovementRowsProps = {
  entry: WalletTransaction;
  showsAmount?: boolean;
  /**
   * The auction to link to. It is ignored for statuses that show a `productId`, which is labelled
   * as a request there.
   */
  linkedAuction?: Id;
  onAuction: () => void;
  onDownload: (address: string) => void;
};

/** The lines of one movement in the details sheet. */
export function MovementRows({
  entry,
  showsAmount,
  linkedAuction,
  onAuction,
  onDownload,
}: MovementRowsProps) {
  const fields = fieldsOf(entry);
  // Only a debited movement offers its invoice, even if another entry carries an address. As a
  // constant it also keeps its narrowed type inside the press handler, so `onDownload` gets a
  // string.
  const invoiceUrl = entry.status === consts.DEBITED ? entry.invoiceUrl : undefined;
  // Read from the field list and not from the status: initiated, successful and failed withdrawals
  // list `productId`. A status added to `FIELDS` with that field loses the auction link too.
  const isWithdrawal = fields.includes('productId');
  return (
    <View style={styles.lines}>
      {showsAmount ? <AmountLine entry={entry} /> : null}
      <View style={styles.dated}>
        <Text>{dateLine(entry.createdAt)}</Text>
        {invoiceUrl ? (
          <Press
            icon={ICONOGRAPHY.DOWNLOAD}
            iconSize={16}
            text={strings('EWallet.DownlaodInvoice')}
            style={styles.link}
            textStyle={styles.linkText}
            onPress={() => onDownload(invoiceUrl)}
          />
        ) : null}
      </View>
      <Fields entry={entry} fields={fields} />
      {linkedAuction && !isWithdrawal ? (
        <Press
          role="link"
          text={`${strings('EWallet.auctionId')}: ${linkedAuction}`}
          style={styles.link}
          textStyle={styles.linkText}
          onPress={onAuction}
        />
      ) : null}
    </View>
  );
}

export type GroupAsset = { propertySequence?: Id; subStatusType?: string; isClosedAuction?: boolean };
/**
 * The sheet passes the movement and the asset separately, because date, amount and id come from
 * the movement, and only the title draws on the asset.
 */
type GroupRowsProps = { entry: WalletTransaction; asset: GroupAsset; showsAmount?: boolean };

/** The same for an asset of a group auction. */
export function GroupRows({ entry, asset, showsAmount }: GroupRowsProps) {
  const { glyph, hue } = movementOf(entry.status);
  // The title also depends on the asset's sub-status and on whether its auction is closed. Missing
  // parts are filtered out before joining, so a title without a sequence number has no trailing
  // space. Of the status's fields only `id` is kept below: a successful withdrawal shows its
  // transaction id but not its request id.
  const title = getPopupGroupHistoryAmountStatus(entry.status, asset.subStatusType, asset.isClosedAuction);
  return (
    <View style={styles.lines}>
      <View style={styles.titled}>
        <StatusTile glyph={glyph} hue={hue} />
        <Text style={styles.strong}>{[title, asset.propertySequence].filter(Boolean).join(' ')}</Text>
      </View>
      {showsAmount ? <AmountLine entry={entry} /> : null}
      <Text>{dateLine(entry.createdAt)}</Text>
      <Fields entry={entry} fields={fieldsOf(entry).filter(field => field === 'id')} />
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8, paddingVertical: 12 },
  dated: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  titled: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  strong: { ...fonts.fontFamilySemiBold(), flexShrink: 1 },
  quiet: { color: tone.quiet },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  linkText: fontSize.fontSizeRegular(),
});
