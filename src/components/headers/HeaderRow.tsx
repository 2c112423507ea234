import { type ReactNode, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ROUND } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';

type Box = StyleProp<ViewStyle>;

/** Below the status bar. */
export const HEADER_HEIGHT = 52;

/** The top padding of a page that begins without a header. */
export const topInset = () => Math.max(device.insets.top, 10);

type HeaderRowProps = {
  start?: ReactNode;
  /** A text stands in the middle of the page; anything else fills the room between the slots. */
  title?: ReactNode;
  /** Below a title that is a text. */
  line?: ReactNode;
  end?: ReactNode;
  /** Where the title begins at the start. */
  isTitleAtStart?: boolean;
  /** In a sheet, or in something else that keeps clear of the status bar by itself. */
  isInside?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  style?: Box;
  testID?: string;
};

/** A page's header: back at the start, the title, and close or other buttons at the end. */
export function HeaderRow({
  start,
  title,
  line,
  end,
  isTitleAtStart,
  isInside,
  titleStyle,
  style,
  testID,
}: HeaderRowProps) {
  const top = isInside ? 0 : device.insets.top;
  const isText = typeof title === 'string';
  const isCentred = isText && !isTitleAtStart;
  // Both slots take an equal share of what the title leaves, and a long title leaves each the width of the wider one.
  const [widest, setWidest] = useState(ROUND);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const width = Math.ceil(nativeEvent.layout.width);
    setWidest(known => Math.max(known, width));
  };
  const slot = (content: ReactNode, side?: Box) =>
    isCentred ? (
      <View style={[styles.slot, { minWidth: widest }, side]}>
        <View onLayout={measure} style={styles.buttons}>
          {content}
        </View>
      </View>
    ) : (
      content
    );
  return (
    <View testID={testID} style={[styles.row, { minHeight: top + HEADER_HEIGHT, paddingTop: top }, style]}>
      {slot(start)}
      {isText ? (
        <View style={isCentred ? styles.centred : styles.free}>
          {title ? (
            <Text
              role="heading"
              numberOfLines={line ? 1 : 2}
              style={[styles.title, isCentred && styles.middle, titleStyle]}
            >
              {title}
            </Text>
          ) : null}
          {line}
        </View>
      ) : (
        (title ?? <View style={styles.free} />)
      )}
      {slot(end, styles.atEnd)}
    </View>
  );
}

/** Keeps its content clear of the status bar. */
export const StatusHeight = ({ children, style }: { children?: ReactNode; style?: Box }) => (
  <View style={[styles.free, { paddingTop: device.insets.top }, style]}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: tone.white,
  },
  slot: { flexDirection: 'row', flexGrow: 1, flexBasis: 0 },
  atEnd: { justifyContent: 'flex-end' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...fontSize.fontSizeMedium(), ...fonts.fontFamilySemiBold(), lineHeight: 20, color: tone.ink },
  centred: { flexShrink: 1, alignItems: 'center' },
  middle: { textAlign: 'center' },
  free: { flex: 1 },
});
