import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { BandCard } from '../header/BandCard';
import { SadadLogo } from '../invoices/SadadLogo';
import { StatusTile } from '../money/StatusTile';

const BENEFITS = [
  ['convenient', ICONOGRAPHY.CHECK_CIRCLE],
  ['quickRefund', 'receipt-refund'],
  ['safeAndSecure', 'shield-check'],
] as const;

/** What the wallet is, and why to have one. */
export const WalletBenefits = () => (
  <BandCard
    above={
      <View style={styles.words}>
        <Text role="heading" style={styles.heading}>
          {strings('EWallet.introEWallet')}
        </Text>
        <Text style={styles.line}>{strings('auctionParticipate.makingAuctionsEasyWithSelvareWallet')}</Text>
      </View>
    }
  >
    {BENEFITS.map(([name, glyph]) => (
      <View key={name} style={styles.benefit}>
        <StatusTile glyph={glyph} hue="blue" />
        <View style={styles.texts}>
          <Text style={styles.title}>{strings(`EWallet.${name}`)}</Text>
          <Text style={styles.description}>{strings(`EWallet.${name}Description`)}</Text>
        </View>
      </View>
    ))}
    <SadadLogo inRow />
  </BandCard>
);

const styles = StyleSheet.create({
  words: { gap: 4, paddingTop: 8, paddingBottom: 24 },
  heading: { ...fonts.fontFamilyBold(), fontSize: 26, color: tone.white },
  line: { ...fontSize.fontSizeMedium(), color: tone.accentTint },
  benefit: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  texts: { flex: 1, gap: 2 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium() },
  description: { lineHeight: 20, color: tone.quiet },
});
