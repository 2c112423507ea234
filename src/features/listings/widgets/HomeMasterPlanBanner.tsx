/*
 * Shows the home page's promotions in a carousel and reports the ones that come into view. The
 * caller draws each card; this component decides whether there is anything to show, sets the
 * widths and sends the impressions. The first card is reported on layout, later ones as the
 * carousel's index changes.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { CommonCarousel } from '#/components/lists/CommonCarousel';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';

/** A promotion of the home page, as the back end sends it. */
export type PromoCard = {
  card_type?: string;
  logo?: string;
  cta_text?: string;
  bk_img?: string;
  cta_route?: string;
};

type HomeMasterPlanBannerProps<Card> = {
  cards?: readonly Card[] | null;
  draw: (card: Card, index: number) => ReactElement;
};

/**
 * A card with nothing but a `card_type` counts as empty.
 */
const hasContent = ({ logo, cta_text, bk_img, cta_route }: PromoCard) =>
  Boolean(logo || cta_text || bk_img || cta_route);

/** The promotions of the home page, one after the other. */
export function HomeMasterPlanBanner<Card extends PromoCard>({
  cards,
  draw,
}: HomeMasterPlanBannerProps<Card>) {
  const isFocused = useIsFocused();
  const width = useWindowWidth();
  // One card with content is enough, and the empty ones beside it stay in the list. The return
  // stands after the hooks because they must run on each render.
  if (!cards?.some(hasContent)) return null;
  // Positions are sent from 0, as the carousel counts them.
  const seen = (index: number) =>
    trackEventName(events.BANNER_IMR_EVENT, {
      banner_position: index,
      banner_type: cards[index]?.card_type,
      screen_type: routes.HOME_PAGE_ROUTE,
    });
  return (
    <CommonCarousel
      carouselData={cards}
      carouselRenderItem={({ item, index }) => draw(item, index)}
      customSliderWidth={width}
      customItemWidth={width - 24}
      inactiveSlideOpacity={1}
      inactiveSlideScale={1}
      isPaginationShow={false}
      isNewPaginationShow
      newPagingDotContainer={styles.dots}
      onLayoutItem={() => {
        // A layout that happens while another screen is in front is not counted as a view.
        if (isFocused) seen(0);
      }}
      currentIndex={seen}
    />
  );
}

const styles = StyleSheet.create({ dots: { bottom: -16 } });
