import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { currencyArabicFormatter } from '#/services/formats';

/** A large amount with its unit on the same baseline. */
export const Figure = ({ amount, unit }: { amount?: number | string; unit: string }) => (
  <View accessible aria-live="polite" style={styles.figure}>
    <Text style={styles.amount}>{currencyArabicFormatter(amount)}</Text>
    <Text style={styles.unit}>{unit}</Text>
  </View>
);

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge() },
  unit: { ...fonts.fontFamilyMedium(), color: tone.quiet },
});
