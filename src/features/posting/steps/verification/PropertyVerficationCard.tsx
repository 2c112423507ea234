import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { DeedFlags } from '#/domain/posting/sections';
import { DeedWarnings } from '#/features/detail/widgets/facts/PropertyVerficationWidget';
import { strings } from '#/services/texts';

/** What the registry says of a title deed; `titleType` makes the title larger. */
export const PropertyVerficationCard = ({ titleType, ...flags }: DeedFlags & { titleType?: boolean }) => (
  <View style={styles.card}>
    <Text style={[styles.title, titleType && styles.larger]}>
      {strings('postProperty.form.propertyverificationTitle')}
    </Text>
    <DeedWarnings status={{ wathiq: flags }} />
  </View>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: 10, padding: 16, borderRadius: 12, backgroundColor: tone.page },
  title: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  larger: fontSize.fontSizeMedium(),
});
