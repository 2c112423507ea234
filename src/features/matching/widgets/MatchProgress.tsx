import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

const Words = ({ step }: { step: 'requirement_Submit' | 'matchedAgent' }) => (
  <View style={styles.words}>
    <Text role="heading" style={styles.title}>
      {strings(`lite.postRequirement.${step}`)}
    </Text>
    <Text style={styles.text}>{strings(`lite.postRequirement.${step}_Subtxt`)}</Text>
  </View>
);

/** The two steps of a new requirement: it is submitted, and the matching goes on. */
export const MatchProgress = () => (
  <View style={styles.steps}>
    <View style={styles.step}>
      <View style={styles.rail}>
        <View style={[styles.mark, styles.done]}>
          <Glyph name={ICONOGRAPHY.CHECK} size={14} color={tone.white} />
        </View>
        <View style={[styles.line, styles.done]} />
        <View style={styles.line} />
      </View>
      <Words step="requirement_Submit" />
    </View>
    <View style={styles.step}>
      <View style={[styles.mark, styles.pending]}>
        <View style={styles.dot} />
      </View>
      <Words step="matchedAgent" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  steps: { paddingHorizontal: 16 },
  step: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  mark: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, width: 2, backgroundColor: tone.line },
  done: { backgroundColor: tone.green },
  pending: { borderWidth: 2, borderColor: tone.accentLine },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tone.accent },
  words: { flex: 1, gap: 2, paddingBottom: 20 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
});
