import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';

/** A section of the filter page. Chips and sliders bring their own margins, switches do not. */
export const Card = ({ ofSwitches, children }: { ofSwitches?: boolean; children: ReactNode }) => (
  <View style={[styles.card, ofSwitches && styles.switches]}>{children}</View>
);

const styles = StyleSheet.create({
  card: { paddingVertical: 16, borderRadius: 16, overflow: 'hidden', backgroundColor: tone.white },
  switches: { gap: 4, paddingHorizontal: 16, paddingVertical: 6 },
});
