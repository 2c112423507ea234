/*
 * Lays out one money entry: a status tile, a column of words, the amount under its currency and,
 * where the row leads somewhere, an arrow. Texts arrive ready from the caller, except for the
 * currency and an amount that has no short form. The divider stands outside the `Touch`, so it is
 * not part of what can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { CustomDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { type Amount, amountText } from '#/domain/money/money';
import { strings } from '#/services/texts';
import { StatusTile, type StatusTileProps } from './StatusTile';

/**
 * The text of each line is also its key, so the lines of one row must differ. Lines of `['12 May',
 * undefined, '']` show as one.
 */
type MoneyRowProps = StatusTileProps & {
  title?: string;
  /** The quiet lines below the title; empty ones are left out. */
  lines: readonly (string | undefined)[];
  /**
   * Read only while `shortAmount` is missing or empty.
   */
  amount?: Amount;
  /** Shown in place of the amount's full text. */
  shortAmount?: string;
  /** The last row of a list has no divider. */
  isLast?: boolean;
  /**
   * Decides the arrow too: without it, none is drawn.
   */
  onPress?: () => void;
};

/** A row of the history or of the invoice list. */
export const MoneyRow = ({
  glyph,
  hue,
  title,
  lines,
  amount,
  shortAmount,
  isLast,
  onPress,
}: MoneyRowProps) => (
  <View>
    <Touch isLarge fade={0.7} onPress={onPress} style={styles.row}>
      <StatusTile glyph={glyph} hue={hue} />
      <View style={styles.words}>
        {title ? <Text style={styles.strong}>{title}</Text> : null}
        {lines.filter(Boolean).map(line => (
          <Text key={line} style={styles.quiet}>
            {line}
          </Text>
        ))}
      </View>
      <View style={styles.amount}>
        <Text style={styles.quiet}>{strings('app.currency')}</Text>
        <Text style={styles.strong}>{shortAmount || amountText(amount)}</Text>
      </View>
      {onPress ? <Picture source={ICONOGRAPHY.ARROW_RIGHT} size={12} tint={tone.faint} mirror="rtl" /> : null}
    </Touch>
    {isLast ? null : <CustomDivider onWalletHistory />}
  </View>
);

/**
 * `words` takes the free width, which pushes the amount and the arrow to the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  words: { flex: 1, gap: 2 },
  amount: { alignItems: 'flex-end' },
  strong: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  quiet: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
