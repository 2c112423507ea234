import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

/** Each look's background and text colour. */
const LOOKS = {
  /** For badges over pictures. */
  white: { ground: tone.white, ink: tone.green },
  accent: { ground: tone.accentTint, ink: tone.accent },
  green: { ground: tone.greenTint, ink: tone.green },
  gold: { ground: tone.goldTint, ink: tone.gold },
  goldStrong: { ground: tone.goldLine, ink: tone.ink },
  red: { ground: tone.redTint, ink: tone.red },
  grey: { ground: tone.mist, ink: tone.quiet },
  dark: { ground: tone.ink, ink: tone.white },
} satisfies Record<string, { ground: string; ink: string }>;

export type BadgeProps = {
  look?: keyof typeof LOOKS;
  text?: string | null;
  /** Shows the verified mark before the text. */
  tick?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A small status label. */
export const Badge = ({ look = 'grey', text, tick, style, textStyle }: BadgeProps) => {
  const { ground, ink } = LOOKS[look];
  return (
    <View style={[styles.badge, { backgroundColor: ground }, style]}>
      {tick ? <Glyph name={ICONOGRAPHY.VERIFIED} size={14} color={ink} /> : null}
      <Text numberOfLines={1} style={[styles.text, { color: ink }, textStyle]}>
        {text}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), flexShrink: 1 },
});
