import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuctionBid, AuctionDeposit, AuctionRegisteredUser } from '#/components/assets/drawings';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

const STEPS = [
  { Icon: AuctionRegisteredUser, text: 'zaruva.registerAuction' },
  { Icon: AuctionDeposit, text: 'zaruva.createAndAddDeposit' },
  { Icon: AuctionBid, text: 'zaruva.BidAndWin' },
] as const;

/** How an auction works, in three steps. */
export const AuctionBanner = ({ ref }: { ref?: Ref<SheetHandle> }) => (
  <Sheet ref={ref} title={strings('zaruva.howAuctionWorks')}>
    <View role="list" style={styles.steps}>
      {STEPS.map(({ Icon, text }) => (
        <View key={text} role="listitem" style={styles.step}>
          <Icon />
          <Text style={styles.text}>{strings(text)}</Text>
        </View>
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  steps: { gap: 20, padding: 16 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.ink },
});
