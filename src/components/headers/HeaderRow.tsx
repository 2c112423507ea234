import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';

type Box = StyleProp<ViewStyle>;
type Letters = StyleProp<TextStyle>;
/** The free space above a header: a page keeps clear of the status bar, a pop-up has none above it. */
export const topInset = (place: 'page' | 'popUp' = 'page') =>
  place === 'page' ? Math.max(device.insets.top, 10) : 10;

type HeaderRowProps = {
  start?: ReactNode;
  title?: ReactNode;
  end?: ReactNode;
  /** Where the row stands; "none" where something else keeps it clear of the status bar. */
  inset?: 'page' | 'popUp' | 'none';
  titleStyle?: Letters;
  style?: Box;
  testID?: string;
};

/** The head of a page: a way back, a title in the middle of what is left, and what else can be done. */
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
