import type { Id } from '#/domain/listing/listingRecord';
import {
  isIAMVerified,
  isKSACitizenCheck,
  isRoleVerified,
  isSubUser,
  managerIAMVerified,
  type User,
} from '#/domain/people/people';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { EventParams } from '#/services/names/params';
import { destinationOf, isRoute, routes } from '#/services/names/routes';
import type { CityPictures } from './content';
import type { Door } from './doors';

/** Whom a banner is for, and how it opens. */
export type BannerRules = {
  showToAll?: boolean;
  hasNonZeroActiveProperties?: boolean;
  isManagerIAMVerified?: boolean;
  isIAMVerified?: boolean;
  isRoleVerified?: boolean;
  nonKSACitizenOnly?: boolean;
  KSACitizenOnly?: boolean;
  allRoles?: number[];
  openExternalBrowser?: boolean;
  /** What events call it. */
  event_name?: string;
  /** The proportions of its picture. */
  width?: number;
  height?: number;
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center';
  /** What the page that it opens is told. */
  params?: { id?: Id };
  isDiscoveryCard?: boolean;
  /** A discovery card leads to a tab, there to the master plans, or to posting a listing. */
  isBottomBarPage?: boolean;
  isMasterPlan?: boolean;
  isPostProperty?: boolean;
  /** The pages on which a promotion of auctions stands; all when there are none. */
  pageType?: readonly string[];
  /** The pictures of a banner that invites to a requirement: among others, and standing alone. */
  bannerForDifferentCity?: {
    mobileView?: CityPictures & { source?: string; previousScreen?: string };
    mobileViewVersion2?: CityPictures;
  };
};

export type BannerCard = {
  uid: string;
  isActive?: boolean;
  mobileImage?: string;
  deepLink?: string;
  eventId?: string;
  ruleData?: BannerRules;
  /** Names the partner whose own banner stands for it. */
  slug?: string;
  imageAltText?: string;
  /** Where it leads: a page of the app, a web page, or the first of these auctions. */
  navigateToApp?: string;
  webInApp?: boolean;
  webInAppUrl?: string;
  banners?: readonly { bannerData?: readonly BannerCard[] }[];
};

/** What a banner is known by: its picture's address, or its name where the picture comes from elsewhere. */
export const bannerAddress = ({ mobileImage, uid }: BannerCard) => mobileImage || uid;

/** Banners between the rows of a list: at which row, and in which purpose; none is both. */
export type BannerGroup = {
  isActive?: boolean;
  isApp?: boolean;
  isProject?: boolean;
  bannerPosition: string;
  propertyFor?: string | null;
  banner?: readonly BannerCard[];
};

type Person = User | null | undefined;
type Rule = {
  name: keyof BannerRules;
  /** Who the rule speaks of; everybody when left out. */
  of?: (user: Person) => boolean;
  passes: (user: Person) => unknown;
};
const isOwnAccount = (user: Person) => !isSubUser(user);

/** The first one that is set and speaks of the person decides; when none does, the roles do. */
const RULES: Rule[] = [
  { name: 'hasNonZeroActiveProperties', passes: user => user?.activeProperties },
  { name: 'isManagerIAMVerified', of: isSubUser, passes: managerIAMVerified },
  { name: 'isIAMVerified', of: isOwnAccount, passes: isIAMVerified },
  { name: 'isRoleVerified', of: isOwnAccount, passes: isRoleVerified },
  { name: 'nonKSACitizenOnly', passes: user => !isKSACitizenCheck(user) },
  { name: 'KSACitizenOnly', passes: isKSACitizenCheck },
];

/** Whether a banner is for this person, or for a guest. */
function BannerRuleEngine(rules: BannerRules, user: Person) {
  if (rules.showToAll) return true;
  const rule = RULES.find(({ name, of }) => rules[name] && (!of || of(user)));
  return Boolean(rule ? rule.passes(user) : rules.allRoles?.includes(Number(user?.roleId)));
}

export const getCardToBeShown = (cards: readonly BannerCard[] = [], user?: Person) =>
  cards.filter(({ isActive, ruleData = {} }) => isActive && BannerRuleEngine(ruleData, user));

const PAGE = 16;

/** A banner stands at its row, and from the second page on once in each. */
const getBannerPosition = (row: number, position: string) =>
  row > PAGE ? (row - Number(position)) % PAGE === 0 : position === String(row);

/** The groups that stand at a row of the results. */
export const bannersAt = (groups: readonly BannerGroup[] | null | undefined, row: number, purpose: string) =>
  (groups ?? []).filter(
    ({ isActive, isApp, bannerPosition, propertyFor }) =>
      isActive && isApp && (propertyFor ?? purpose) === purpose && getBannerPosition(row, bannerPosition),
  );

