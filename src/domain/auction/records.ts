import type { DetailLister, GallerySection } from '#/domain/listing/detailRecord';
import type { Fact, Id, ListingInfo } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import type { EditMarks, TimePair } from './auction';

declare const kind: unique symbol;
/** A plain value may take the place of each, but none of them that of another. */
type Marked<Value, Kind extends string> = Value & { readonly [kind]?: Kind };

/** The whole number by which the back end's records, links and pages know an auction. */
export type AuctionNumber = Marked<number, 'auction'>;
/** The text by which the bidding engine knows it: for the socket, the bids, the history and for follows. */
export type BiddingId = Marked<string, 'bidding'>;
/** The number of the group auction that an asset belongs to; as text it names the group's room. */
export type GroupNumber = Marked<number, 'group'>;

export type AuctionIds = { number?: AuctionNumber; bidding?: BiddingId; group?: GroupNumber };

/** `live`, `upcoming`, `past` or `cancel`. */
export type AuctionStatus = string;

/** A status of the seller's edits, in which nobody can bid. */
export const isRejected = (status: AuctionStatus = '') => /reject/i.test(status);

/** Shows an entry that was rejected as an upcoming one that is being edited. */
export const holdRejected = <Entry extends { status?: AuctionStatus }>(entry: Entry): Entry =>
  isRejected(entry.status) ? { ...entry, status: consts.UPCOMING, isEditing: true, isRejected: true } : entry;

/** From `startBid` to `endBid`, both included, a bid rises by `bidIncrement`. */
export type Slab = { startBid: number; endBid: number; bidIncrement: number };

type Registration = {
  isRegistrationOpen?: boolean;
  registrationStartDate?: string;
  registrationEndDate?: string;
};

/** The names of the pictures of what is sold, and the address of its video or of several. */
export type AuctionFiles = {
  images?: readonly (string | { name?: string })[];
  video?: string | readonly string[] | null;
};

/** What is sold. */
export type AuctionedHome = {
  propertyFiles?: AuctionFiles;
  attributes?: readonly Fact[];
  isVerified?: boolean;
  propertyInfo?: ListingInfo & { zone?: string; propertySubType?: string; propertyRegion?: string };
};

/** What lists, pages and events know of one auction. */
interface Auction extends Partial<TimePair> {
  status?: AuctionStatus;
  /** How a closed one ended. */
  subStatusType?: string;
  propertyId?: Id;
  property?: AuctionedHome;
  landArea?: number;
  bidStartingPrice?: number;
  highestBid?: number;
  bidDeposit?: number;
  startDate?: string;
  endDate?: string;
  cancelDate?: string;
  sellerSlug?: string;
  auctionRegistrationDetails?: Registration;
  /** Where the person's deposit is: `on_hold`, `captured` or `refunded`. */
  transactionStatus?: string;
  /** When it was given back. */
  refundedOn?: string;
  isRegistered?: boolean;
  isEditing?: boolean;
  isRejected?: boolean;
}

/** An entry of an auction list: one auction, or a whole group of them. */
export interface AuctionItem extends Auction {
  id: AuctionNumber | GroupNumber;
  auctionId?: BiddingId;
  groupId?: GroupNumber;
  /** `online`, `hybrid` and `private-group-online` are groups. */
  type?: string;
  /** How an asset is sold. The server tells it in either field. */
  auctionType?: string;
  auction_type?: string;
  statusTypeId?: Id;
  currentHighestBid?: number;
  activeBidders?: number;
  paymentsourceType?: string;

  // A group's own.
  sDepAmt?: number;
  auctionItems?: Id;
  duration?: number;
  durationUnit?: string;
  groupImages?: readonly string[];
  englishGroupName?: string;
  arabicGroupName?: string;
  address?: string | readonly string[];
}

/** Addresses of the pictures of who holds the auction. */
export type AuctionLogos = { brokerageFirmLogo?: string; zaruvaLogo?: string };

/** One side of a piece of land: how long it is, and what it borders on. `key` is `north`, `south`, `east` or `west`. */
export type LandSide = {
  key?: string;
  lengthLabel?: string;
  lengthValue?: string;
  borderLabel?: string;
  borderValue?: string;
};

