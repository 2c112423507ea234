import { StyleSheet, View } from 'react-native';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { CardFact } from '#/domain/listing/facts';

/** The first things that people compare homes by, in one line. */
export const FactRow = ({ facts }: { facts: readonly CardFact[] }) =>
  facts.length ? (
    <View style={styles.row}>
      {facts.map(({ key, icon, name, text }) => (
        <View key={key} style={styles.fact}>
          {icon ? (
            <View role={name ? 'img' : undefined} aria-label={name}>
              <Glyph name={icon} size={18} color={tone.quiet} />
            </View>
          ) : null}
          <Text numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  // A fact that has no room stands in a second line, which is not seen.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, height: 24, overflow: 'hidden' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 24, maxWidth: '100%' },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.ink },
});
