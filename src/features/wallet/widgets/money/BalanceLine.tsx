import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type Amount, balanceText, withCurrency } from '#/domain/money/money';

/** A balance below its label; a dash while it is not known. */
export const BalanceLine = ({ label, amount }: { label: string; amount?: Amount }) => (
  <View style={styles.balance}>
    <Text style={styles.label}>{label}</Text>
    <Text testID="walletBalance" style={styles.amount}>
      {withCurrency(balanceText(amount))}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  balance: { flexShrink: 1, gap: 2 },
  label: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  amount: { ...fonts.fontFamilyBold(), fontSize: 24 },
});
