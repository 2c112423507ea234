import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { Svg } from '#/platform/svg';

/** What a drawing is made on. In browsers only a view around it knows where "start" and "end" are. */
export function Canvas({ style, ...rest }: Omit<SvgProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const box = StyleSheet.flatten<ViewStyle>(style);
  const drawing = <Svg {...rest} />;
  return box && Object.keys(box).length ? <View style={box}>{drawing}</View> : drawing;
}
