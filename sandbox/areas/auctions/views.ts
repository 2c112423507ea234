import type { AuctionedHome, AuctionItem, AuctionRecord, Bid, GroupAsset } from '#/domain/auction/records';
import { isRejected } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import type { Ask } from '../../server/route';
import { cardOf, listerOf } from '../listings/cards';
import { marksOf } from '../saved/marks';
import { sessionOf } from '../session/accounts';
import {
  type Auction,
  assetsOf,
  type Group,
  type House,
  highestOf,
  isHeldUp,
  isOfCentre,
  isRegistrationOpen,
  type PlacedBid,
  pricesOf,
} from './engine';
import { groupTimesOf, stamp, stateOf, timesOf } from './times';

export type Asker = Omit<Ask, 'body'>;

const { LIVE, UPCOMING, PAST, CANCEL } = consts;

/** Bidders are known to each other by a number. */
const labelOf = (phoneNumber: string) => String(10_000 + ((Number(phoneNumber) * 7919) % 89_989));

export const bidView = (house: House, { landArea }: Auction, { id, amount, at, bidder }: PlacedBid): Bid => ({
  ...{ bidId: id, amount, landArea, createdAt: stamp(house, at) },
  ...{ userId: labelOf(bidder.phoneNumber), phoneNumber: bidder.phoneNumber, firstName: bidder.firstName },
});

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

export const followersOf = ({ state }: Pick<Ask, 'state'>, { bidding, followers }: Auction) =>
  followers +
  state.accounts.filter(account =>
    marksOf(state, account, consts.FOLLOWED_AUCTION).some(({ id }) => String(id) === bidding),
  ).length;

const withAccount = ({ deposits }: Auction, ask: Asker) => {
  const account = sessionOf(ask)?.account;
  return account && deposits.find(({ accountId }) => accountId === account.id);
};

/** What lists, pages and groups are told alike. */
function common(ask: Asker, auction: Auction) {
  const { house } = ask.state;
  const { home, status, registrationFrom, startsAt } = auction;
  const { isVerified, propertyFiles, propertyInfo } = cardOf(home, ask);
  const deposit = withAccount(auction, ask);
  return {
    ...{ status, subStatusType: auction.subStatus, sellerSlug: auction.seller, landArea: auction.landArea },
    propertyId: home.id,
    property: { isVerified, propertyFiles, propertyInfo } as AuctionedHome,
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
    isEditing: !isRejected(status) && isHeldUp(auction),
  };
}

const STATUS_IDS: Record<string, number> = {
  [LIVE]: consts.LIVE_ID,
  [UPCOMING]: consts.UPCOMING_ID,
  [PAST]: consts.PAST_ID,
  [CANCEL]: consts.CANCELLED_ID,
};
export const statusIdOf = (status: string) => STATUS_IDS[status] ?? consts.UPCOMING_ID;

const typeOf = ({ group, seller }: Auction) =>
  isOfCentre({ seller }) && group?.kind !== 'private-group-online'
    ? 'zaruva-online'
    : (group?.kind ?? 'selvar-online');

/** An auction as lists carry it. */
export function itemOf(ask: Asker, auction: Auction): AuctionItem {
  const { house } = ask.state;
  const deposit = withAccount(auction, ask);
  const type = typeOf(auction);
  return {
    ...common(ask, auction),
    ...{ id: auction.number, auctionId: auction.bidding, groupId: auction.group?.number },
    ...{ type: 'single', auctionType: type, auction_type: type },
    statusTypeId: statusIdOf(auction.status),
    currentHighestBid: highestOf(auction)?.amount,
    activeBidders: countsOf(auction).activeBidder,
    paymentsourceType: deposit?.source === 'wallet' ? 'wallet' : undefined,
    refundedOn: deposit?.status === 'refunded' && deposit.endedAt ? stamp(house, deposit.endedAt) : undefined,
  };
}

const citiesOf = ({ state, language }: Asker, group: Group) => [
  ...new Set(assetsOf(state.house, group).map(({ home }) => home.district.city.name[language])),
];
const picturesOf = ({ state }: Asker, group: Group) =>
  assetsOf(state.house, group)
    .slice(0, 5)
    .flatMap(({ home }) => home.media.images[0] ?? []);

/** A whole group as lists carry it. */
export function groupItemOf(ask: Asker, group: Group): AuctionItem {
  const { house } = ask.state;
  const assets = assetsOf(house, group);
  const { status } = stateOf(house, group);
  return {
    ...{ id: group.number, auctionId: group.bidding, type: group.kind, sellerSlug: group.seller },
    ...{ status, statusTypeId: statusIdOf(status), ...groupTimesOf(house, group) },
    sDepAmt: assets.length ? Math.min(...assets.map(({ deposit }) => deposit)) : undefined,
    ...{ auctionItems: String(assets.length), duration: 2, durationUnit: 'days' },
    groupImages: picturesOf(ask, group),
    ...{ englishGroupName: group.name.en, arabicGroupName: group.name.ar, address: citiesOf(ask, group) },
    isEditing: Boolean(group.isEditing),
  };
}

