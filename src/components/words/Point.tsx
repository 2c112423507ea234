import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { Text } from './Text';

/** A list's dot. It is a view, because the letter's size differs between fonts. */
export const Dot = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View aria-hidden style={[styles.dot, style]} />
);

/** One of several notes, behind a dot. */
export const Point = ({ children }: { children: ReactNode }) => (
  <View style={styles.point}>
    <Dot />
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  dot: { width: 5, height: 5, borderRadius: 3, marginTop: 9, backgroundColor: tone.quiet },
  point: { flexDirection: 'row', gap: 8 },
  text: { flex: 1, lineHeight: 22, color: tone.quiet },
});
