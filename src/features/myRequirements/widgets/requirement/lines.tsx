import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { looks } from '../looks';

/** One fact behind its icon; nothing without a text. */
export const IconLine = ({ icon, text }: { icon: string; text?: string }) =>
  text ? (
    <View style={looks.row}>
      <Glyph name={icon} size={16} color={tone.quiet} />
      <Text numberOfLines={1} style={[looks.note, looks.shrink]}>
        {text}
      </Text>
    </View>
  ) : null;

export const Budget = ({ budget }: { budget: string }) =>
  budget ? (
    <Text style={styles.budget}>
      {budget} <Text style={styles.currency}>{strings('lite.postRequirement.sar')}</Text>
    </Text>
  ) : null;

export const Forward = () => (
  <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={12} tint={tone.accent} />
);

const styles = StyleSheet.create({
  budget: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge() },
  currency: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmall(), color: tone.quiet },
});
