import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { faded, tone } from '#/components/theme/colors';

/** Continues the header's colour below it, with a white card over its lower edge. */
export const BandCard = ({ above, children }: { above?: ReactNode; children: ReactNode }) => (
  <View>
    <View style={styles.band}>{above}</View>
    <View style={styles.card}>{children}</View>
  </View>
);

const OVERLAP = 56;

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: OVERLAP, backgroundColor: tone.accent },
  card: {
    gap: 16,
    marginTop: -OVERLAP,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.white,
    boxShadow: `0 4px 20px ${faded(tone.ink, 0.12)}`,
  },
});
