import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Notice } from '#/components/notices/Notice';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type Amount, amountText, priceText } from '#/domain/money/money';
import { strings } from '#/services/texts';

/** The three steps from a reservation to ownership. */
export function ReserveSteps({ subtitle, amount }: { subtitle: string; amount?: Amount }) {
  // A line may not break between the amount and its currency.
  const sum = amount && priceText(amountText(amount), strings('EWallet.sar')).replace(' ', '\u00a0');
  const paying = sum ? `${subtitle} ${sum}` : subtitle;
  const steps = [
    [ICONOGRAPHY.BUY_OUTLINE, paying],
    [ICONOGRAPHY.CUSTOMER_CARE, strings('masterplanWallet.contactTeam')],
    [ICONOGRAPHY.RENT, strings('masterplanWallet.ownProperty')],
  ] as const;
  return (
    <View>
      {steps.map(([glyph, text], index) => (
        <View key={glyph} style={styles.step}>
          <View style={styles.rail}>
            <View style={styles.circle}>
              <Glyph name={glyph} size={20} color={tone.accent} />
            </View>
            {index < steps.length - 1 ? <View style={styles.connector} /> : null}
          </View>
          <View style={styles.words}>
            <Text style={styles.label}>{`${strings('masterplanWallet.step')} ${index + 1}`}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
      ))}
      <Notice icon={ICONOGRAPHY.TOAST_INFO} text={strings('masterplanWallet.purchaseDesc')} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
  },
  connector: { flex: 1, width: 1, marginVertical: 4, backgroundColor: tone.accentLine },
  words: { flex: 1, minHeight: 60, paddingBottom: 16 },
  label: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  text: fonts.fontFamilyMedium(),
});
