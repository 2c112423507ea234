import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import type { Way } from '#/domain/content/doors';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';

/** What an entry opens, and the event that reports it. */
type Item = { way: Way; event: string };

const page = consts.PROFILE_PAGE;

export const ITEMS = {
  requestYourProperty: {
    way: [
      'requirements',
      { source: page, first: { source: 'my_profile', screenType: page, previousScreen: page } },
    ],
    event: 'profile_req_your_prop_clicked',
  },
  propertiesSearchResidential: { way: ['search', consts.RESIDENTIAL], event: 'profile_search_clicked' },
  propertiesSearchCommercial: { way: ['search', consts.COMMERCIAL], event: 'profile_search_clicked' },
  propertiesUserActivity: { way: ['activity', {}], event: 'profile_contacted_seen_clicked' },
  propertiesSaved: { way: ['saved', {}], event: 'profile_saved_itmes_clicked' },
  propertiesBooking: { way: ['bookings', {}], event: 'profile_my_bookings_clicked' },
  allAuctions: { way: ['auctions', {}], event: 'profile_all_auction_clicked' },
  registeredAuctions: { way: ['ownAuctions', {}], event: 'profile_registered_auction_clicked' },
  followedAuctions: {
    way: ['ownAuctions', { isFollowedPage: true, tabIndex: 1 }],
    event: 'profile_followed_auction_clicked',
  },
  eWalletAuctions: { way: ['wallet', {}], event: 'profile_ewallet_auction_clicked' },
  myProperties: { way: ['myListings', {}], event: 'profile_my_properties_MP' },
  addProperty: { way: ['addListing', {}], event: 'profile_add_property_MP' },
  /** The same for a guest. */
  addFirstProperty: { way: ['addListing', {}], event: 'profile_add_property_clicked' },
} satisfies Record<string, Item>;

type Entry = {
  item: keyof typeof ITEMS;
  title: TextKey;
  icon: string;
  /** Only for people who are signed in. */
  isOwn?: boolean;
};

export type Card = {
  id: string;
  title: TextKey;
  text: TextKey;
  icon: string;
  ink: string;
  ground: string;
  isOwn?: boolean;
  /** What the card itself opens where it has no entries to show. */
  item?: keyof typeof ITEMS;
  entries?: readonly Entry[];
  /** Reports that the entries were shown or hidden. */
  event?: string;
};

const CARDS: readonly Card[] = [
  {
    id: 'properties',
    title: 'profileRevamp.properties',
    text: 'profileRevamp.propertiesSubheading',
    icon: ICONOGRAPHY.HOME,
    ink: tone.accent,
    ground: tone.accentTint,
    event: 'profile_properties_clicked',
    entries: [
      {
        item: 'propertiesSearchResidential',
        title: 'profileRevamp.searchResidential',
        icon: ICONOGRAPHY.SEARCH_PROPERTIES,
      },
      {
        item: 'propertiesSearchCommercial',
        title: 'profileRevamp.searchCommercial',
        icon: ICONOGRAPHY.SEARCH_COMMERCIAL,
      },
      {
        item: 'propertiesUserActivity',
        title: 'profileRevamp.contactedAndSeen',
        icon: ICONOGRAPHY.PROPERTY_SOLD,
      },
      { item: 'propertiesSaved', title: 'profileRevamp.savedProperties', icon: ICONOGRAPHY.HEART },
      {
        item: 'propertiesBooking',
        title: 'profileRevamp.myBookings',
        icon: ICONOGRAPHY.MY_BOOKING,
        isOwn: true,
      },
    ],
  },
  {
    id: 'requirements',
    title: 'profileRevamp.requestYourProperty',
    text: 'profileRevamp.requestPropertySubHeading',
    icon: ICONOGRAPHY.DOC,
    ink: tone.gold,
    ground: tone.goldTint,
    item: 'requestYourProperty',
  },
  {
    id: 'auctions',
    title: 'profileRevamp.auctions',
    text: 'profileRevamp.auctionSubHeading',
    icon: ICONOGRAPHY.AUCTION_OUTLINE,
    ink: tone.green,
    ground: tone.greenTint,
    item: 'allAuctions',
    event: 'profile_Auction_clicked',
    entries: [
      { item: 'allAuctions', title: 'profileRevamp.allAuctions', icon: ICONOGRAPHY.AUCTION_OUTLINE },
      {
        item: 'registeredAuctions',
        title: 'profileRevamp.registeredAuctions',
        icon: ICONOGRAPHY.REGISTERED_AUCTIONS,
        isOwn: true,
      },
      {
        item: 'followedAuctions',
        title: 'profileRevamp.followedAuctions',
        icon: ICONOGRAPHY.NOTIFICATION_BELL,
      },
      {
        item: 'eWalletAuctions',
        title: 'profileRevamp.auctioneWallet',
        icon: ICONOGRAPHY.EWALLET,
        isOwn: true,
      },
    ],
  },
  {
    id: 'listings',
    title: 'profileRevamp.manageProperties',
    text: 'profileRevamp.managePropertiesSubheading',
    icon: ICONOGRAPHY.MANAGE_PROPERYIES,
    ink: tone.accentDeep,
    ground: tone.accentTint,
    isOwn: true,
    event: 'profile_manage_your_properties_clicked',
    entries: [
      { item: 'myProperties', title: 'profileRevamp.myProperties', icon: ICONOGRAPHY.HOME },
      { item: 'addProperty', title: 'profileRevamp.addProperty', icon: ICONOGRAPHY.POSTPROPERTY },
    ],
  },
];

/** The cards of the More tab with their entries. One that can also open something itself does only that for a guest. */
export const visibleMenu = (isSignedIn: boolean) =>
  CARDS.filter(({ isOwn }) => isSignedIn || !isOwn).map(({ entries = [], ...card }) => ({
    ...card,
    entries: isSignedIn ? entries : card.item ? [] : entries.filter(({ isOwn }) => !isOwn),
  }));
