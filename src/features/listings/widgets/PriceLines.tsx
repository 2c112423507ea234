import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { PriceLine } from '#/domain/listing/prices';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';

const LOOKS = {
  large: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraLarge(), lineHeight: 28 },
  small: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeMedium(), lineHeight: 22 },
  /** The currency has a line of its own. On the smallest phones millions need a smaller size. */
  stacked: {
    ...fonts.fontFamilyBold(),
    ...(device.size.width < 350 ? fontSize.fontSizeSmallRegular() : fontSize.fontSizeMedium()),
    lineHeight: 20,
  },
} as const;

type PriceLinesProps = {
  prices: readonly PriceLine[];
  look?: keyof typeof LOOKS;
  /** Rents have a second price where they can be paid in two ways. */
  most?: number;
  /** Keeps the room of a second price. */
  hasBlankLine?: boolean;
  /** Stands there when no price is told. */
  otherwise?: string;
};

/** What a listing costs; the usual price stands out. */
export const PriceLines = ({ prices, look = 'large', most = 1, hasBlankLine, otherwise }: PriceLinesProps) =>
  prices.length ? (
    <View style={styles.lines}>
      {prices[0]?.lead ? <Text style={styles.lead}>{prices[0].lead}</Text> : null}
      {prices.slice(0, most).map(({ amount, unit }, at) => (
        <Text
          key={unit}
          // Beside buttons, a rent of millions has its unit on a second line, which the non-breaking spaces keep together.
          numberOfLines={look === 'large' ? 1 : 2}
          style={[styles.price, at ? styles.second : LOOKS[look]]}
        >
          {amount}
          {look === 'stacked' ? '\n' : ' '}
          <Text style={styles.unit}>{unit.replaceAll(' ', '\u00a0')}</Text>
        </Text>
      ))}
      {hasBlankLine ? (
        <Text aria-hidden style={styles.second}>
          {'\u00a0'}
        </Text>
      ) : null}
    </View>
  ) : (
    <Text numberOfLines={look === 'stacked' ? 2 : 1} style={[styles.price, LOOKS.small]}>
      {otherwise ?? strings('propertyList.priceOnRequest')}
    </Text>
  );

const styles = StyleSheet.create({
  lines: { flexShrink: 1, marginBottom: -4 },
  price: { flexShrink: 1, color: tone.ink },
  second: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.slate },
  lead: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  unit: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
