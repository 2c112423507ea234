import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStay } from '#/components/pages/Sending';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { incrementOf, isMine, isOpeningBid, nextBid } from '#/domain/auction/bids';
import { getADPCommentParams, sellerParams } from '#/domain/auction/events';
import { type AuctionRecord, type Bid, recordIds } from '#/domain/auction/records';
import { BIDS_SHOWN, fetchAuctionHistory, placeBid } from '#/features/auctions/state/open';
import { useHasEnded } from '#/features/auctions/useAuctionClock';
import { notificationToast } from '#/features/auctions/widgets/toasts/notificationToast';
import { useBidNews } from '#/features/auctions/widgets/toasts/useBidNews';
import { useUser } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { DEFAULT_ERROR_STATUS } from '#/services/network';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';

/** The amount that the person chooses, and its way through the confirmation to the server. */
export function useBidding(auction: AuctionRecord) {
  const { highestBid, status, isZaruvaAuction } = auction;
  const least = nextBid(auction);
  const increment = incrementOf(auction);
  const isOpening = isOpeningBid(auction);
  const hasEnded = useHasEnded(auction);
  const canBid = status === consts.LIVE && !hasEnded && (isOpening || increment > 0);

  // What was stepped to counts for as long as the highest bid stays the same.
  const [stepped, setStepped] = useState({ highestBid, amount: 0 });
  const amount = isOpening || stepped.highestBid !== highestBid ? least : Math.max(stepped.amount, least);

  const sheet = useRef<SheetHandle>(null);
  /** What the open confirmation asks; nothing any more once it was sent or made void. */
  const asked = useRef<{ amount: number; basis?: number }>(undefined);
  const [shown, setShown] = useState(0);
  const withdraw = () => {
    asked.current = undefined;
    sheet.current?.close();
  };
  useBidNews('bidScreen');
  // Any other highest bid makes the question void, also one's own from another phone, and so does the end.
  const basis = canBid ? (highestBid ?? 0) : undefined;
  const check = useEffectEvent((basis?: number) => {
    if (asked.current && asked.current.basis !== basis) withdraw();
  });
  useEffect(() => check(basis), [basis]);

  const me = useUser();
  const succeed = (amount: number) => notificationToast('success', { amount, isZaruvaAuction });
  /** The bid to which no answer came. It may stand, so the bids are read before the next one. */
  const unsure = useRef<number>(undefined);
  const bids = useAnswer(fetchAuctionHistory.type, {
    ok({ data }: { data?: { bids?: Bid[] } } = {}) {
      const amount = unsure.current;
      unsure.current = undefined;
      if (!amount) return;
      if (data?.bids?.some(bid => Number(bid.amount) === amount && isMine(bid, me))) succeed(amount);
      else notificationToast('unconfirmed', { text: strings('notificationToast.unconfirmedMissing') });
    },
    failed: () => notificationToast('unconfirmed', { lasts: true }),
  });
  const readBids = () => {
    const { bidding: auctionId } = recordIds(auction);
    if (auctionId) bids.send({ data: { paramsData: { auctionId, page: 1, limit: BIDS_SHOWN } } });
  };
  const { busy: isSending, send } = useAnswer(placeBid.type, {
    ok: (_, { payload }) => succeed(payload.data.paramsData.amount),
    failed(reason, { payload }, status = DEFAULT_ERROR_STATUS) {
      if (status < DEFAULT_ERROR_STATUS)
        return notificationToast('fail', { text: typeof reason === 'string' ? reason : undefined });
      unsure.current = payload.data.paramsData.amount;
      notificationToast('unconfirmed', { lasts: true });
      readBids();
    },
  });
  const busy = isSending || bids.busy;
  // Whoever left before the answer would not learn whether they have bid.
  useStay(isSending);

  return {
    ...{ amount, least, increment, isOpening, canBid, busy, isSending, sheet, shown },
    step: (by: number) => setStepped({ highestBid, amount: Math.max(amount + by, least) }),
    ask() {
      if (!canBid || busy) return;
      if (unsure.current) return readBids();
      asked.current = { amount, basis };
      setShown(amount);
      sheet.current?.open();
    },
    withdraw,
    confirm() {
      const question = asked.current;
      withdraw();
      if (!question) return;
      const { amount } = question;
      const { number: tempAuctionId, bidding: auctionId } = recordIds(auction);
      const seller = sellerParams(auction);
      trackEventName(events.BID_PLACED_SUCCESSFULLY, getADPCommentParams(auction), {
        ...{ bid_amount: amount, screen_type: consts.BID_PLACEMENT, auction_id: tempAuctionId },
        ...seller,
      });
      send({ data: { paramsData: { amount, auctionId, tempAuctionId, groupId: seller.group_auction_id } } });
    },
  };
}
