import { StyleSheet } from 'react-native';
import { CommonCarousel } from '#/components/lists/CommonCarousel';
import { PromoBanner, useShownBanners } from '#/components/lists/PromoBanner';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { type BannerCard, bannerAddress, getCardToBeShown } from '#/domain/content/banners';
import { selectCustomBanners } from '#/features/banners/selectors';
import { useUser } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useWebLink } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

const RATIO = 1 / 0.48;

const StrapiBannerSkeleton = placeholder(
  shimmer([bar('100%', undefined, 0, 16, { aspectRatio: RATIO })], { paddingHorizontal: 16 }),
);

/** The banners that are for this person and have a picture; undefined while the service shows none. */
function useStrapiMiscData() {
  const user = useUser();
  const group = useApp(state => selectCustomBanners(state).strapiBannerData?.body_content?.banners?.[0]);
  return group?.isActive
    ? getCardToBeShown(group.List, user).filter(({ mobileImage }) => mobileImage)
    : undefined;
}

/** Managed banners, one beside the other; those at hand stay while newer ones are fetched. */
export function MiscBanner() {
  const cards = useStrapiMiscData();
  const { shown, drop } = useShownBanners(cards ?? [], bannerAddress);
  const isFetching = useApp(state => selectCustomBanners(state).isFetching);
  if (!cards) return isFetching ? <StrapiBannerSkeleton /> : null;
  const draw = (card: BannerCard) => <Banner key={card.uid} card={card} onFail={() => drop(card)} />;
  return shown.length > 1 ? (
    <CommonCarousel
      carouselData={shown}
      carouselRenderItem={({ item }) => draw(item)}
      isPaginationShow={false}
      isNewPaginationShow
      inactiveSlideOpacity={1}
      inactiveSlideScale={1}
    />
  ) : (
    shown.map(draw)
  );
}

function Banner({ card, onFail }: { card: BannerCard; onFail: () => void }) {
  const { mobileImage, imageAltText, deepLink, eventId, ruleData } = card;
  const openLink = useWebLink();
  const facts = { screen_type: consts.MORE, previous_screen: events.HOME_SCREEN, Event_ID: eventId };
  return (
    <PromoBanner
      picture={mobileImage}
      ratio={RATIO}
      fit="contain"
      label={imageAltText || strings('action.open')}
      event={[events.BANNER_CLICKED_EVENT, facts]}
      onPress={() => openLink(deepLink, ruleData?.openExternalBrowser)}
      onFail={onFail}
      style={styles.banner}
    />
  );
}

const styles = StyleSheet.create({ banner: { marginHorizontal: 16 } });
