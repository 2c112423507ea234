import type {
  AllPlotsParams,
  PlanParams,
  PlotParams,
  PlotsMapParams,
  UnitParams,
} from '#/domain/development/params';
import type { ListingView } from '#/domain/listing/listing';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { MediaEntry } from '#/domain/listing/media';
import type { User } from '#/domain/people/people';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Destination, type ParamsOf, routes } from '#/services/names/routes';
import type { TextKey } from '#/services/texts';

/** What decides where a door leads. */
export type Facts = {
  user?: User | null;
  /** How many requirements the person has. */
  requirements?: number;
  /** Advertisers manage their listings in the business app; owners keep them here. */
  forcesBusinessApp?: boolean;
};

export type Door = Destination & {
  /** Only for people who are signed in; a guest signs in first, with this told to the sign-in. */
  guest?: ParamsOf<'LOGIN_PAGE_ROUTE'>;
  /** The same screen may be open already with something else on it. */
  isAnother?: boolean;
};

/** A listing that a card on a page opens. */
type Opened = {
  view: ListingView;
  /** The page that the card stands on. */
  from: string;
  media?: MediaEntry[];
  /** The page leads on to the neighbours in the results. */
  isEnableNextPrev?: boolean;
  /** Its index there, where the page that opens it knows that. */
  position?: number;
};

/** Which of the person's own auctions are listed; those that they registered for unless told otherwise. */
export type OwnAuctionsParams = {
  isFollowedPage?: boolean;
  onShownInterestPage?: boolean;
  /** 0 live, 1 upcoming, 2 closed, 3 cancelled. */
  tabIndex?: number;
};

/** What the page of a property or project is opened with. */
export type ListingParams = Pick<Opened, 'media' | 'isEnableNextPrev' | 'position'> & {
  /** A link may give a text in its place. */
  id: Id;
  /** The card's record, which the page shows until its own arrives. */
  card?: ListingRecord;
  parentScreen?: string;
  previous_screen?: string;
  propertyFor?: string;
  ownerName?: string;
  isCompound?: boolean;
  isPdp?: boolean;
  isSimilarProperty?: boolean;
  isSimilarCompound?: boolean;
  isNearbyProperty?: boolean;
};

export const listingParams = ({
  view: { id, kind, info, contact, record },
  from,
  ...told
}: Opened): ListingParams => ({
  id,
  card: record,
  parentScreen: same(record.propertyRegionId, consts.INTERNATIONAL_REGION) ? consts.INTERNATIONAL_PAGE : from,
  propertyFor: info.propertyFor,
  isCompound: kind === 'project',
  ownerName: contact.name,
  previous_screen: from,
  isPdp: true,
  ...told,
});

const usesBusinessApp = ({ user, forcesBusinessApp }: Facts) =>
  forcesBusinessApp && Number(user?.roleId) !== consts.PROPERTY_ADD_BY_OWNER;

/**
 * Where the entries of menus, links, banners, cards and buttons lead. Each names `Door` as its return type: only then
 * does the compiler refuse a misspelt optional parameter.
 */
