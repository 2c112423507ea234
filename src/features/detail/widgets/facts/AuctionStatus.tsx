import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Picture } from '#/components/pictures/Picture';
import { type Gradient, tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

export type AuctionStatusData = {
  statusMessage: string;
  statusColor: Gradient;
  textColor?: string;
  /** The formatted amount that a winner was debited. */
  pricedata?: string;
  win?: boolean;
};

/** How an auction stands for the person. */
export function AuctionStatus({ statusMessage, statusColor, textColor, pricedata, win }: AuctionStatusData) {
  const color = textColor ?? tone.white;
  return (
    <LinearGradient
      colors={statusColor}
      start={[0, 1]}
      end={[0, 0]}
      style={[styles.banner, win && styles.won]}
    >
      <Picture
        source={win ? ICONOGRAPHY.TROPY : ICONOGRAPHY.REVERSE}
        size={win ? 24 : 15}
        tint={color}
        mirror="rtl"
      />
      <View style={styles.words}>
        <Text style={[styles.message, { color }]}>{statusMessage}</Text>
        {win ? <Text style={{ color }}>{`${pricedata ?? ''} debited`}</Text> : null}
      </View>
      <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={14} tint={color} mirror="rtl" />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
  won: { minHeight: 56 },
  words: { flex: 1 },
  message: fonts.fontFamilySemiBold(),
});