/** An asset as the page of its group shows it. */
export function assetOf(ask: Asker, auction: Auction): GroupAsset {
  const { house } = ask.state;
  const { home, status } = auction;
  const { activeBidder, noOfPlacedBids } = countsOf(auction);
  const { isRegistered, isEditing, subStatusType } = common(ask, auction);
  const highest = highestOf(auction)?.amount;
  return {
    ...{ auctionId: auction.number, bidAuctionId: auction.bidding, status, subStatusType },
    ...{ title: home.title[ask.language], city: home.district.city.name[ask.language], propertyId: home.id },
    propertySequence: auction.group && assetsOf(house, auction.group).indexOf(auction) + 1,
    media: { images: home.media.images, video: [] },
    ...{ isRegistered, isEditing, depositAmount: auction.deposit, currencyType: ask.say('SAR', 'ر.س') },
    ...{ startingBid: auction.openingPrice, currentHighestBid: highest, currentBid: highest },
    ...{ activeBidders: activeBidder, totalBids: noOfPlacedBids, followCount: followersOf(ask, auction) },
    ...timesOf(house, auction),
  };
}

/** Who answers questions about an auction. */
const managerOf = (ask: Asker, { home }: Auction) => {
  const { advertiser } = home;
  const { phone, whatsApp } = listerOf(advertiser, ask);
  return {
    managedByName: advertiser.name[ask.language],
    callingNumber: phone,
    whatsappNumber: whatsApp,
    managedByDetails: {
      ...{ phone, whatsApp, phoneNumberCountryCode: consts.COUNTRY_CODE_V2 },
      whatsAppNumberCountryCode: consts.COUNTRY_CODE_V2,
      ...{ enName: advertiser.name.en, arName: advertiser.name.ar },
      ...{ enFirstName: advertiser.name.en.split(' ')[0], arFirstName: advertiser.name.ar.split(' ')[0] },
      ...{ enUserRole: 'Auction manager', arUserRole: 'مدير المزاد' },
    },
  };
};

export function groupInfoOf(ask: Asker, auction: Auction): AuctionRecord['zaruvaAuctionInfo'] {
  const { group } = auction;
  return (
    group && {
      auctionGroupId: group.number,
      propertySequence: assetsOf(ask.state.house, group).indexOf(auction) + 1,
      callingNumber: managerOf(ask, auction).callingNumber,
      groupGallery: { brochure: groupGalleryOf(ask, group).brochure },
    }
  );
}

/** What is sold and how it is going: everything but the prices. */
export function recordOf(ask: Asker, auction: Auction) {
  const { home, createdAt } = auction;
  const { house } = ask.state;
  const { address, city, cityId } = cardOf(home, ask).propertyInfo ?? {};
  return {
    ...common(ask, auction),
    ...{ id: auction.number, title: home.title[ask.language], address, city, cityId },
    description: home.description[ask.language],
    createdAt: stamp(house, createdAt),
    updatedAt: stamp(house, createdAt),
    serverTime: stamp(house, house.now()),
    ...managerOf(ask, auction),
    isAuctionEditModeOn: auction.isEditing,
    isAuctionGroupEditModeOn: auction.group?.isEditing,
  };
}

/** The prices, and where the person stands. */
export function panelOf(ask: Asker, auction: Auction) {
  const { bids, bidding, seller } = auction;
  const account = sessionOf(ask)?.account;
  return {
    ...common(ask, auction),
    ...pricesOf(auction),
    ...{ id: auction.number, auctionUUID: bidding, sellerSlug: seller },
    ...{ comissionBidder: auction.commission, vatBidder: auction.vat },
    activeBidders: countsOf(auction).activeBidder,
    isActiveBidder: Boolean(account) && bids.some(({ bidder }) => bidder.accountId === account?.id),
    isAuctionNotified:
      Boolean(account) &&
      marksOf(ask.state, account as never, consts.SAVE_TYPE_AUCTION_NOTIFY).some(
        ({ id }) => String(id) === bidding,
      ),
  };
}

/** A group's media, stored under its own number. */
export function groupGalleryOf(ask: Asker, group: Group) {
  const section = (type: string, iconClass: string, names: string[]) => ({
    ...{ type, iconClass },
    data: names.map(content => ({ type, content, entityId: group.number })),
  });
  const pictures = picturesOf(ask, group);
  return {
    images: section(consts.MEDIA_FILE_IMAGE, 'gallery', pictures),
    videos: section(consts.MEDIA_FILE_VIDEO, 'youtube', []),
    brochure: section(consts.BROCHURE, 'pdf-file', pictures.length ? ['brochure-1.pdf'] : []),
  };
}

/** A group as its own page shows it. */
export function groupOf(ask: Asker, group: Group) {
  const { house } = ask.state;
  const [first] = assetsOf(house, group);
  const { managedByDetails, callingNumber, whatsappNumber } = first ? managerOf(ask, first) : {};
  const times = groupTimesOf(house, group);
  return {
    ...{ id: group.number, auctionId: group.bidding, type: group.kind, sellerSlug: group.seller },
    ...{ englishGroupName: group.name.en, arabicGroupName: group.name.ar },
    ...{ status: stateOf(house, group).status, serverTime: stamp(house, house.now()), ...times },
    isEditing: Boolean(group.isEditing),
    managedBy: managedByDetails,
    locationDetails: citiesOf(ask, group).map(cityName => ({ cityName })),
    auctionDetails: {
      ...{ startDate: times.startDate, endDate: times.endDate, createdAt: stamp(house, group.createdAt) },
      ...{ callingNumber, whatsappNumber },
      description: ask.say(
        `${group.name.en}: every home is sold in an auction of its own. Register for the ones that you want and bid on each until its time has run out. Homes can be viewed by appointment.`,
        `${group.name.ar}: يُباع كل عقار في مزاد مستقل. سجّل في المزادات التي تهمك وزايد على كل عقار حتى انتهاء وقته. وتتاح معاينة العقارات بموعد مسبق.`,
      ),
    },
  };
}
