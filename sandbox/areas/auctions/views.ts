/*
 * Turns auctions held in the sandbox's state into the records that the app reads: bids, list items
 * and the assets of a group's page. The facts that lists and assets share come from one function,
 * which joins the home's card, the asker's own deposit and the auction's times. The list item and
 * the group asset each add to it or pick from it. Times go out through the house's clock, and what
 * depends on the asker is worked out anew at each call, so nothing is stored here.
 */
import {
  type AuctionedHome,
  type AuctionItem,
  type Bid,
  type GroupAsset,
  isRejected,
} from '#/domain/auction/records';
import type { GallerySection } from '#/domain/listing/detailRecord';
import { consts } from '#/services/names/consts';
import type { Ask } from '../../server/route';
import type { Listing } from '../../world/records';
import { galleryOf } from '../gallery/sections';
import { cardOf } from '../listings/cards';
import { marksOf } from '../saved/marks';
import { readerOf } from '../session/accounts';
import {
  type Auction,
  assetsOf,
  type House,
  highestOf,
  isHeldUp,
  isOfCentre,
  isRegistrationOpen,
  type PlacedBid,
} from './engine';
import { stamp, timesOf } from './times';

/**
 * Leaving out the body lets routes with different body types pass their request to the same views.
 */
export type Asker = Omit<Ask, 'body'>;

const { LIVE, UPCOMING, PAST, CANCEL } = consts;

/** Bidders are known to each other by a number. */
const labelOf = (phoneNumber: string) => String(10_000 + ((Number(phoneNumber) * 7919) % 89_989));

/**
 * The label in `userId` is computed from the phone number alone, so one bidder keeps the same
 * number in every auction. For a numeric phone number it lies between 10000 and 99988.
 */
export const bidView = (house: House, { landArea }: Auction, { id, amount, at, bidder }: PlacedBid): Bid => ({
  bidId: id,
  amount,
  landArea,
  createdAt: stamp(house, at),
  userId: labelOf(bidder.phoneNumber),
  phoneNumber: bidder.phoneNumber,
  firstName: bidder.firstName,
});

/**
 * Active bidders are distinct phone numbers among the bids; the total adds deposits whose account
 * has not bid. With three bids from two people, and deposits from one of them and from a third
 * person, this gives 3 bids, 2 active and 3 in total.
 */
export function countsOf({ bids, deposits }: Auction) {
  const bidders = new Set(bids.map(({ bidder }) => bidder.phoneNumber));
  const silent = deposits.filter(
    ({ accountId }) => !bids.some(({ bidder }) => bidder.accountId === accountId),
  );
  return {
    noOfPlacedBids: bids.length,
    activeBidder: bidders.size,
    totalBidder: bidders.size + silent.length,
  };
}

/**
 * Adds the accounts that marked this auction to the number it already carries. Marks are matched
 * by `bidding`, not by `number`, and their ids are made strings first because the comparison is
 * strict.
 */
export const followersOf = ({ state }: Pick<Ask, 'state'>, { bidding, followers }: Auction) =>
  followers +
  state.accounts.filter(account =>
    marksOf(state, account, consts.FOLLOWED_AUCTION).some(({ id }) => String(id) === bidding),
  ).length;

/**
 * Gives nothing both when nobody is signed in and when the reader has no deposit here, so callers
 * read its result with `?.` or `Boolean`.
 */
const withAccount = ({ deposits }: Auction, ask: Asker) => {
  const account = readerOf(ask);
  return account && deposits.find(({ accountId }) => accountId === account.id);
};

