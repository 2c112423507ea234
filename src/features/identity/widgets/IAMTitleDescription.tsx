import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

export const IAMTitleDescription = ({ title, description }: { title: string; description: string }) => (
  <View style={styles.words}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.description}>{description}</Text>
  </View>
);

const styles = StyleSheet.create({
  words: { gap: 8 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), textAlign: 'center' },
  description: { ...fontSize.fontSizeMedium(), lineHeight: 24, textAlign: 'center', color: tone.quiet },
});
