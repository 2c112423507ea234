import { StyleSheet, View } from 'react-native';
import { CommonCarousel } from '#/components/lists/CommonCarousel';
import { PromoBanner, useShownBanners } from '#/components/lists/PromoBanner';
import { Rail } from '#/components/lists/Rail';
import { FITS } from '#/components/pictures/fits';
import { tone } from '#/components/theme/colors';
import { ComponentDivider } from '#/components/words/Divider';
import {
  type BannerCard,
  bannerAddress,
  bannerDoor,
  bannerEvents,
  getHeight,
} from '#/domain/content/banners';
import { getCityBannerImage } from '#/domain/content/content';
import type { Id } from '#/domain/listing/listingRecord';
import { getfilterData } from '#/domain/search/filters';
import { useDoor } from '#/features/session/useDoor';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { partners } from '#/services/names/partners';
import { goTo, useAppNavigation, useWebLink } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { selectSearchFacts } from '../searchFacts';
import { isMaterPlanTab, isPreviousScreenHome } from '../state/propertyBanners';
import { useIsInvited } from '../useInvitationBanner';
import { RentZozoBanner, ZavivoBank } from './banners';

// The banners that the content service places among the results.

const SIDE = 16;
/** Between two in a carousel. */
const GAP = 8;
const DISCOVERY_WIDTH = 333;
const ratioOf = (size: { width?: number; height?: number }) => 1 / getHeight(size, 1);

/** Leads to one's own requirements, or to a first one. */
function useRequirementDoor() {
  const dispatch = useAppDispatch();
  const go = useDoor();
  return ({ source = '', previousScreen = '' }, screenType?: string, onboarding?: object) => {
    dispatch(isPreviousScreenHome(false));
    if (previousScreen === consts.SRP_LIST_PAGE) dispatch({ type: 'RESULTS_REQUIREMENT_BANNER_PRESSED' });
    const first = { isHomePage: false, screenType, previousScreen, [params.PREVIOUS_SCREEN]: previousScreen };
    go('requirements', { source, first: { ...first, ...onboarding } });
  };
}

type Placed = {
  screenType?: string;
  parentScreen?: string;
  /** The row that it stands at. */
  bannerPosition?: string;
  /** Pictures may differ by the city that is searched in. */
  cityId?: Id | null;
  /** The entries promote auctions. */
  isPromotion?: boolean;
};

type DynamicBannerProps = Placed & {
  data?: readonly BannerCard[] | null;
  /** On a white page: without the band that it forms between the rows of a list. */
  isBare?: boolean;
  /** Cards that lead to other parts of the app: bare, and with the next one in view. */
  isDiscovery?: boolean;
  /** A section of a page, below the band that parts it from the one before. */
  isSection?: boolean;
};

const pictureOf = ({ mobileImage, ruleData }: BannerCard, cityId?: Id | null) =>
  mobileImage || getCityBannerImage(ruleData?.bannerForDifferentCity?.mobileView, cityId ?? undefined);

/** One entry, or several side by side; nothing without an active one that has a picture. */
export function DynamicBanner({ data, isBare, isDiscovery, isSection, ...placed }: DynamicBannerProps) {
  const windowWidth = useWindowWidth();
  const banners = Array.isArray(data) ? data : [];
  const { shown, drop } = useShownBanners(banners, bannerAddress);
  const entries = shown.filter(entry => entry.isActive && pictureOf(entry, placed.cityId));
  const [first] = entries;
  if (!first) return null;
  if (isDiscovery && entries.length > 1)
    return (
      <Rail
        items={entries}
        keyOf={({ uid }) => uid}
        draw={(entry, index) => (
          <View style={{ width: Math.min(DISCOVERY_WIDTH, windowWidth - 4 * SIDE) }}>
            <Entry {...placed} entry={entry} index={index} side={0} onFail={() => drop(entry)} />
          </View>
        )}
      />
    );
  return (
    <>
      {isSection ? <ComponentDivider /> : null}
      <View style={isBare || isDiscovery ? undefined : styles.band}>
        {entries.length > 1 ? (
          <CommonCarousel
            // In a list that draws its rows anew, other entries start from the first.
            key={banners[0]?.uid}
            carouselData={entries}
            carouselRenderItem={({ item, index }) => (
              <Entry {...placed} entry={item} index={index} side={GAP / 2} onFail={() => drop(item)} />
            )}
            customItemWidth={windowWidth - 2 * SIDE + GAP}
            inactiveSlideOpacity={1}
            inactiveSlideScale={1}
            isPaginationShow={false}
          />
        ) : (
          <Entry {...placed} entry={first} index={0} side={SIDE} onFail={() => drop(first)} />
        )}
      </View>
    </>
  );
}

