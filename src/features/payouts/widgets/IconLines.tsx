/*
 * Draws a column of rows from pairs of glyph and text key, and looks the texts up as it renders.
 * The text key is also the React key, so a list must not repeat one.
 */
import { StyleSheet, View } from 'react-native';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { StatusTile } from '#/features/wallet/widgets/money/StatusTile';
import { strings, type TextKey } from '#/services/texts';

/** Short texts, each beside an icon on a tinted square. */
export const IconLines = ({ lines }: { lines: readonly (readonly [glyph: string, text: TextKey])[] }) => (
  <View style={styles.lines}>
    {lines.map(([glyph, text]) => (
      <View key={text} style={styles.line}>
        <StatusTile glyph={glyph} hue="blue" />
        <Text style={styles.text}>{strings(text)}</Text>
      </View>
    ))}
  </View>
);

/**
 * `flex: 1` keeps a long text within the width beside its icon.
 */
const styles = StyleSheet.create({
  lines: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...fontSize.fontSizeMedium(), flex: 1 },
});
