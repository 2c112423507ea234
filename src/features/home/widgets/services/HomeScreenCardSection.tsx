import { StyleSheet, View } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Touch } from '#/components/buttons/Touch';
import { Rail } from '#/components/lists/Rail';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { flags } from '#/services/flags';
import { isRTL, strings } from '#/services/texts';
import { TavrikBanner } from './TavrikBanner';
import { useServices } from './useServices';

/** The app's services, each as a picture that leads to it, under the valuation banner. */
export function HomeScreenCardSection({ category }: { category: string }) {
  const { lastCity, open } = useServices(category);
  const homes = strings('homeRevamp.properties');
  const city = lastCity
    ? (isRTL() ? [homes, lastCity] : [lastCity, homes]).join(' ')
    : strings('homeRevamp.ksaProperty');
  const cards: { label: string; picture: PictureSource; onPress: () => void }[] = [
    {
      label: flags.IS_SYR_ENABLE ? strings('lite.postRequirement.Matchmaker') : city,
      picture: IMAGES.KSA_PROPERTY_CARD,
      onPress: flags.IS_SYR_ENABLE ? open.form : open.homes,
    },
    { label: strings('homeRevamp.matchmaker'), picture: IMAGES.MATCHMAKER_CARD, onPress: open.requirement },
    { label: strings('homeRevamp._auction'), picture: IMAGES.AUCTION_CARD, onPress: open.auctions },
    { label: strings('homeRevamp._muhakatat'), picture: IMAGES.MASTERPLAN_CARD, onPress: open.plans },
  ];
  return (
    <View style={styles.section}>
      <TavrikBanner />
      <Rail
        title={strings('homeRevamp.exploreServices')}
        items={cards}
        keyOf={(_, index) => index}
        draw={({ label, picture, onPress }) => (
          <Touch role="link" aria-label={label} isLarge fade={0.8} onPress={onPress} style={styles.card}>
            <Picture source={picture} fit="cover" style={styles.picture} />
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </Touch>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 24 },
  card: {
    width: 157,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tone.line,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  picture: { width: '100%', height: 104 },
  label: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeRegular(),
    paddingHorizontal: 8,
    paddingVertical: 10,
    textAlign: 'center',
    color: tone.ink,
  },
});