type EntryProps = Placed & { entry: BannerCard; index: number; side: number; onFail: () => void };

/** A partner's own banner, a picture that leads where it says, or without a picture the way to a requirement. */
function Entry({ entry, index, side, cityId, onFail, ...placed }: EntryProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const openLink = useWebLink();
  const openRequirement = useRequirementDoor();
  const { mobileImage, slug, imageAltText, ruleData = {} } = entry;
  const { screenType, parentScreen, bannerPosition } = placed;

  const partner = { item: entry, position: Number(bannerPosition ?? 1), paddingHorizontal: side, onFail };
  if (mobileImage && slug === partners.ORVANE_SLUG)
    return <ZavivoBank {...partner} parentScreen={parentScreen} />;
  if (mobileImage && slug === partners.ZOZO_BANNER_SLUG)
    return <RentZozoBanner {...partner} parentScreen={consts.SRP_LIST_PAGE} />;

  const byCity = ruleData.bannerForDifferentCity?.mobileView ?? {};
  const open = () => {
    const door = bannerDoor(entry);
    if (!mobileImage) openRequirement(byCity, screenType);
    else if (door && 'url' in door) openLink(door.url, door.isOutside);
    else if (door) {
      if (door.isMasterPlan) dispatch(isMaterPlanTab(true));
      if (door.isPostProperty) dispatch(isPreviousScreenHome(false));
      goTo(navigation.navigate, door);
    }
    for (const [name, told] of bannerEvents(entry, { ...placed, index })) trackEventName(name, told);
  };
  return (
    <PromoBanner
      picture={pictureOf(entry, cityId)}
      ratio={ratioOf(mobileImage ? ruleData : byCity)}
      fit={FITS[ruleData.resizeMode ?? 'contain']}
      label={imageAltText || strings('action.open')}
      onPress={open}
      onFail={onFail}
      style={{ marginHorizontal: side }}
    />
  );
}

type InviteProps = Pick<Placed, 'screenType' | 'cityId'> & {
  /** The requirement that was just handed in. */
  matchmakerReqId?: Id | null;
  /** `LRP` where the results are few. */
  isLrpNrp?: string;
  source?: string;
  previousScreen?: string;
  /** Called when it leads to the introduction. */
  onOpen?: () => void;
  /** Further parameters of the onboarding. */
  onboarding?: { entryPoint?: string; showPreviewScreen?: boolean; location?: unknown; mainType?: string };
};

/** Where little is found: invites those to hand in a requirement for whom no agent is looking yet. */
export const MatchmakerBannerComp = ({ matchmakerReqId, ...invite }: InviteProps) =>
  useIsInvited(matchmakerReqId) ? <MatchmakerBanner {...invite} /> : null;

/** The content service's invitation to post a requirement. */
export function MatchmakerBanner(props: InviteProps) {
  const { screenType, isLrpNrp = '', source = '', cityId, previousScreen = consts.SRP_LIST_PAGE } = props;
  const openRequirement = useRequirementDoor();
  const group = useApp(state => state.matchMakerReducer?.matchmakerBannerData);
  const filters = useApp(state => selectSearchFacts(state).filters);
  const { shown, drop } = useShownBanners(group?.banner?.slice(0, 1) ?? [], bannerAddress);
  const [first] = shown;
  const byCity = first?.ruleData?.bannerForDifferentCity?.mobileViewVersion2 ?? {};
  if (!group?.isActive || !first?.isActive || !Object.keys(byCity).length) return null;
  const isSection = screenType === consts.PDP;
  if (first.mobileImage) return <DynamicBanner data={group.banner} isSection={isSection} />;
  const told = {
    is_LRP_NRP: isLrpNrp || consts.NO,
    screen_type: screenType,
    banner_type: consts.SYR,
    source,
    filter_applied: JSON.stringify(getfilterData(filters ?? {})),
  };
  return (
    <>
      {isSection ? <ComponentDivider /> : null}
      <PromoBanner
        picture={getCityBannerImage(byCity, cityId ?? undefined)}
        ratio={ratioOf(byCity)}
        label={strings('profileRevamp.requestYourProperty')}
        event={[events.BANNER_CLICKED_EVENT, told]}
        onPress={() => {
          openRequirement({ source, previousScreen }, isLrpNrp || screenType, props.onboarding);
          props.onOpen?.();
        }}
        onFail={() => drop(first)}
        style={[styles.invite, isSection && styles.section]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  band: { marginBottom: 12, paddingVertical: 16, backgroundColor: tone.white },
  invite: { marginHorizontal: SIDE, marginBottom: 12, borderWidth: 1, borderColor: tone.accentLine },
  section: { marginTop: 20, marginBottom: 20 },
});