/** What lists, pages and groups are told alike. */
export function common(ask: Asker, auction: Auction) {
  const { house } = ask.state;
  const { home, status, registrationFrom, startsAt } = auction;
  const { isVerified, propertyFiles, propertyInfo, attributes } = cardOf(home, ask);
  const deposit = withAccount(auction, ask);
  // Some fields stay undefined until they apply: the highest bid before anyone bids, the refund
  // date unless the deposit is refunded and has an end. The time left is absent once the auction
  // is past or cancelled.
  return {
    status,
    subStatusType: auction.subStatus,
    sellerSlug: auction.seller,
    landArea: auction.landArea,
    propertyId: home.id,
    property: { isVerified, propertyFiles, propertyInfo, attributes } as AuctionedHome,
    bidStartingPrice: auction.openingPrice,
    highestBid: highestOf(auction)?.amount,
    bidDeposit: auction.deposit,
    ...timesOf(house, auction),
    auctionRegistrationDetails: {
      isRegistrationOpen: isRegistrationOpen(house, auction),
      registrationStartDate: stamp(house, registrationFrom),
      registrationEndDate: stamp(house, startsAt),
    },
    isRegistered: Boolean(deposit),
    transactionStatus: deposit?.status,
    refundedOn: deposit?.status === 'refunded' && deposit.endedAt ? stamp(house, deposit.endedAt) : undefined,
    isEditing: !isRejected(status) && isHeldUp(auction),
  };
}

const STATUS_IDS: Record<string, number> = {
  [LIVE]: consts.LIVE_ID,
  [UPCOMING]: consts.UPCOMING_ID,
  [PAST]: consts.PAST_ID,
  [CANCEL]: consts.CANCELLED_ID,
};
/**
 * A status outside the table gets the id of an upcoming auction.
 */
export const statusIdOf = (status: string) => STATUS_IDS[status] ?? consts.UPCOMING_ID;

/**
 * A private group keeps its own kind even when the centre sells it; the centre's other auctions
 * share one type, whatever their group.
 */
const typeOf = ({ group, seller }: Auction) =>
  isOfCentre({ seller }) && group?.kind !== 'private-group-online'
    ? 'zaruva-online'
    : (group?.kind ?? 'selvar-online');

/** An auction as lists carry it. */
export function itemOf(ask: Asker, auction: Auction): AuctionItem {
  const deposit = withAccount(auction, ask);
  const type = typeOf(auction);
  // These two are taken out so that the spread below does not carry them into list items.
  const { isRegistered: _, refundedOn: __, ...facts } = common(ask, auction);
  return {
    ...facts,
    id: auction.number,
    auctionId: auction.bidding,
    groupId: auction.group?.number,
    type: 'single',
    auctionType: type,
    auction_type: type,
    statusTypeId: statusIdOf(auction.status),
    currentHighestBid: highestOf(auction)?.amount,
    activeBidders: countsOf(auction).activeBidder,
    paymentsourceType: deposit?.source === 'wallet' ? 'wallet' : undefined,
  };
}

const mediaOf = (home: Listing, ask: Asker) => {
  const { images, videos } = galleryOf(home, ask);
  // Both defaults are needed: one covers a missing section, the other a section without data.
  // Either way the result is an empty list.
  const namesOf = ({ data = [] }: GallerySection = {}) => data.map(({ content }) => content);
  return { images: namesOf(images), video: namesOf(videos) };
};

/** An asset as the page of its group shows it. */
export function assetOf(ask: Asker, auction: Auction): GroupAsset {
  const { house } = ask.state;
  const { home, status } = auction;
  const { activeBidder, noOfPlacedBids } = countsOf(auction);
  const { isRegistered, isEditing, subStatusType } = common(ask, auction);
  const highest = highestOf(auction)?.amount;
  // The start is dropped here; the end, the cancel date and any time left remain for the spread.
  const { startDate: _, ...times } = timesOf(house, auction);
  // Here `auctionId` is the auction's number and `bidAuctionId` its bidding id, whereas list items
  // put the number in `id` and the bidding id in `auctionId`. The sequence counts from 1 and is
  // found by identity, so the auction must be the very object that the group's assets hold.
  return {
    auctionId: auction.number,
    bidAuctionId: auction.bidding,
    status,
    subStatusType,
    title: home.title[ask.language],
    city: home.district.city.name[ask.language],
    propertyId: home.id,
    propertySequence: auction.group && assetsOf(house, auction.group).indexOf(auction) + 1,
    media: mediaOf(home, ask),
    isRegistered,
    isEditing,
    depositAmount: auction.deposit,
    currencyType: ask.say('SAR', 'ر.س'),
    startingBid: auction.openingPrice,
    currentHighestBid: highest,
    currentBid: highest,
    activeBidders: activeBidder,
    totalBids: noOfPlacedBids,
    followCount: followersOf(ask, auction),
    ...times,
  };
}
