import { amountPhrase, dateLine, priceText } from '#/domain/money/money';
import { isRTL } from '#/platform/direction';
import { getDateTimeFormat } from '#/services/dates';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isNonEmpty } from '#/services/operators';
import { strings, type TextKey } from '#/services/texts';
import { type AuctionItem, type AuctionStatus, highestBidOf } from './records';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const { SUB_AUCTION_CLOSED_SOLD: SOLD, SUB_AUCTION_CLOSED_UNSOLD: UNSOLD } = consts;

/** Where a deposit is. */
const TRANS_ON_HOLD = 'on_hold';
const TRANS_CAPTURED = 'captured';
export const TRANS_REFUNDED = 'refunded';

/** How a status is shown wherever it stands: on cards, on pages and on the assets of a group. */
export const STATUS_LOOK = {
  [LIVE]: { text: 'regAuctions.live', icon: undefined, hue: 'green' },
  [UPCOMING]: { text: 'auctionStatus.upcomingAuction', icon: 'timer-flash', hue: 'gold' },
  [PAST]: { text: 'auctionStatus.closedAuction', icon: 'auction-outline', hue: 'slate' },
  [CANCEL]: { text: 'regAuctions.cancelled', icon: 'block', hue: 'night' },
} as const satisfies Record<string, { text: TextKey; icon?: string; hue: string }>;

type StatusLook = (typeof STATUS_LOOK)[keyof typeof STATUS_LOOK];
export const statusLook = (status?: AuctionStatus | null): StatusLook | undefined =>
  status && Object.hasOwn(STATUS_LOOK, status) ? STATUS_LOOK[status as keyof typeof STATUS_LOOK] : undefined;

/** The live auctions of the marketplace count their bidders: 3 bidders, and in Arabic "عدد المزايدين: 3". */
export function bidderText(count = 0) {
  if (count <= 0) return '';
  if (isRTL())
    return `${strings(count === 1 ? 'auctionBid.bidder' : 'auctionBid.biddersADP')}: ${currencyArabicFormatter(count)}`;
  return `${currencyArabicFormatter(count)} ${strings(count === 1 ? 'auctionBid.bidder' : 'auctionBid.bidders')}`;
}

/** What became of an auction, or of the person's deposit for it. */
export type StatusBadge = {
  statusMessage: string;
  /** A date behind the text. */
  date?: string;
  statusIconName: string;
  look: 'open' | 'held' | 'won' | 'over';
  /** There is more to see behind it. */
  showRightIcon: boolean;
};

/** What decides the badge. */
export type BadgeFacts = Pick<
  AuctionItem,
  'status' | 'subStatusType' | 'transactionStatus' | 'bidDeposit' | 'refundedOn'
> & {
  /** One of the government centre's online auctions. */
  isZaruvaOnline?: boolean;
  /** When the deposit for a cancelled auction came back. */
  cancelRefundedOn?: string;
};

type AmountKey = `auctionStatusMessage.${'isBlocked' | 'isReversed' | 'isReversedOn'}` & TextKey;
const phrase = (key: AmountKey, amount?: number) =>
  amountPhrase(amount ? priceText(amount) : strings('auctionStatusMessage.amount'), strings(key));

const badge = (
  key: TextKey,
  statusIconName: string,
  showRightIcon: boolean,
  look: StatusBadge['look'] = 'over',
): StatusBadge => ({ statusMessage: strings(key), statusIconName, showRightIcon, look });

const blocked = ({ bidDeposit }: BadgeFacts): StatusBadge => ({
  statusMessage: phrase('auctionStatusMessage.isBlocked', bidDeposit),
  statusIconName: 'padlock',
  showRightIcon: true,
  look: 'held',
});
const registrationOpen = () =>
  badge('auctionStatusMessage.registrationOpen', 'auction-outline', true, 'open');
const viewDetail = () => badge('auctionStatusMessage.viewDetail', 'auction-outline', true, 'open');
const closed = () => badge('auctionStatusMessage.thisAuctionIsClosed', 'warning', false);
const cancelled = () => badge('auctionStatusMessage.auctionCancelled', 'warning', false);
const won = () => badge('auctionTransaction.winAuction', 'trophy', false, 'won');
const awaiting = () => badge('zaruva.awaitingResponse', 'clock', false);
const returned = ({ bidDeposit }: BadgeFacts, date?: string): StatusBadge => ({
  statusMessage: phrase(
    date === undefined ? 'auctionStatusMessage.isReversed' : 'auctionStatusMessage.isReversedOn',
    bidDeposit,
  ),
  // The English words end with their "on"; in Arabic the amount stands between them and the date.
  date: date && isRTL() ? `${strings('app.on')} ${date}` : date,
  statusIconName: 'reverse',
  showRightIcon: true,
  look: 'held',
});

/** The first row that holds gives the badge; a row without one gives none. */
type Rows<Facts> = readonly [when: (facts: Facts) => unknown, badge?: (facts: Facts) => StatusBadge][];
const choose =
  <Facts>(rows: Rows<Facts>) =>
  (facts: Facts): StatusBadge | undefined =>
    rows.find(([when]) => when(facts))?.[1]?.(facts);

const is =
  (status: AuctionStatus, transaction?: string, subStatus?: string) =>
  ({ status: its, transactionStatus, subStatusType }: BadgeFacts) =>
    its === status &&
    (!transaction || transaction === transactionStatus) &&
    (!subStatus || subStatus === subStatusType);

/** A deposit rests for an auction that is to come or runs. */
const isHeld = ({ status, transactionStatus, bidDeposit }: BadgeFacts) =>
  transactionStatus === TRANS_ON_HOLD &&
  (status === UPCOMING ? isNonEmpty(bidDeposit) : status === LIVE && typeof bidDeposit !== 'string');