export const DOORS = {
  signIn: (from: ParamsOf<'LOGIN_PAGE_ROUTE'>): Door => ({
    route: routes.SIGNIN_SIGNUP_ROUTE,
    params: { screen: routes.LOGIN_PAGE_ROUTE, params: from },
  }),
  account: (_: Record<string, never>): Door => ({ route: routes.ACCOUNT_HOME_PAGE_ROUTE, guest: {} }),
  dashboard: (_: Record<string, never>): Door => ({ route: routes.PROFILE_PAGE_SCREEN, guest: {} }),
  subUsers: (params: ParamsOf<'SUB_USER_ACTIVITY_PAGE_ROUTE'>, facts): Door =>
    usesBusinessApp(facts)
      ? { route: routes.SOFT_PROMPT_VIEW, params: { myPropertyList: false, isSubUser: true }, guest: {} }
      : { route: routes.SUB_USER_ACTIVITY_PAGE_ROUTE, params, guest: {} },
  search: (category: typeof consts.RESIDENTIAL | typeof consts.COMMERCIAL): Door => ({
    route: routes.SEARCH_REVAMP_ROUTE_V2,
    params: {
      parentScreen: consts.HOME_SCREEN_PAGE,
      isCommercialSelected: category,
      onSearchBarTap: consts.HOME_SCREEN_PAGE,
    },
  }),
  saved: (params: ParamsOf<'SAVED_ITEMS_PAGE_ROUTE'>): Door => ({
    route: routes.SAVED_ITEMS_PAGE_ROUTE,
    params,
  }),
  activity: (params: ParamsOf<'USER_ACTIVITY_PAGE_ROUTE'>): Door => ({
    route: routes.USER_ACTIVITY_PAGE_ROUTE,
    params,
  }),
  bookings: (params: ParamsOf<'MUHAKATAT_MYBOOKINGS_PAGE'>): Door => ({
    route: routes.MUHAKATAT_MYBOOKINGS_PAGE,
    params,
    guest: {},
  }),
  auctions: (_: Record<string, never>): Door => ({ route: routes.AUCTION_LIST_PAGE_ROUTE }),
  /** The auctions that the person registered for, follows or showed interest in. */
  ownAuctions: (params: OwnAuctionsParams): Door => ({
    route: routes.REGISTERED_AUCTIONS_PAGE_ROUTE,
    params,
    guest: {},
  }),
  addListing: (params: ParamsOf<'PostPropertyOnBoardingPage'>): Door => ({
    route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE,
    params,
  }),
  myListings: (params: ParamsOf<'POST_PROPERTY_MY_LIST_PAGE_ROUTE'>, facts): Door =>
    usesBusinessApp(facts)
      ? {
          route: routes.SOFT_PROMPT_VIEW,
          params: { myPropertyList: true, isSubUser: false, ...params },
          guest: {},
        }
      : { route: routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE, params, guest: {} },
  wallet: (params: ParamsOf<'WalletDesign'>, { user }): Door => ({
    route: user?.isWallet ? routes.WALLET_DESIGN : routes.INTRO_EWALLET_PAGE_ROUTE,
    params,
    guest: {},
  }),
  /**
   * One's own requirements, or the way to a first one, which is told what stands in `first` too: its introduction, or
   * the form at once.
   */
  requirements: (
    {
      first,
      isForm,
      ...params
    }: { first?: ParamsOf<'MMOnboardingScreen'>; source?: string; previousScreen?: string; isForm?: boolean },
    { requirements = 0 },
  ): Door =>
    requirements > 0
      ? { route: routes.MY_REQUIREMENTS_PAGE_ROUTE, params }
      : {
          route: isForm ? routes.POST_SHARE_REQUIREMENT : routes.MM_ONBOARDING_SCREEN,
          params: { loggedInUser: false, isHomePage: true, ...params, ...first },
        },
  /** A listing's own page. */
  listing: (opened: Opened): Door => {
    const { id, page, parent = '', record } = opened.view;
    const params = listingParams(opened);
    if (page === routes.AUCTION_DETAILS_PAGE_ROUTE)
      return {
        route: page,
        isAnother: true,
        params: { params: { auctionId: Number(parent), media: opened.media } },
      };
    if (page === routes.MUHAKATAT_DETAIL_PAGE)
      return {
        route: page,
        isAnother: true,
        params: { param: { id, previous_screen: opened.from, card: record } },
      };
    return page === routes.UNIT_DETAIL_PAGE_ROUTE || page === routes.PLOT_DETAIL_PAGE
      ? { route: page, isAnother: true, params: { params: { ...params, compoundId: parent } } }
      : { route: page, isAnother: true, params: { params } };
  },
  /** A requirement like a listing whose advertiser can't be reached yet: its introduction, or the form at once. */
  interest: ({
    from,
    isForm,
    entryPoint = consts.SRP,
  }: {
    from: string;
    isForm?: boolean;
    entryPoint?: string;
  }): Door =>
    isForm
      ? {
          route: routes.POST_SHARE_REQUIREMENT,
          params: {
            loggedInUser: false,
            screenType: from,
            previousScreen: from,
            entryPoint,
            source: from,
          },
        }
      : {
          route: routes.MM_ONBOARDING_SCREEN,
          params: { previousScreen: from, source: from, isHomePage: false },
        },
  /** The requirement form, from the foot of a listing's page. */
  requirementLikeListing: (_: Record<string, never>): Door => ({
    route: routes.POST_SHARE_REQUIREMENT,
    params: {
      loggedInUser: false,
      screenType: consts.PDP,
      entryPoint: consts.PDP,
      previousScreen: consts.PDP,
      source: consts.PDP_CTA,
      showPreviewScreen: false,
    },
  }),
  project: (params: ListingParams): Door => ({
    route: routes.COMPOUND_DETAIL_PAGE_ROUTE,
    isAnother: true,
    params: { params },
  }),
  unit: (params: UnitParams): Door => ({
    route: routes.UNIT_DETAIL_PAGE_ROUTE,
    isAnother: true,
    params: { params },
  }),
  plan: (param: PlanParams): Door => ({
    route: routes.MUHAKATAT_DETAIL_PAGE,
    isAnother: true,
    params: { param },
  }),
  plot: (params: PlotParams): Door => ({
    route: routes.PLOT_DETAIL_PAGE,
    isAnother: true,
    params: { params },
  }),
  plotsMap: (params: PlotsMapParams): Door => ({
    route: routes.MAP_PLOTS,
    params: { selectedPlotkmlData: null, ...params },
  }),
  allPlots: (params: AllPlotsParams): Door => ({ route: routes.MUHAKATAT_ALL_PLOTS, params }),
  /** `title` is a key. */
  webPage: (params: { url: string; title?: TextKey }): Door => ({
    route: routes.WEBVIEW_PAGE_ROUTE,
    params: { isBack: false, ...params },
  }),
} satisfies Record<string, (options: never, facts: Facts) => Door>;

export type DoorName = keyof typeof DOORS;
export type DoorOptions<N extends DoorName> = Parameters<(typeof DOORS)[N]>[0];
/** A door and what it is told, as the tables of menus hold them. */
export type Way = { [N in DoorName]: [door: N, options: DoorOptions<N>] }[DoorName];