/** The auction of an open page: the answers about it, one over the other, with what its events have changed. */
export interface AuctionRecord extends Auction, EditMarks {
  id?: AuctionNumber;
  auctionId?: BiddingId;
  title?: string;
  address?: string;
  city?: string;
  cityId?: Id;
  /** Sold by the government's auction centre, or in one of the marketplace's own groups. */
  isZaruvaAuction?: boolean;
  zaruvaAuctionInfo?: {
    auctionGroupId?: GroupNumber;
    propertySequence?: Id;
    callingNumber?: string;
    logo?: AuctionLogos;
    groupGallery?: { brochure?: GallerySection };
  };
  AuctionSlabs?: readonly Slab[];
  /** How far a bid rises where no slab covers it. */
  maximumBidIncrement?: number;
  /** Per cent of the bid that the buyer pays, and per cent of that as tax. */
  comissionBidder?: number;
  vatBidder?: number;
  callingNumber?: string;
  managedByDetails?: DetailLister & { managedByName?: string };
  activeBidders?: number;
  sellerType?: string;
  isAuctionNotified?: boolean;
  isActiveBidder?: boolean;
  isExtended?: boolean;
  serverTime?: number | string;
  createdAt?: string;
  updatedAt?: string;
  titleDeeds?: string | readonly string[];
  lengthAndBorderData?: readonly LandSide[];
}

/** One asset of a group auction. */
export interface GroupAsset extends Partial<TimePair> {
  auctionId: AuctionNumber;
  bidAuctionId: BiddingId;
  status?: AuctionStatus;
  subStatusType?: string;
  title?: string;
  city?: string;
  propertyId?: Id;
  propertySequence?: Id;
  media?: AuctionFiles;
  isRegistered?: boolean;
  depositAmount?: number;
  currencyType?: string;
  startingBid?: number;
  currentHighestBid?: number;
  currentBid?: number;
  activeBidders?: number;
  totalBids?: number;
  /** May come as text. */
  followCount?: Id;
  endDate?: string;
  cancelDate?: string | null;
  isEditing?: boolean;
  isRejected?: boolean;
}

/** A bid, in histories and in events. */
export interface Bid {
  bidId?: Id;
  /** Stands for the bidder's name. */
  userId?: Id;
  /** Only to find one's own bids: it is never shown, logged or tracked. */
  phoneNumber?: string;
  firstName?: string;
  amount: number | string;
  landArea?: number;
  createdAt?: string;
}

/** How many have bid, and how often. */
export type BidCounts = { noOfPlacedBids?: number; activeBidder?: number; totalBidder?: number };

const GROUPS = ['online', 'hybrid', 'private-group-online'];
/** Whether a list's entry is a whole group. */
export const isGroup = ({ type = '' }: Pick<AuctionItem, 'type'>) => GROUPS.includes(type);

/** The seller slugs whose auctions count as the government centre's. */
const CENTRE: string[] = [consts.AU_ZARUVA, 'au-selvar-group'];
export const isAuctionTypeZaruva = (sellerSlug = '') => CENTRE.includes(sellerSlug);

/** Whether the centre itself sells it, and not the marketplace in a group of its own. */
export const isOfCentre = ({ sellerSlug }: { sellerSlug?: string }) => sellerSlug === consts.AU_ZARUVA;

const number = (id?: Id) => (id === undefined || id === '' ? undefined : Number(id));

/** An entry of one's own auctions: there, even one of a group's type is a single auction of that group. */
export const ownItem = (item: AuctionItem): AuctionItem =>
  isGroup(item) ? { ...item, type: undefined } : item;

/** The ids of a list's entry. */
export const itemIds = (item: AuctionItem): AuctionIds =>
  isGroup(item)
    ? { group: number(item.id), bidding: item.auctionId }
    : { number: number(item.id), bidding: item.auctionId, group: number(item.groupId) };

/** What a card tells as the highest bid; the server may tell the final one as 0 while an auction runs. */
export const highestBidOf = ({ currentHighestBid, highestBid }: AuctionItem) =>
  currentHighestBid || highestBid;

/** What a list's entry tells the page that it opens, until the page has its own answers. */
export function recordOf(item: AuctionItem): AuctionRecord {
  const { title, address, city, cityId } = item.property?.propertyInfo ?? {};
  const { number: id, group } = itemIds(item);
  return {
    ...item,
    id,
    title,
    address,
    city,
    cityId,
    highestBid: highestBidOf(item),
    isZaruvaAuction: isAuctionTypeZaruva(item.sellerSlug),
    ...(group && { zaruvaAuctionInfo: { auctionGroupId: group } }),
  };
}

/** The ids of the open page's auction. */
export const recordIds = ({ id, auctionId, zaruvaAuctionInfo }: AuctionRecord): AuctionIds => ({
  number: number(id),
  bidding: auctionId,
  group: number(zaruvaAuctionInfo?.auctionGroupId),
});

/** Whether following it can still tell anything. */
export const isFollowable = ({ status }: Pick<AuctionItem, 'status'> = {}) =>
  status === consts.LIVE || status === consts.UPCOMING;
