import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';

type Box = StyleProp<ViewStyle>;
type Letters = StyleProp<TextStyle>;
/** A header's top padding: the status bar's height on a page, a small gap in a pop-up. */
export const topInset = (place: 'page' | 'popUp' = 'page') =>
  place === 'page' ? Math.max(device.insets.top, 10) : 10;

type HeaderRowProps = {
  start?: ReactNode;
  title?: ReactNode;
  end?: ReactNode;
  /** Picks the top padding; "none" when a parent already pads for the status bar. */
  inset?: 'page' | 'popUp' | 'none';
  titleStyle?: Letters;
  style?: Box;
  testID?: string;
};

/** A page header: a start slot (usually back), a centred title, and an end slot for actions. */
export const HeaderRow = ({
  start,
  title,
  end,
  inset = 'page',
  titleStyle,
  style,
  testID,
}: HeaderRowProps) => (
  <View testID={testID} style={[styles.row, inset !== 'none' && { paddingTop: topInset(inset) }, style]}>
    {start}
    {typeof title === 'string' ? (
      <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </Text>
    ) : (
      (title ?? <View style={styles.free} />)
    )}
    {end}
  </View>
);

/** Keeps its content clear of the status bar. */
export const StatusHeight = ({ children, style }: { children?: ReactNode; style?: Box }) => (
  <View style={[styles.free, { paddingTop: topInset() }, style]}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 10,
    backgroundColor: tone.white,
  },
  title: {
    ...fontSize.fontSizeMedium(),
    ...fonts.fontFamilySemiBold(),
    flex: 1,
    color: tone.ink,
    textAlign: 'center',
  },
  free: { flex: 1 },
});
