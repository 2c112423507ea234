/*
 * Draws a pressable heading and, while it is open, the content below it. It keeps no state: a
 * press only calls the host, which answers with a new isExpanded.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type ExpandableRowProps = {
  title: string;
  isExpanded: boolean;
  /**
   * Called on each press, open or closed; the host works out which of the two it means.
   */
  onPress: () => void;
  /** How much room it takes to be open. */
  onHeight?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Mounted only while the row is open, so any state inside is lost on closing. The height
   * reported is that of this content without the heading, and closing reports nothing.
   */
  children: ReactNode;
};

/** A title that opens what stands below it. Its host decides which row is open. */
export const ExpandableRow = ({
  title,
  isExpanded,
  onPress,
  onHeight,
  style,
  children,
}: ExpandableRowProps) => (
  <View style={style}>
    <Touch isLarge fade={0.7} aria-expanded={isExpanded} onPress={onPress} style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      <Glyph
        name={isExpanded ? ICONOGRAPHY.ARROW_TOP : ICONOGRAPHY.CHEVRONDOWN}
        size={16}
        color={tone.quiet}
      />
    </Touch>
    {isExpanded ? (
      <Animated.View
        entering={FadeIn.duration(200)}
        onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
      >
        {children}
      </Animated.View>
    ) : null}
  </View>
);

/**
 * The height is a minimum, so a long title can wrap and make the heading taller.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.ink },
});