const hadNoDeposit = ({ status, bidDeposit, transactionStatus }: BadgeFacts) =>
  status === PAST && !(bidDeposit && transactionStatus);
/** The chairman of the government's centre still has to agree to the sale. */
const isAwaited = (facts: BadgeFacts) =>
  is(PAST, TRANS_CAPTURED)(facts) && facts.subStatusType !== SOLD && facts.isZaruvaOnline;

/** On the card of an auction that the person registered for. */
export const getRegisterStatusMessage = choose<BadgeFacts>([
  [isHeld, blocked],
  [is(CANCEL), cancelled],
  [hadNoDeposit],
  [is(PAST, TRANS_ON_HOLD, UNSOLD), () => badge('zaruva.depositRefund', 'auction-reverse', false, 'held')],
  [is(PAST, TRANS_ON_HOLD), blocked],
  [is(PAST, TRANS_REFUNDED), facts => returned(facts)],
  [isAwaited, awaiting],
  [is(PAST, TRANS_CAPTURED), won],
  [is(PAST), closed],
]);

/** On the page of an auction that the person registered for. */
export const getAuctionStatusMessage = choose<BadgeFacts>([
  [isHeld, blocked],
  [
    ({ status, bidDeposit, transactionStatus }) => status === CANCEL && bidDeposit && transactionStatus,
    facts => returned(facts, getDateTimeFormat(facts.cancelRefundedOn) || undefined),
  ],
  [hadNoDeposit],
  [is(PAST, TRANS_ON_HOLD, UNSOLD), () => badge('zaruva.unsoldMessage', 'information', false, 'held')],
  [is(PAST, TRANS_ON_HOLD), blocked],
  [is(PAST, TRANS_REFUNDED), facts => returned(facts, getDateTimeFormat(facts.refundedOn) || undefined)],
  [isAwaited, awaiting],
  [is(PAST, TRANS_CAPTURED), facts => ({ ...won(), showRightIcon: !facts.isZaruvaOnline })],
]);

type ListedFacts = BadgeFacts & {
  isRegistrationOpen?: boolean;
  isLoginDone?: boolean;
  /** A group, or one of the government centre's, which are open for registration from the start. */
  ZARUVA?: boolean;
  isFollowPage?: boolean;
};
/** In lists of everybody's auctions a deposit shows only to its owner, and not among followed ones. */
const showsDeposit =
  (transaction: string, subStatus?: string) =>
  ({ isLoginDone, isFollowPage, ...facts }: ListedFacts) =>
    isLoginDone && !isFollowPage && is(PAST, transaction, subStatus)(facts);

/** On the card of any other list. */
export const newGetStatusMesssage = choose<ListedFacts>([
  [is(LIVE), viewDetail],
  [
    ({ status, isRegistrationOpen, ZARUVA }) => status === UPCOMING && (isRegistrationOpen || ZARUVA),
    registrationOpen,
  ],
  [showsDeposit(TRANS_ON_HOLD), blocked],
  [showsDeposit(TRANS_CAPTURED, SOLD), won],
  [
    showsDeposit(TRANS_REFUNDED),
    ({ bidDeposit }) => ({
      statusMessage: phrase('auctionStatusMessage.isReversed', bidDeposit),
      statusIconName: 'warning',
      showRightIcon: true,
      look: 'over',
    }),
  ],
  [is(PAST), closed],
  [is(CANCEL), cancelled],
]);

/** Behind these two there is nothing to open: the outcome is still being decided, or the deposit is on its way back. */
export const isPassive = ({ transactionStatus, subStatusType }: BadgeFacts) =>
  (transactionStatus === TRANS_CAPTURED && subStatusType === consts.SUB_AUCTION_CLOSED_AWAITING_CHAIRMAN) ||
  (transactionStatus === TRANS_ON_HOLD && subStatusType === UNSOLD);

export type AuctionBiddingValues = {
  priceTitle: string;
  /** Without the currency. */
  price: string;
  timeTitle: string;
  /** When it ended or was cancelled, with the time of day. */
  timing?: string;
};

/** The price and the time of an auction with their titles; for a group, the deposit from which one can take part. */
export function biddingValues(
  auction: AuctionItem,
  isDepositShown = false,
): AuctionBiddingValues | undefined {
  const { status, bidStartingPrice, bidDeposit, sDepAmt, endDate, cancelDate } = auction;
  const highestBid = highestBidOf(auction);
  const price = (title: TextKey, amount?: number) =>
    isDepositShown
      ? { priceTitle: strings('zaruva.depositStartsFrom'), price: currencyArabicFormatter(sDepAmt ?? '') }
      : { priceTitle: strings(title), price: currencyArabicFormatter(amount ?? '') };
  const opening = () =>
    bidStartingPrice
      ? price('auctionBid.startBid', bidStartingPrice)
      : price('zaruva.depositStartsFrom', bidDeposit);
  // Where nobody has bid, the opening price is no bid.
  const last = () => (highestBid ? price('auctionBid.highestBid', highestBid) : opening());

  if (status === UPCOMING) return { ...opening(), timeTitle: strings('auctionBid.auctionStart') };
  if (status === LIVE)
    return {
      ...(highestBid ? price('auctionBid.currentbid', highestBid) : opening()),
      timeTitle: strings('auctionBid.auctionEnd'),
    };
  if (status === PAST)
    return { ...last(), timeTitle: strings('zaruva.auctionClosedOn'), timing: momentOf(endDate) };
  if (status === CANCEL)
    return { ...last(), timeTitle: strings('zaruva.auctionCancelledOn'), timing: momentOf(cancelDate) };
  return undefined;
}

const momentOf = (date?: string) => (isRTL() ? getDateTimeFormat(date, { withTime: true }) : dateLine(date));
