import { StyleSheet } from 'react-native';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { currencyArabicFormatter } from '#/services/formats';

/** A large amount with its unit on the same baseline. */
export function Figure({ amount, unit }: { amount?: number | string; unit: string }) {
  const figure = currencyArabicFormatter(amount);
  return (
    <Live accessible says={`${figure} ${unit}`} style={styles.figure}>
      <Text style={styles.amount}>{figure}</Text>
      <Text style={styles.unit}>{unit}</Text>
    </Live>
  );
}

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge() },
  unit: { ...fonts.fontFamilyMedium(), color: tone.quiet },
});
