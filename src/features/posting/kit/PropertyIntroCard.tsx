import { type ColorValue, StyleSheet, View } from 'react-native';
import { PPBanner, YellowTick } from '#/components/assets/drawings';
import { topInset } from '#/components/headers/HeaderRow';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type BulletProps = { bulletText: string; svgSource?: PictureSource; backgroundColor?: ColorValue };

const BulletWithText = ({ bulletText, svgSource, backgroundColor }: BulletProps) => (
  <View style={styles.bullet}>
    <View style={[styles.holder, { backgroundColor: backgroundColor ?? tone.goldTint }]}>
      <Picture source={svgSource ?? YellowTick} size={10} />
    </View>
    <Text style={styles.text}>{bulletText}</Text>
  </View>
);

/** A banner with the reasons for advertising here. */
export const PropertyIntroCard = () => (
  <View style={styles.banner}>
    <Text style={styles.title}>{strings('postProperty.banner.ppBannerTitle')}</Text>
    {([1, 2, 3] as const).map(number => (
      <BulletWithText key={number} bulletText={strings(`postProperty.banner.ppBullet${number}`)} />
    ))}
    <View style={styles.picture}>
      <Picture source={PPBanner} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  banner: { gap: 6, paddingTop: topInset() + 50, paddingHorizontal: 16, backgroundColor: tone.page },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge(), marginBottom: 4 },
  bullet: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  holder: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  text: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.slate },
  picture: { alignSelf: 'flex-end' },
});
