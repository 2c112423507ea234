import type { AuctionRecord, LandSide } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import { cardOf, listerOf } from '../listings/cards';
import { marksOf } from '../saved/marks';
import { readerOf } from '../session/accounts';
import { type Auction, isOfCentre, pricesOf } from './engine';
import { stamp } from './times';
import { type Asker, common, countsOf } from './views';

/** Who answers questions about an auction. */
export const managerOf = (ask: Asker, { home }: Auction) => {
  const { advertiser } = home;
  const { phone, whatsApp } = listerOf(advertiser, ask);
  return {
    callingNumber: phone,
    managedByDetails: {
      managedByName: advertiser.name[ask.language],
      phone,
      whatsApp,
      phoneNumberCountryCode: consts.COUNTRY_CODE_V2,
      whatsAppNumberCountryCode: consts.COUNTRY_CODE_V2,
      enName: advertiser.name.en,
      arName: advertiser.name.ar,
      enFirstName: advertiser.name.en.split(' ')[0],
      arFirstName: advertiser.name.ar.split(' ')[0],
      enUserRole: 'Auction manager',
      arUserRole: 'مدير المزاد',
    },
  };
};

const SIDES = [
  ['north', 1.25],
  ['south', 1.25],
  ['east', 0.8],
  ['west', 0.8],
] as const;

/** The numbers of the deeds of what is sold. */
export const deedsOf = ({ number }: Auction) =>
  Array.from({ length: 1 + (number % 4) }, (_, index) => String(310_200_000_000 + number * 10 + index));

/** What the centre publishes of the land: deeds, and the length and neighbour of each side. */
function landOf({ say }: Asker, auction: Auction): Partial<AuctionRecord> {
  if (!isOfCentre(auction)) return {};
  const { home } = auction;
  const side = Math.sqrt(home.area);
  const sides = SIDES.map(([key, share]): LandSide => {
    const street = home.streets.find(({ facing }) => facing === key);
    const metres = (side * share).toFixed(2);
    return {
      key,
      lengthLabel: say('Length', 'الطول'),
      lengthValue: say(`${metres} m`, `${metres} م`),
      borderLabel: say('Borders on', 'الحد'),
      borderValue: street
        ? say(`a street ${street.width} m wide`, `شارع عرض ${street.width} م`)
        : say('the neighbouring plot', 'القطعة المجاورة'),
    };
  });
  return {
    titleDeeds: deedsOf(auction),
    lengthAndBorderData: sides,
  };
}

/** What is sold and how it is going: everything but the prices. */
export function recordOf(ask: Asker, auction: Auction) {
  const { home, createdAt } = auction;
  const { house } = ask.state;
  const { address, city, cityId } = cardOf(home, ask).propertyInfo ?? {};
  return {
    ...common(ask, auction),
    id: auction.number,
    title: home.title[ask.language],
    address,
    city,
    cityId,
    ...landOf(ask, auction),
    createdAt: stamp(house, createdAt),
    updatedAt: stamp(house, createdAt),
    serverTime: stamp(house, house.now()),
    ...managerOf(ask, auction),
  };
}

/** The prices, and where the person stands. */
export function panelOf(ask: Asker, auction: Auction) {
  const { bidding, seller } = auction;
  const { isZaruvaAuction: _, ...prices } = pricesOf(auction);
  const account = readerOf(ask);
  const awaited = account ? marksOf(ask.state, account, consts.SAVE_TYPE_AUCTION_NOTIFY) : [];
  return {
    ...common(ask, auction),
    ...prices,
    id: auction.number,
    auctionUUID: bidding,
    sellerSlug: seller,
    comissionBidder: auction.commission,
    vatBidder: auction.vat,
    activeBidders: countsOf(auction).activeBidder,
    isAuctionNotified: awaited.some(({ id }) => id === bidding),
  };
}
