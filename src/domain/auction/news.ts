import { priceText } from '#/domain/money/money';
import type { User } from '#/domain/people/people';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { timeLeft } from './auction';
import { isBiddingKnown, isMine } from './bids';
import type { AuctionRecord, Bid } from './records';

/** What is known of an auction at one moment. */
export type AuctionMoment = {
  auction?: AuctionRecord;
  /** The highest bid, if the app knows its bidder. */
  topBid?: Bid;
  /** The amount of the user's last bid in this auction. */
  placed?: number;
};

/** `unconfirmed`: no answer came to the person's own bid. */
export type NewsKind = 'success' | 'fail' | 'unconfirmed' | 'newBid' | 'outBid' | 'extended';
export type BidNews = { toasts: readonly NewsKind[]; hasSound: boolean };

type Rules = {
  /** A first bid counts only when it is the opening price. */
  needsEarlierBid: boolean;
  /** A new end counts only after the auction's live updates have announced an extension. */
  needsExtension: boolean;
};

/** What differs between the places where the news is shown. */
export const NEWS_RULES = {
  page: { needsEarlierBid: true, needsExtension: true },
  bidScreen: { needsEarlierBid: false, needsExtension: false },
} satisfies Record<string, Rules>;

/** Whether the highest bid is the person's own. */
export function isLeading({ auction, topBid, placed }: AuctionMoment, me?: User | null) {
  const highest = auction?.highestBid;
  if (!highest) return false;
  return placed === highest || (Number(topBid?.amount) === highest && isMine(topBid, me));
}

const instant = (date = '') => new Date(date).getTime();

/** The news in a change of the open auction, for the user who looks at it. Their own bids are no news. */
export function bidNews(
  before: AuctionMoment,
  now: AuctionMoment,
  me: User | null | undefined,
  rules: Rules,
): BidNews | undefined {
  const [was, is] = [before.auction, now.auction];
  // Until the bidding data have come, a change only means that more data have loaded.
  if (!isBiddingKnown(was) || !is || String(was.id) !== String(is.id)) return undefined;
  // The auction is over. The last bid and a new end may come with this change, but nobody can bid any more.
  if (is.status === consts.PAST || is.status === consts.CANCEL) return undefined;

  const { highestBid = 0, bidStartingPrice } = is;
  const hasNewBid =
    highestBid > (now.placed ?? 0) &&
    highestBid !== was.highestBid &&
    !isLeading(now, me) &&
    (!rules.needsEarlierBid || Boolean(was.highestBid) || highestBid === bidStartingPrice);
  // When the start of an auction moves, its end moves too. That gives nobody more time to bid.
  const hasNewEnd =
    was.status !== consts.UPCOMING &&
    instant(is.endDate) > instant(was.endDate) &&
    (!rules.needsExtension || !!is.isExtended);
  if (!hasNewBid && !hasNewEnd) return undefined;
  const isOutbid = hasNewBid && isLeading(before, me);
  return {
    toasts: [hasNewEnd ? 'extended' : 'newBid', ...(isOutbid ? (['outBid'] as const) : [])],
    hasSound: hasNewBid,
  };
}

type Facts = Pick<AuctionRecord, 'leftOverServerMs'> & { amount?: number };

const TITLES = {
  success: 'notificationToast.bidSuccessTitle',
  fail: 'notificationToast.bidFailTitle',
  unconfirmed: 'notificationToast.unconfirmedTitle',
  newBid: 'notificationToast.bidRecievedTitle',
  outBid: 'notificationToast.outbidTitle',
  extended: 'notificationToast.timeExtentionTitle',
} as const;

export const getToastTitleText = (kind: NewsKind) => strings(TITLES[kind]);

/** `amount` is the bid that the toast is about, `leftOverServerMs` the time that an extension has left. */
export function getToastDescriptionText(kind: NewsKind, { amount = 0, leftOverServerMs }: Facts) {
  // A line may not break between the amount and its currency.
  const sum = priceText(amount).replace(' ', '\u00a0');
  const parts = {
    success: () => [
      strings('notificationToast.bidSuccessDesc1'),
      sum,
      strings('notificationToast.bidSuccessDesc2'),
    ],
    fail: () => [strings('notificationToast.bidFailText')],
    unconfirmed: () => [strings('notificationToast.unconfirmedDesc')],
    newBid: () => [
      strings('notificationToast.bidRecievedDesc1'),
      sum,
      strings('notificationToast.bidRecievedDesc2'),
    ],
    outBid: () => [strings('notificationToast.outbidDesc')],
    // A bid in the last minutes sets the time left back to its full length. That may add only a few seconds, so the
    // text tells the time left instead.
    extended: () => [
      leftOverServerMs &&
        strings('notificationToast.timeExtended', {
          time: timeLeft({ leftOverMs: 0, leftOverServerMs }, {}, 0).timeLeft.trim(),
        }),
    ],
  };
  return parts[kind]().filter(Boolean).join(' ');
}
