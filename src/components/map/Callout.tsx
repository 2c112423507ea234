import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { faded, type Gradient, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

export type CalloutProps = {
  text?: string;
  /** The colour of `text`. */
  ink?: string;
  /** A colour, or a gradient from side to side. */
  fill?: string | Gradient;
  border?: string;
  borderWidth?: number;
  /** Laid over the box. */
  style?: StyleProp<ViewStyle>;
  pointerStyle?: StyleProp<ViewStyle>;
  /** Stands before the text. */
  children?: ReactNode;
};

/** A box with a pointer below it, as the content of a `MapMarker`: a price, a place's name, a route's length. */
export function Callout({
  text,
  ink = tone.ink,
  fill = tone.white,
  border = tone.white,
  borderWidth = 1,
  style,
  pointerStyle,
  children,
}: CalloutProps) {
  const isPlain = typeof fill === 'string';
  const look = { backgroundColor: isPlain ? fill : fill[1], borderColor: border };
  return (
    <View style={styles.callout}>
      <View style={[styles.box, look, { borderWidth }, style]}>
        {isPlain ? null : (
          <LinearGradient colors={fill} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.gradient} />
        )}
        {children ? <View>{children}</View> : null}
        {text ? <Text style={[styles.text, { color: ink }]}>{text}</Text> : null}
      </View>
      <View style={[styles.pointerWindow, { marginTop: -borderWidth }]}>
        <View style={[styles.pointer, look, { borderWidth }, pointerStyle]} />
      </View>
    </View>
  );
}

/** Lifts a marker off the map. */
export const markerShadow = { boxShadow: `0 2px 5px ${faded(tone.ink, 0.25)}` };

const POINTER = 12;

const styles = StyleSheet.create({
  callout: { alignItems: 'center' },
  box: {
    ...markerShadow,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: 28,
    maxWidth: 260,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
  },
  gradient: { ...StyleSheet.absoluteFill, borderRadius: 7 },
  text: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    flexShrink: 1,
    textAlign: 'center',
  },
  // The pointer is the lower corner of a turned square.
  pointerWindow: { width: 2 * POINTER, height: 8, alignItems: 'center', overflow: 'hidden' },
  pointer: {
    width: POINTER,
    height: POINTER,
    marginTop: -7,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
});
