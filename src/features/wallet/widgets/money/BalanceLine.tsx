/*
 * Shows a formatted balance under its label, and can wrap the same lines in a `Live` region that
 * tells them. The text is made once, so what is seen and what is told agree.
 */
import { StyleSheet, View } from 'react-native';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type Amount, balanceText, withCurrency } from '#/domain/money/money';

type BalanceLineProps = {
  label: string;
  amount?: Amount;
  /** Where it can be refreshed: a change is told. */
  isLive?: boolean;
};

/** A balance below its label; a dash while it is not known. */
export function BalanceLine({ label, amount, isLive }: BalanceLineProps) {
  // The currency goes around whatever `balanceText` gives, also for an unknown amount.
  const text = withCurrency(balanceText(amount));
  const lines = (
    <>
      <Text style={styles.label}>{label}</Text>
      <Text testID="walletBalance" style={styles.amount}>
        {text}
      </Text>
    </>
  );
  // Both branches share one style, so being live does not move the layout.
  if (!isLive) return <View style={styles.balance}>{lines}</View>;
  return (
    <Live says={`${label}: ${text}`} style={styles.balance}>
      {lines}
    </Live>
  );
}

const styles = StyleSheet.create({
  balance: { flexShrink: 1, gap: 2 },
  label: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  amount: { ...fonts.fontFamilyBold(), fontSize: 24 },
});
