import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

/** Why a listing should be verified; it folds. */
export function PostPropertyImpMsg() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.box}>
      <Touch aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.head}>
        <Text style={styles.title}>{strings('postProperty.form.whytoVerify')}</Text>
        <Glyph name={isOpen ? ICONOGRAPHY.ARROW_TOP : ICONOGRAPHY.ARROW_DOWN} size={14} color={tone.quiet} />
      </Touch>
      {(isOpen ? ([1, 2, 3] as const) : []).map(number => (
        <Text
          key={number}
          style={styles.point}
        >{`·  ${strings(`postProperty.form.Verifymsg_${number}`)}`}</Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: 12, borderRadius: 12, backgroundColor: tone.page },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeRegular(), flex: 1 },
  point: { ...fontSize.fontSizeRegular(), marginBottom: 12, color: tone.slate },
});
