import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { glyphLabel } from '#/components/pictures/glyphLabel';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { Touch } from './Touch';

/** The side of the usual round button. */
export const ROUND = 28;

const LOOKS = {
  outlined: { ink: tone.quiet, ring: { borderWidth: 1, borderColor: tone.edge } },
  /** On photos, maps and tinted grounds. */
  disc: { ink: tone.ink, ring: { backgroundColor: tone.white } },
  /** On a coloured header. */
  glass: { ink: tone.white, ring: { backgroundColor: faded(tone.white, 0.2) } },
};

export type RoundButtonProps = {
  source: PictureSource;
  onPress?: () => void;
  look?: keyof typeof LOOKS;
  size?: number;
  iconSize?: number;
  color?: ColorValue;
  /** Mirrors the icon in Arabic, as arrows need. */
  turns?: boolean;
  label?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** The round button of headers, sheets and dialogs: back at their start, close and all others at their end. */
export const RoundButton = ({
  source,
  onPress,
  look = 'outlined',
  size = ROUND,
  iconSize = 12,
  color = LOOKS[look].ink,
  turns,
  label = glyphLabel(source),
  testID,
  style,
}: RoundButtonProps) => (
  <Touch
    testID={testID}
    aria-label={label}
    onPress={() => onPress?.()}
    style={[styles.round, { width: size, height: size, borderRadius: size / 2 }, LOOKS[look].ring, style]}
  >
    <Picture source={source} size={iconSize} tint={color} mirror={turns ? 'rtl' : 'never'} />
  </Touch>
);

const styles = StyleSheet.create({ round: { alignItems: 'center', justifyContent: 'center' } });
