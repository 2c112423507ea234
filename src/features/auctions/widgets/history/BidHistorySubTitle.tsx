import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { bidTotals } from '#/domain/auction/bids';
import type { BidCounts } from '#/domain/auction/records';

/** The line above a bid history: who takes part, and how many bids there are. */
export function BidHistorySubTitle({ counts }: { counts: BidCounts }) {
  const { bidders, bids } = bidTotals(counts);
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{bidders}</Text>
      <Text style={styles.text}>{bids}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  text: { color: tone.quiet },
});
