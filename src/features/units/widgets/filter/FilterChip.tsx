import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type FilterChipProps = {
  text: string;
  glyph: string;
  glyphSize?: number;
  isSet: boolean;
  /** Shown in place of the glyph. */
  count?: number;
  onPress: () => void;
};

/** A chip that opens a filter and shows whether it is set. */
export function FilterChip({ text, glyph, glyphSize = 16, isSet, count, onPress }: FilterChipProps) {
  const color = isSet ? tone.accent : tone.ink;
  return (
    <Touch onPress={onPress} style={[styles.chip, isSet && styles.set]}>
      <Text style={[styles.text, { color }]}>{text}</Text>
      {count ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      ) : (
        <Glyph name={glyph} size={glyphSize} color={color} />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  set: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
  badge: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: tone.accent,
  },
  count: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), color: tone.white },
});
