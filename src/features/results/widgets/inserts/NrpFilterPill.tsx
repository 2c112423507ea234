import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { filterPills, withoutFilter } from '#/domain/search/filterPills';
import { useSearchCopy } from '#/features/search/state/copies';
import { strings } from '#/services/texts';

/** The filters of the results, each with a cross that takes it back. */
export function NrpFilterPill() {
  const { selection, purpose, apply, clear } = useSearchCopy('results');
  const pills = filterPills(selection ?? undefined, purpose);
  if (!pills.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {pills.map(({ name, text }) => (
        <View key={name} style={styles.pill}>
          <Text style={styles.text}>{text}</Text>
          <Touch
            aria-label={strings('nrp_lrp.removeFilter', { filter: text })}
            onPress={() => apply({ selection: withoutFilter(selection ?? undefined, name) })}
            style={styles.cross}
          >
            <Glyph name={ICONOGRAPHY.CLOSE} size={8} color={tone.accent} />
          </Touch>
        </View>
      ))}
      <Press text={strings('searchRevamp.clearAll')} onPress={clear} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 20 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    paddingStart: 16,
    paddingEnd: 8,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.accentLine,
    backgroundColor: tone.accentTint,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.accent },
  cross: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
});
