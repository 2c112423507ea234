import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { Touch } from '#/components/buttons/Touch';
import { PromoBanner } from '#/components/lists/PromoBanner';
import { Rail } from '#/components/lists/Rail';
import { Glyph } from '#/components/pictures/Glyph';
import { Photo } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type ListingView, pictureOf, TAGS } from '#/domain/listing/listing';
import { bannerPlanView } from '#/domain/listing/planCard';
import { placeNames } from '#/domain/places/places';
import { getPremiumFilterData } from '#/domain/search/filters';
import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { MasterPlanBannerSkeleton } from '#/features/listings/widgets/MasterPlanBannerSkeleton';
import { CustomTag } from '#/features/listings/widgets/tags';
import { useSearchCopy } from '#/features/search/state/copies';
import { useDoor } from '#/features/session/useDoor';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { fetchMasterPlanBannerData } from '../../state/results';

const BANNER = { banner_type: events.MASTERPLAN, screen_type: consts.SRP_LIST_PAGE };

type PlanCardProps = { view: ListingView; width: number; onPress: () => void };

function PlanCard({ view, width, onPress }: PlanCardProps) {
  const { info, photos, prices } = view;
  const [price] = prices;
  const cost = price && `${strings('unitDetails.startsFrom')} ${price.amount} ${price.unit}`;
  const tags = (info.tags ?? []).flatMap(({ type, name }) =>
    type === 'available'
      ? { type: TAGS.VERIFIED, name }
      : type === consts.RESIDENTIAL || type === consts.COMMERCIAL
        ? { type: '', name }
        : [],
  );
  return (
    <Touch
      role="link"
      aria-label={[info.title, cost, strings('unitDetails.viewDetails')].filter(Boolean).join(', ')}
      fade={0.8}
      onPress={onPress}
      style={[styles.card, { width }]}
    >
      <View style={styles.row}>
        <Photo
          source={photos[0] ? { uri: pictureOf(view, photos[0], 180) } : IMAGES.ZOZI_NO_IMAGE_SRP_EN}
          missing={IMAGES.ZOZI_NO_IMAGE_SRP_EN}
          style={styles.picture}
        />
        <View style={styles.words}>
          <View style={styles.tags}>
            {tags.map(({ type, name }) => (
              <CustomTag key={name} type={type} title={name} tagStyle={styles.tag} />
            ))}
          </View>
          <Text numberOfLines={2} style={styles.name}>
            {info.title}
          </Text>
          <Text style={styles.price}>{cost}</Text>
        </View>
      </View>
      <Text style={styles.more}>{strings('unitDetails.viewDetails')}</Text>
    </Touch>
  );
}

/** The master plans of the place that is searched in; without any, buyers see what master plans are. */
export function MasterPlanBanner() {
  const navigation = useAppNavigation();
  const go = useDoor();
  const isFocused = useIsFocused();
  const { places, purpose, selection } = useSearchCopy('results');
  const { districtId } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [{ countryId, cityId } = {}] = places;
  const masterPlanParams = { includeProperties: true, propertyFor: purpose, countryId, cityId, districtId };
  const isKnown = useIsHeld('MASTERPLAN_BANNER_REQUEST', masterPlanParams);
  useAsk(!isKnown && fetchMasterPlanBannerData({ masterPlanParams }));
  const hasFailed = useApp(state => state.answers.last.MASTERPLAN_BANNER_REQUEST?.end === 'failed');
  const data = useApp(state => state.propertyListReducer.masterPlanBannerListhData) ?? {};
  const windowWidth = useWindowWidth();
  const { bannerImage, properties: plans = [] } = data;

  const cardEvent = (id: unknown, index: number) => ({
    ...BANNER,
    banner_position: index + 1,
    property_type: getPremiumFilterData(selection ?? undefined, consts.PROPPERTY_TYPE),
    product_id: id,
  });
  const seen = (index: number) =>
    trackEventName(events.CARD_BANNER_IMR_EVENT, cardEvent(plans[index]?.id, index));
  const show = useEffectEvent(() => {
    if (plans.length) seen(0);
    else trackEventName(events.BANNER_IMR_EVENT, { ...BANNER, banner_position: 0 });
  });
  const first = plans[0]?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other plans are seen anew
  useEffect(() => {
    if (isFocused && isKnown) show();
  }, [isFocused, isKnown, first]);

  if (!isKnown) return hasFailed ? null : <MasterPlanBannerSkeleton />;
  if (!plans.length)
    return purpose !== consts.PROPERTY_RENT && bannerImage ? (
      <PromoBanner
        picture={bannerImage}
        ratio={(windowWidth - 32) / 189}
        fit="fill"
        label={strings('navigation.masterPlan')}
        event={[events.BANNER_CLICKED_EVENT, { ...BANNER, banner_position: 0 }]}
        onPress={() => navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE)}
        style={styles.promo}
      />
    ) : null;

  const where = places.length > 1 ? plans[0]?.projectInfo?.city : placeNames(places);
  const title = `${strings('postProperty.banner.titleMasterplans')} ${where || strings('search.allSaudi')}`;
  return (
    <Rail
      title={
        <View style={styles.head}>
          <Glyph name={ICONOGRAPHY.MUHAKATAT} size={24} color={tone.accent} />
          <Text role="heading" numberOfLines={2} style={styles.title}>
            {title} ({plans.length})
          </Text>
        </View>
      }
      items={plans}
      draw={(plan, index) => (
        <PlanCard
          view={bannerPlanView(plan)}
          width={windowWidth - (plans.length > 1 ? 60 : 32)}
          onPress={() => {
            trackEventName(events.CARD_BANNER_CLICKED_EVENT, cardEvent(plan.id, index));
            go('listing', { view: bannerPlanView(plan), from: consts.SRP_LIST_PAGE });
          }}
        />
      )}
      onSeen={seen}
      style={styles.band}
    />
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 16, marginBottom: 12, backgroundColor: tone.accentTint },
  promo: { marginHorizontal: 16, marginBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flexShrink: 1, color: tone.ink },
  card: { flexGrow: 1, gap: 12, padding: 12, borderRadius: 16, backgroundColor: tone.white },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 90, height: 90, borderRadius: 12, backgroundColor: tone.mist },
  words: { flex: 1, gap: 4 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tag: { borderWidth: 1, borderColor: tone.line },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
  price: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  more: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeRegular(),
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
    textAlign: 'center',
    color: tone.accent,
    backgroundColor: tone.accentTint,
  },
});
