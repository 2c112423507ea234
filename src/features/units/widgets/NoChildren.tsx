import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { CHILD_KINDS, type ChildKind } from '../kinds';

/** In place of the cards when no unit or plot matches. */
export function NoChildren({ kind }: { kind: ChildKind }) {
  const [title, hint] = CHILD_KINDS[kind].texts.empty;
  return (
    <View style={styles.box}>
      <View style={styles.tile}>
        <Glyph name={ICONOGRAPHY.SEARCH_PROPERTIES} size={24} color={tone.ink} />
      </View>
      <View style={styles.words}>
        <Text style={styles.title}>{strings(title)}</Text>
        <Text style={styles.hint}>{strings(hint)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  tile: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: tone.goldTint,
  },
  words: { flex: 1 },
  title: fonts.fontFamilySemiBold(),
  hint: { color: tone.quiet },
});
