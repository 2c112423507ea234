import { amountText } from '#/domain/money/money';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { TimeDifference } from './auction';
import { currentPrice, perSqm } from './bids';
import type { AuctionRecord } from './records';

type Strip = {
  look: 'live' | 'upcoming' | 'closed' | 'cancelled';
  text: string;
  /** If this is set, a countdown follows `text`. At zero, this text replaces both. */
  atZero?: string;
};
type Amount = { label?: string; amount: string; unit: string };
type Button = { text: string; does: 'bid' | 'register' | 'notify'; isActive: boolean };
export type FootBar = { strip: Strip; notice?: string; amounts: Amount[]; button?: Button; note?: string };

export type Clock = {
  /** The countdown of a live auction has run out; an extension may still follow. */
  hasEnded?: boolean;
};

/** The price, and beside it the deposit or, in the marketplace's own auctions, the price of a square metre. */
function amountsOf(auction: AuctionRecord): Amount[] {
  const { isZaruvaAuction, highestBid, bidDeposit, landArea } = auction;
  const currency = strings('app.currency');
  const price = {
    label: strings(highestBid ? 'auctionBid.highestBid' : 'auctionBid.startBid'),
    amount: amountText(currentPrice(auction)),
    unit: currency,
  };
  if (isZaruvaAuction)
    return [
      price,
      { label: strings('zaruva.depositAmount'), amount: amountText(bidDeposit), unit: currency },
    ];
  const each = perSqm(currentPrice(auction), landArea);
  return each ? [price, { amount: amountText(each), unit: strings('auctionDetail.sarPerSqm') }] : [price];
}

const getAuctionBidButtonText = ({ isRegistered, isZaruvaAuction }: AuctionRecord) =>
  strings(
    !isZaruvaAuction ? 'zaruva.bidNow' : isRegistered ? 'auctionBid.placeBid' : 'zaruva.regsiterForBid',
  );

/** The text of the button on the bid screen, which asks the user to confirm the bid. */
export const getBidPlaceButtonText = ({ isRegistered, isZaruvaAuction }: AuctionRecord) =>
  strings(isZaruvaAuction && !isRegistered ? 'zaruva.regsiterForBid' : 'auctionBid.placeBid');

/** The button of an upcoming auction. Guests see "register" even before the registration opens. */
function upcomingButton(auction: AuctionRecord, isSignedIn: boolean, hasClosed: boolean): Button | undefined {
  const { isRegistered, isAuctionNotified, isZaruvaAuction, auctionRegistrationDetails } = auction;
  const isOpen = Boolean(auctionRegistrationDetails?.isRegistrationOpen);
  if (isRegistered && isSignedIn)
    return { text: strings('auctionBid.registered'), does: 'register', isActive: false };
  if (hasClosed) return undefined;
  if (isOpen || !isSignedIn)
    return {
      text: strings(isZaruvaAuction ? 'zaruva.regsiterForBid' : 'auctionBid.register'),
      does: isOpen ? 'register' : 'notify',
      isActive: true,
    };
  return {
    text: strings(isAuctionNotified ? 'auctionBid.youWillNotify' : 'auctionBid.notifyMe'),
    does: 'notify',
    isActive: !isAuctionNotified,
  };
}

/** On a narrow phone the line breaks before the date. */
const onDate = (text: string, date?: string) =>
  `${text} ${getDateTimeFormat(date).replaceAll(' ', '\u00a0')}`.trim();

/** What the bar at the foot of an auction's page shows; nothing while its status is not known. */
export function footBar(
  auction: AuctionRecord,
  { isSignedIn }: { isSignedIn: boolean },
  { hasEnded }: Clock = {},
): FootBar | undefined {
  const { status, isZaruvaAuction, isRegistered, endDate, cancelDate, leftOverMs = 0 } = auction;
  const amounts = amountsOf(auction);
  const notice = isZaruvaAuction ? strings('zaruva.groupEndText') : undefined;

  if (status === consts.CANCEL)
    return {
      strip: { look: 'cancelled', text: onDate(strings('zaruva.zaruvaCancelledOn'), cancelDate) },
      amounts,
    };
  // The government centre's auctions are over only when the centre says so.
  if (status === consts.PAST || (status === consts.LIVE && hasEnded && !isZaruvaAuction))
    return { strip: { look: 'closed', text: onDate(strings('zaruva.closedOn'), endDate) }, amounts };
  if (status === consts.LIVE)
    return {
      strip: {
        look: 'live',
        text: strings('auctionBid.auctionEndingIn'),
        atZero: strings('auctionBid.auctionEnding'),
      },
      notice,
      amounts,
      button: { text: getAuctionBidButtonText(auction), does: 'bid', isActive: !hasEnded },
      note: strings('auctionBid.placeBidMsg'),
    };
  if (status !== consts.UPCOMING) return undefined;
  const { isRegistrationOpen, registrationStartDate } = auction.auctionRegistrationDetails ?? {};
  // Compared with the time of the server's answer: the registration may have opened since.
  const hasClosed = !isRegistrationOpen && new Date(registrationStartDate ?? '').getTime() < leftOverMs;
  const counts = isRegistrationOpen || (isSignedIn ? isRegistered : !hasClosed);
  return {
    strip: {
      look: 'upcoming',
      ...(counts
        ? { text: strings('auctionBid.auctionStart'), atZero: strings('zaruva.auctionStarting') }
        : {
            text: hasClosed
              ? strings('auctionBid.registrationClosed')
              : onDate(strings('auctionBid.registrationStartFrom'), registrationStartDate),
          }),
    },
    notice,
    amounts,
    button: upcomingButton(auction, isSignedIn, hasClosed),
  };
}

/** A countdown in words, "1d 4h" or "4h 5m 3s"; empty once it has run out. */
export function countdownText({ days, hours, minutes, seconds }: TimeDifference) {
  if ([days, hours, minutes, seconds].every(value => value <= 0)) return '';
  const hoursText = Math.max(hours, 0) + strings('groupAssetTime.h');
  // While days remain, nobody needs to know the minutes.
  if (days > 0) {
    const daysText = strings('groupAssetTime.d', { count: days });
    return hours > 0
      ? strings('groupAssetTime.daysAndHours', { days: daysText, hours: hoursText })
      : daysText;
  }
  // On a narrow phone the line breaks before the minutes, so that the seconds don't stand alone.
  const rest = `${Math.max(minutes, 0)}${strings('groupAssetTime.m')}\u00a0${Math.max(seconds, 0)}${strings('groupAssetTime.s')}`;
  return hours > 0 ? `${hoursText} ${rest}` : rest;
}

/** The number that the page's call button dials. The button shows only if the owner has a number. */
export function contactNumber({ callingNumber, zaruvaAuctionInfo, managedByDetails }: AuctionRecord) {
  const owner = managedByDetails?.phone;
  if (!owner) return undefined;
  const known = [callingNumber, zaruvaAuctionInfo?.callingNumber, owner];
  return known.map(number => String(number ?? '').replace(/\s/g, '')).find(Boolean);
}
