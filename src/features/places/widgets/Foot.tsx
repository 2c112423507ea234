import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';

/** The lower end of a page, with the button that finishes it. */
export const Foot = ({ children }: { children: ReactNode }) => <View style={styles.foot}>{children}</View>;

const styles = StyleSheet.create({
  foot: {
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: Math.max(device.insets.bottom, 16),
    borderTopWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
});
