import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type Props = {
  label?: string;
  subLabel?: string;
  iconName: string;
  onPress: () => void;
  logoColor?: ColorValue;
  /** Replaces the frame. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Added to the icon's tile. */
  backIcon?: StyleProp<ViewStyle>;
};

/** One kind of listing to choose. */
export const PostPropertyCardLite = ({
  label,
  subLabel,
  iconName,
  onPress,
  logoColor,
  containerStyle,
  backIcon,
}: Props) => (
  <Touch fade={0.7} onPress={onPress} style={[styles.row, containerStyle ?? styles.frame]}>
    <View style={[styles.tile, backIcon]}>
      <Glyph name={iconName} size={24} color={logoColor ?? tone.accent} />
    </View>
    <View style={styles.words}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.subLabel}>{subLabel}</Text>
    </View>
    <Picture source={ICONOGRAPHY.ARROW_RIGHT} size={14} tint={tone.quiet} mirror="rtl" />
  </Touch>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  frame: { marginTop: 16, padding: 14, borderWidth: 1, borderRadius: 16, borderColor: tone.line },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: tone.accentTint,
  },
  words: { flex: 1, gap: 2 },
  label: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  subLabel: { ...fontSize.fontSizeRegular(), color: tone.quiet },
});
