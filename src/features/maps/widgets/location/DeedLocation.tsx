import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useWindowWidth } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { shortDeedText } from '../../location';

/** Where the title deed says that the property lies. */
export function DeedLocation({ text }: { text?: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const limit = useWindowWidth() > 370 ? 45 : 38;
  const whole = text === '' ? strings('propertyDetail.notAvailable') : (text ?? '');
  return (
    <View testID="deedLocation" style={styles.deed}>
      <View style={styles.box}>
        <Text style={styles.title}>{strings('propertyDetail.locationDeedTitle')}</Text>
        {whole ? (
          <Text numberOfLines={isOpen ? undefined : 1} style={styles.text}>
            {isOpen ? whole : shortDeedText(whole, limit)}
          </Text>
        ) : null}
        {whole.length > limit ? (
          <Press
            text={strings(isOpen ? 'propertyDetail.seeLess' : 'propertyDetail.seeMore')}
            aria-expanded={isOpen}
            onPress={() => setIsOpen(!isOpen)}
            style={styles.toggle}
            textStyle={fontSize.fontSizeRegular()}
          />
        ) : null}
      </View>
      <Text style={styles.note}>{strings('propertyDetail.locationDeedDesc')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  deed: { gap: 8, marginHorizontal: 16 },
  box: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: tone.page },
  title: fonts.fontFamilySemiBold(),
  text: { color: tone.slate },
  toggle: { alignSelf: 'flex-start' },
  note: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