/** The height of a banner at a given width, by default the window's less its side margins. */
export const getHeight = (
  { width, height }: { width?: number; height?: number } = {},
  shownWidth = device.size.width - 40,
) => ((height || 180) / (width || 335)) * shownWidth;

/** What banners in a list of results are told about it, by how many there are. */
export function getSourceName(count?: number) {
  if (count === 0) return consts.NRP_BANNER;
  return Number(count) > 0 && Number(count) <= consts.LRP_MIN_COUNT ? consts.LRP_BANNER : consts.SRP_BANNER;
}

/** How far the search for agents is, for a person's latest requirement. */
export type RequirementStatus = {
  requirementId?: Id;
  agentCount?: number;
  eligibleToUpgrade?: boolean;
  premiumPkgPurchased?: boolean;
};

/** Whether somebody is invited to hand in a requirement. Null is having none; undefined is not known yet. */
export function showMatchmakerBanner(status: RequirementStatus | null | undefined, isLoginDone?: boolean) {
  if (!isLoginDone || status === null) return true;
  return Boolean(status && !status.eligibleToUpgrade && !status.premiumPkgPurchased && !status.agentCount);
}

const auctionOf = ({ banners }: BannerCard) => banners?.[0]?.bannerData?.[0];

/** The promotions of auctions for one page. One without a picture shows that of its auction. */
export const promotionsOn = (page: string, entries: readonly BannerCard[] | null | undefined) =>
  (entries ?? [])
    .filter(({ ruleData }) => !ruleData?.pageType?.length || ruleData.pageType.includes(page))
    .map(entry => ({
      ...entry,
      isActive: true,
      mobileImage: entry.mobileImage || auctionOf(entry)?.mobileImage,
    }));

type BannerDoor = Door & { isMasterPlan?: boolean; isPostProperty?: boolean };

/** Where a managed banner leads; nowhere when it names a page that the app doesn't have. */
export function bannerDoor(entry: BannerCard): BannerDoor | { url: string; isOutside?: boolean } | undefined {
  const auction = auctionOf(entry);
  const { navigateToApp: route } = auction ?? entry;
  const { params, openExternalBrowser, ...rules } = entry.ruleData ?? {};
  if (!auction && entry.webInApp) return { url: entry.webInAppUrl ?? '', isOutside: openExternalBrowser };
  if (!isRoute(route)) return undefined;
  if (auction) return destinationOf(route, { params: { auctionId: auction.uid } });
  if (!rules.isDiscoveryCard) return params && destinationOf(route, { params });
  if (rules.isBottomBarPage)
    return {
      ...destinationOf(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: route, params }),
      isMasterPlan: rules.isMasterPlan,
    };
  return {
    ...destinationOf(route, { params }),
    isPostProperty: rules.isPostProperty,
  };
}

type Stand = {
  screenType?: string;
  parentScreen?: string;
  bannerPosition?: string;
  index: number;
  /** Among the promotions of auctions, which report only the event that their rules name. */
  isPromotion?: boolean;
};

/** What is reported of a press on it. */
export function bannerEvents(entry: BannerCard, stand: Stand): [name: string, told: EventParams][] {
  const { screenType: screen_type, parentScreen = '', bannerPosition: position = 1, index } = stand;
  const { uid, eventId, mobileImage, webInApp, navigateToApp, imageAltText, ruleData = {} } = entry;
  // An entry without a picture leads to a requirement, whatever else it names.
  const auction = mobileImage && auctionOf(entry);
  if (auction || stand.isPromotion) {
    const { ruleData: { event_name: name, params } = {}, ...told } = auction || entry;
    const id = (!auction && params?.id) || told.uid;
    return name ? [[name, { screen_type, id, seller_type: told.eventId }]] : [];
  }
  const clicked = {
    screen_type,
    id: ruleData.params?.id || uid,
    seller_type: eventId,
    banner_type: ruleData.event_name || 'strapi_banner',
    placement: index + 1,
    position,
  };
  if (!mobileImage || webInApp || !navigateToApp || !ruleData.isDiscoveryCard)
    return [[events.BANNER_CLICKED, clicked]];
  if (ruleData.isBottomBarPage) return [];
  const card = {
    discoverycard_type: imageAltText,
    screen_type: parentScreen,
    discoverycard_position: index + 1,
  };
  return [
    [events.DISCOVERY_CARD_CLICK_EVENT, card],
    [events.BANNER_CLICKED, clicked],
  ];
}
