import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { glyphLabel } from '#/components/pictures/glyphLabel';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Touch } from './Touch';

type Box = StyleProp<ViewStyle>;
type RoundButtonProps = {
  source: PictureSource;
  onPress?: () => void;
  size?: number;
  iconSize?: number;
  color?: ColorValue;
  /** Mirrors the icon in Arabic, as arrows need. */
  turns?: boolean;
  label?: string;
  testID?: string;
  style?: Box;
};

/** A round icon button. */
export const RoundButton = ({
  source,
  onPress,
  size = 32,
  iconSize = 12,
  color = tone.ink,
  turns,
  label = glyphLabel(source),
  testID,
  style,
}: RoundButtonProps) => (
  <Touch
    testID={testID}
    aria-label={label}
    onPress={() => onPress?.()}
    style={[styles.round, { width: size, height: size, borderRadius: size / 2 }, style]}
  >
    <Picture source={source} size={iconSize} tint={color} mirror={turns ? 'rtl' : 'never'} />
  </Touch>
);

const styles = StyleSheet.create({
  round: { alignItems: 'center', justifyContent: 'center', backgroundColor: tone.mist },
});
