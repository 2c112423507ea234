/*
 * Draws the steps of an auction as a list from one fixed table. Each row has a rail with its
 * drawing on one side and its number and text on the other, and a dashed join links each drawing
 * to the next.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AuctionBid, AuctionDeposit, AuctionRegisteredUser } from '#/components/assets/drawings';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedJoin } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { strings, type TextKey } from '#/services/texts';

/**
 * The order here is the order on screen. `step` is also the React key and so must be unique. The
 * join is left out after the last entry, so three steps get two joins.
 */
const STEPS = [
  { Mark: AuctionRegisteredUser, step: 'zaruva.stepOne', text: 'zaruva.registerAuction' },
  { Mark: AuctionDeposit, step: 'zaruva.stepTwo', text: 'zaruva.createAndAddDeposit' },
  { Mark: AuctionBid, step: 'zaruva.stepThree', text: 'zaruva.BidAndWin' },
] satisfies { Mark: unknown; step: TextKey; text: TextKey }[];

/** How an auction works, in three steps. */
export const AuctionSteps = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View role="list" style={style}>
    {STEPS.map(({ Mark, step, text }, index) => (
      <View key={step} role="listitem" style={styles.step}>
        <View style={styles.rail}>
          <Mark />
          {index < STEPS.length - 1 ? <DashedJoin /> : null}
        </View>
        <View style={styles.words}>
          <Text style={styles.number}>{strings(step)}</Text>
          <Text style={styles.text}>{strings(text)}</Text>
        </View>
      </View>
    ))}
  </View>
);

/**
 * The rail stretches to the height of the words beside it, so their bottom padding also lengthens
 * the space for the join.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 16 },
  rail: { alignItems: 'center' },
  words: { flex: 1, gap: 2, paddingBottom: 20 },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), lineHeight: 24, color: tone.quiet },
});
