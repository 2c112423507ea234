import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { Notice } from '#/components/notices/Notice';
import { Contained } from '#/components/pages/Contained';
import { Page } from '#/components/pages/Page';
import { Near } from '#/components/pictures/Near';
import { tone } from '#/components/theme/colors';
import { DealsBanner, RentZozoBanner } from '#/features/banners/widgets/banners';
import { SavedFavList } from '#/features/savedItems/widgets/SavedFavList';
import { selectSearch } from '#/features/search/selectors';
import { useIsSignedIn } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { NearScroll } from '#/platform/near';
import { flags, remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { HomeSearch } from '../railSearch';
import { useHomeData } from '../useHomeData';
import { usePlace } from '../usePlace';
import { CuratedCollection } from '../widgets/collections/CuratedCollection';
import { DeactivationNudge } from '../widgets/header/DeactivationNudge';
import { HeaderWithLogo } from '../widgets/header/HeaderWithLogo';
import { PostPropertyBanner } from '../widgets/header/PostPropertyBanner';
import { SearchInput } from '../widgets/header/SearchInput';
import { ToggleTabBar } from '../widgets/header/ToggleTabBar';
import { InsightSection } from '../widgets/insights/InsightSection';
import { Promotions } from '../widgets/insights/Promotions';
import { ProfileNudge } from '../widgets/nudge/ProfileNudge';
import { TrendingProjects } from '../widgets/popups/TrendingProjectPopup';
import { HomeListingCarousels } from '../widgets/rails/HomeListingCarousels';
import { RecentSearchList } from '../widgets/searches/RecentSearchList';
import { RequirementStatus } from '../widgets/searches/RequirementStatus';
import { HomeScreenCardSection } from '../widgets/services/HomeScreenCardSection';

/** From top to bottom. Each asks for what it shows, takes no room without it, and stands alone. */
type Sections = Record<string, (own: HomeSearch, setCategory: (category: string) => void) => ReactNode>;
const UPPER: Sections = {
  expiring: () => <DeactivationNudge />,
  categories: ({ category }, setCategory) => <ToggleTabBar category={category} onChoose={setCategory} />,
  searches: () => <RecentSearchList />,
  services: ({ category }) => <HomeScreenCardSection category={category} />,
  requirement: () => <RequirementStatus />,
  saved: () => <SavedFavList />,
  listings: own => <HomeListingCarousels own={own} />,
};
/** Some screens further down. */
const LOWER: Sections = {
  collections: () => <CuratedCollection headerText={strings('homeRevamp.collections')} />,
  deals: () =>
    flags.IS_DEALS_BANNER_ENABLED ? (
      <DealsBanner valueAB={remote.getDealsBannerABTestingValue()} screenType={events.HOME_SCREEN} />
    ) : null,
  insights: () => <InsightSection />,
  rent: () => (flags.IS_ZOZO_BANNER ? <RentZozoBanner parentScreen={consts.HOME_SCREEN_PAGE} /> : null),
  promotions: () => <Promotions />,
  posting: () => <PostPropertyBanner />,
};

/** The category that the page shows; it always comes back to homes. */
function useCategory() {
  const isFocused = useIsFocused();
  const [category, setCategory] = useState<string>(consts.RESIDENTIAL);
  if (!isFocused && category !== consts.RESIDENTIAL) setCategory(consts.RESIDENTIAL);
  return [category, setCategory] as const;
}

/** The home page: the person's searches, the app's services, and what the market offers. */
export function HomeScreenRevamp({
  route: { params = {} } = {},
}: ScreenProps<typeof routes.HOME_PAGE_ROUTE>) {
  const [category, setCategory] = useCategory();
  const own = { category, places: params.places };
  const { hasFailed, retry, isRefreshing, refresh } = useHomeData(own);
  useScreenTrail(consts.PP_HOMEPAGE_SCREEN);
  const isSignedIn = useIsSignedIn();
  const sections = (of: Sections) =>
    Object.entries(of).map(([name, draw]) => (
      <Contained key={name}>{() => draw(own, setCategory)}</Contained>
    ));
  const hasNudge = useApp(state => !selectSearch(state).isShowProfileNudge) && !isSignedIn;
  return (
    <Page style={styles.page}>
      <View style={styles.head}>
        <HeaderWithLogo />
        <SearchInput category={category} opensAtOnce={params.openLocationPoup} />
      </View>
      <View style={styles.sheet}>
        <NearScroll
          {...usePlace(params.isBack)}
          showsVerticalScrollIndicator={false}
          refreshControl={
            <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={tone.accent} />
          }
          contentContainerStyle={[styles.sections, hasNudge && styles.lifted]}
        >
          {hasFailed ? (
            <Notice
              look="problem"
              text={strings('home.partMissing')}
              action={{ text: strings('app.retry'), onPress: retry }}
              style={styles.inset}
            />
          ) : null}
          {sections(UPPER)}
          <Near style={styles.lower}>{sections(LOWER)}</Near>
        </NearScroll>
        {hasNudge ? <ProfileNudge /> : null}
      </View>
      <TrendingProjects />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.accent },
  head: { gap: 14, paddingTop: device.insets.top + 12, paddingBottom: 16 },
  sheet: {
    flex: 1,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  sections: { gap: 28, paddingTop: 20, paddingBottom: 32 },
  lower: { gap: 28 },
  /** Clear of the nudge. */
  lifted: { paddingBottom: 96 },
  inset: { marginHorizontal: 16 },
});
