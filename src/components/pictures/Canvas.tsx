import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { Svg } from '#/platform/svg';

/** The root of an SVG drawing. In browsers it needs a view around it for `start` and `end` styles to work. */
export function Canvas({ style, ...rest }: Omit<SvgProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const box = StyleSheet.flatten<ViewStyle>(style);
  const drawing = <Svg {...rest} />;
  return box && Object.keys(box).length ? <View style={box}>{drawing}</View> : drawing;
}
