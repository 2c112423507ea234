import { StyleSheet, View } from 'react-native';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { CardFact } from '#/domain/listing/facts';

/** `isTight`: for a card with little width. */
type FactRowProps = { facts: readonly CardFact[]; wraps?: boolean; isTight?: boolean };

/** What people compare homes by: the first facts, in one line, or with `wraps` all of them. */
export const FactRow = ({ facts, wraps, isTight }: FactRowProps) =>
  facts.length ? (
    <View style={[styles.row, !wraps && styles.oneLine, isTight && styles.tight]}>
      {facts.map(({ key, icon, name, text }) => (
        <View key={key} style={[styles.fact, isTight && styles.near]}>
          {icon ? <Glyph name={icon} size={18} color={tone.quiet} /> : null}
          <Text numberOfLines={1} says={name && `${name}: ${text}`} style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  // A fact that has no room stands in a second line, which is not seen.
  oneLine: { height: 24, overflow: 'hidden' },
  tight: { columnGap: 10 },
  near: { gap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 24, maxWidth: '100%' },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.ink },
});
