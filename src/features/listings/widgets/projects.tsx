import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Rail } from '#/components/lists/Rail';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type ListingView, TAGS } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { compactRange, compactStart } from '#/domain/listing/prices';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { type CardOrigin, viewOf } from '../place';
import { insideOf } from '../preload';
import { useCard } from '../useCard';
import { CardPhotos } from './CardPhotos';
import { Heart } from './Heart';
import { CustomTag } from './tags';

const LOOKS = {
  large: { width: 300, height: 210, id: testIds.FPP_CAROUSAL },
  small: { width: 164, height: 240, id: testIds.SP_CAROUSAL },
} as const;

type ProjectCardProps = { view: ListingView; look: keyof typeof LOOKS; place: CardOrigin; index: number };

/** A project's card. A large card has its text below the picture, a small one over the picture. */
function ProjectCard({ view, look, place, index }: ProjectCardProps) {
  const { record, info } = view;
  const { width, height, id } = LOOKS[look];
  const isLarge = look === 'large';
  const { open } = useCard(view, place, index, {
    isInList: true,
    hasNeighbours: true,
    told: { Carousel_position: record.cCount, Card_position_carousel: index + 1 },
  });
  const [price] = (isLarge ? compactRange : compactStart)(info);
  // On a small card a rent takes two lines. The non-breaking spaces keep its unit together on the second one.
  const unit = price?.unit.replaceAll(' ', '\u00a0');
  const cost = price && `${isLarge ? '' : `${strings('International.from')} `}${price.amount} ${unit}`;
  const types = (info.unitTypes ?? []).map(({ name }) => name).join(isRTL() ? '، ' : ', ');
  const logo = isLarge && record.developerInfo?.logo;
  return (
    <View testID={id} style={[styles.card, { width }]}>
      <CardPhotos view={view} width={insideOf(width)} height={height} most={1} onPress={open} />
      {types ? (
        <CustomTag type={TAGS.PROJECT} title={types} tagStyle={[styles.types, { maxWidth: width - 72 }]} />
      ) : null}
      {isLarge ? null : (
        <LinearGradient colors={[faded(tone.ink, 0), faded(tone.ink, 0.8)]} style={styles.shade} />
      )}
      <Touch role="link" fade={0.8} onPress={open} style={isLarge ? styles.below : styles.over}>
        {logo ? (
          <View style={styles.logo}>
            <Picture source={logo} fit="contain" style={styles.sign} />
          </View>
        ) : null}
        <Text numberOfLines={1} style={[styles.name, isLarge ? undefined : styles.light]}>
          {info.title}
        </Text>
        {isLarge && info.address ? (
          <Text numberOfLines={1} style={styles.place}>
            {info.address}
          </Text>
        ) : null}
        <Text numberOfLines={isLarge ? 1 : 2} style={[styles.price, isLarge ? undefined : styles.light]}>
          {cost || strings('propertyList.priceOnRequest')}
        </Text>
      </Touch>
      <Heart view={view} place={place} index={index} />
    </View>
  );
}

type CarouselProps = { data?: readonly ListingRecord[]; previousScreen?: string };

const carousel =
  (look: keyof typeof LOOKS, head: () => React.ReactNode) =>
  ({ data, previousScreen }: CarouselProps) => (
    <Rail
      title={head()}
      items={data}
      keyOf={({ id }) => id}
      draw={(item, index) => (
        <ProjectCard
          view={viewOf(item)}
          look={look}
          place={{ screen: consts.SRP_LIST_PAGE, previous: previousScreen }}
          index={index}
        />
      )}
      style={styles.section}
    />
  );

/** The projects with the best package among the results, on large cards. */
export const ProjectCarousel = carousel('large', () => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {strings('detailCarousal.featuredPlusProjects')}
    </Text>
    <Text style={styles.place}>{strings('detailCarousal.handPickedRecommendationForYou')}</Text>
  </View>
));
/** All other projects among the results, on small cards. */
export const ProjectCardStandard = carousel('small', () => strings('detailCarousal.projects'));

const styles = StyleSheet.create({
  section: { paddingVertical: 16, marginBottom: 12, backgroundColor: tone.white },
  head: { flexShrink: 1, gap: 2 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  card: {
    // Cards that stand side by side are equally high.
    flexGrow: 1,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tone.line,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  types: { position: 'absolute', top: 12, start: 12, pointerEvents: 'none' },
  shade: { position: 'absolute', bottom: 0, start: 0, end: 0, height: 130, pointerEvents: 'none' },
  below: { gap: 4, padding: 14 },
  over: { position: 'absolute', bottom: 0, start: 0, end: 0, gap: 2, padding: 10 },
  logo: {
    position: 'absolute',
    // Ends above the name, which may be as wide as the card.
    top: -34,
    end: 14,
    width: 48,
    height: 48,
    padding: 2,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  // White logos without a ground of their own show on this, too.
  sign: { width: 42, height: 42, borderRadius: 21, backgroundColor: tone.edge },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  place: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  price: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
  light: { ...fontSize.fontSizeRegular(), color: tone.white },
});
