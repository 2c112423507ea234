import { StyleSheet, View } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import { AuctionPromotionBanner } from '#/features/auctions/widgets/AuctionPromotionBanner';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getMatchmakerBannerData } from '#/features/banners/state/propertyBanners';
import { DynamicBanner } from '#/features/banners/widgets/managed';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import type { HomeSearch } from '../../railSearch';
import { AuctionCardV2 } from './AuctionCardV2';
import { MasterPlanCardV2 } from './MasterPlanCardV2';
import { PropProjCardV2 } from './PropProjCardV2';

const PLACE = { screenType: events.HOME_SCREEN, parentScreen: routes.HOME_PAGE_ROUTE };

/** What the content service promotes on the home page. */
function Promotions() {
  const banners = useApp(state => selectMatchMaker(state).bannerData?.body_content?.dynamicBanner);
  useAsk(getMatchmakerBannerData());
  return <DynamicBanner {...PLACE} isBare data={banners} />;
}

/** Each stands alone: an error in one leaves the others. */
const SECTIONS = {
  homes: (own: HomeSearch) => <PropProjCardV2 rail="homes" own={own} />,
  promotions: () => <Promotions />,
  projects: (own: HomeSearch) => <PropProjCardV2 rail="projects" own={own} />,
  auctions: () => <AuctionCardV2 />,
  plans: () => <MasterPlanCardV2 />,
  auctionPromotions: () => <AuctionPromotionBanner {...PLACE} isBare />,
};

/** Homes, projects and master plans in rails, the way to the auctions, and what is promoted among them. */
export const HomeListingCarousels = ({ own }: { own: HomeSearch }) => (
  <View style={styles.sections}>
    {Object.entries(SECTIONS).map(([name, draw]) => (
      <Contained key={name}>{() => draw(own)}</Contained>
    ))}
  </View>
);

const styles = StyleSheet.create({ sections: { gap: 28 } });
