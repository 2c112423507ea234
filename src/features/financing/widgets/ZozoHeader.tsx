import { StyleSheet, View } from 'react-native';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { usePropertyBanners } from '#/features/banners/usePropertyBanners';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { RentPartnerLogo } from './logos';

/** The band above the rent-finance form: the partner, its promise and an illustration. */
export function ZozoHeader() {
  const banners = usePropertyBanners();
  return (
    <View testID={testIds.zozoHeader} style={styles.band}>
      <View style={styles.words}>
        <RentPartnerLogo />
        <Text role="heading" style={styles.title}>
          {strings('zozo.rentNowPayLater')}
        </Text>
        <Text style={styles.line}>{strings('zozo.rentAnyProperty')}</Text>
      </View>
      <Picture
        source={banners?.body_content?.imageURlForRent?.imageUrlApp}
        fit="contain"
        style={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 150,
    paddingHorizontal: 16,
    backgroundColor: tone.accentTint,
  },
  words: { width: '56%', gap: 6, paddingEnd: 8, paddingBottom: 20 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge() },
  line: { color: tone.quiet },
  picture: { width: '44%', aspectRatio: 9 / 8 },
});
