import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type SearchBoxProps = {
  /** What a press looks for; it also stands in the place of a missing text. */
  title: string;
  /** What was chosen last. */
  text?: string;
  onPress: () => void;
  /** Offers to take the text away. */
  onClear?: () => void;
};

/** The box above a list that says where it looks; a press leads to the search. */
export const SearchBox = ({ title, text, onPress, onClear }: SearchBoxProps) => (
  <View style={[styles.edged, styles.box]}>
    <Touch aria-label={[title, text].filter(Boolean).join(': ')} onPress={onPress} style={styles.where}>
      <Glyph name={ICONOGRAPHY.SEARCH_NEW} size={18} color={tone.quiet} />
      <Text numberOfLines={1} style={[styles.text, !text && styles.hint]}>
        {text || title}
      </Text>
    </Touch>
    {text && onClear ? (
      <Touch aria-label={strings('searchRevamp.clearAll')} onPress={onClear} style={styles.clear}>
        <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
      </Touch>
    ) : null}
  </View>
);

/** A button beside the box, as high as it is. */
export const SearchBoxButton = ({ style, ...press }: TouchProps) => (
  <Touch {...press} style={[styles.edged, styles.button, style]} />
);

const SIDE = 42;
const styles = StyleSheet.create({
  edged: {
    height: SIDE,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  box: { flex: 1, flexDirection: 'row' },
  where: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  text: { ...fonts.fontFamilyMedium(), flex: 1, color: tone.ink },
  hint: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  clear: { width: SIDE, alignItems: 'center', justifyContent: 'center' },
  button: { width: SIDE, alignItems: 'center', justifyContent: 'center' },
});
