/*
 * Provides the two parts of the wallet's history: its heading and the row for one movement. Both
 * hold no state and send nothing; taps go to the caller. The wording, the icon and the id of a row
 * are derived from the entry by the helpers for movements. With no filter applied the heading
 * leaves out the badge instead of showing a zero.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Badge } from '#/components/notices/Badge';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { dateLine } from '#/domain/money/money';
import {
  getAmountStatus,
  getAuctionIDText,
  getHistoryID,
  movementOf,
  type WalletTransaction,
  wordOf,
} from '#/domain/money/movements';
import { strings } from '#/services/texts';
import { MoneyRow } from '../money/MoneyRow';

/** The history's title, and the filter button with the number of applied filters. */
export const HistoryHeading = ({ count, onFilter }: { count: number; onFilter: () => void }) => (
  <View style={styles.heading}>
    <Text role="heading" style={styles.title}>
      {strings('EWallet.eWalletHistory')}
    </Text>
    <Press
      icon={ICONOGRAPHY.FILTER}
      iconSize={16}
      text={strings('EWallet.filters')}
      style={styles.filter}
      textStyle={styles.filterText}
      onPress={onFilter}
    >
      {count ? <Badge look="accent" text={String(count)} /> : null}
    </Press>
  </View>
);

/**
 * The list decides `isLast`, since a row can't tell its own position.
 */
type WalletHistoryItemProps = { entry: WalletTransaction; isLast: boolean; onPress: () => void };

/** One movement. */
export function WalletHistoryItem({ entry, isLast, onPress }: WalletHistoryItemProps) {
  // Icon and colour depend on the status alone. The title does as well, but falls back to the
  // status itself when there is no text for it: "partly_refunded" is then headed "partly
  // refunded".
  const { glyph, hue } = movementOf(entry.status);
  // Without an id the first line is an empty string, so that no label stands there with nothing
  // after its colon.
  const id = getHistoryID(entry);
  return (
    <MoneyRow
      glyph={glyph}
      hue={hue}
      title={getAmountStatus(entry.status) ?? wordOf(entry.status)}
      lines={[id ? `${getAuctionIDText(entry)}: ${id}` : '', dateLine(entry.createdAt)]}
      amount={entry.amount}
      isLast={isLast}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44, paddingHorizontal: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), flex: 1 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  filterText: fontSize.fontSizeRegular(),
});
