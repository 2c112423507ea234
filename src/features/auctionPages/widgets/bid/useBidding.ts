import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showFailure } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { incrementOf, isOpeningBid, nextBid } from '#/domain/auction/bids';
import { getADPCommentParams, sellerParams } from '#/domain/auction/events';
import { type AuctionRecord, recordIds } from '#/domain/auction/records';
import { getAuctionSpecificData } from '#/features/auctions/state/open';
import { useBidNews } from '#/features/auctions/widgets/toasts/useBidNews';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAnswer } from '#/state/answers';
import { useTurn } from '../../useTurn';
import type { PlaceBid } from './usePlaceBid';

/** The amount that the person chooses, and its way through the confirmation to the server. */
export function useBidding(auction: AuctionRecord, placing: PlaceBid, isLeading: boolean) {
  const { highestBid, status } = auction;
  const least = nextBid(auction);
  const increment = incrementOf(auction);
  const isOpening = isOpeningBid(auction);
  // The page beneath rests, and its room may have gone silent: a lost connection shows only after a while.
  const hasEnded = useTurn(auction);
  const canBid = status === consts.LIVE && !hasEnded && (isOpening || increment > 0);

  // What was stepped to counts until it is too low.
  const { stepped, setStepped } = placing;
  const isStepped = !isOpening && stepped >= least;
  const amount = isStepped ? stepped : least;

  const sheet = useRef<SheetHandle>(null);
  /** What the open confirmation asks; nothing any more once it was sent or made void. */
  const asked = useRef<{ amount: number; basis?: number }>(undefined);
  const [shown, setShown] = useState(0);
  const withdraw = () => {
    asked.current = undefined;
    sheet.current?.close();
  };
  // A lost connection shows only after a while, and whoever has been outbid meanwhile must not be told that they lead.
  const standing = useAnswer(getAuctionSpecificData.type, {
    failed(reason) {
      if (!asked.current) return;
      withdraw();
      showFailure(reason);
    },
  });
  useBidNews('bidScreen');
  // Any other highest bid makes the question void, also one's own from another phone, and so does the end.
  const basis = canBid ? (highestBid ?? 0) : undefined;
  const check = useEffectEvent((basis?: number) => {
    if (asked.current && asked.current.basis !== basis) withdraw();
  });
  useEffect(() => check(basis), [basis]);

  return {
    amount,
    isStepped,
    least,
    increment,
    isOpening,
    canBid,
    sheet,
    shown,
    isChecking: standing.busy,
    step: (by: number) => setStepped(Math.max(amount + by, least)),
    ask() {
      if (!canBid || placing.busy || placing.check()) return;
      asked.current = { amount, basis };
      setShown(amount);
      sheet.current?.open();
      const { number: auctionId } = recordIds(auction);
      if (isLeading && auctionId) standing.send({ data: { auctionId } });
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
        bid_amount: amount,
        screen_type: consts.BID_PLACEMENT,
        auction_id: tempAuctionId,
        ...seller,
      });
      placing.send({ amount, auctionId, tempAuctionId, groupId: seller.group_auction_id });
    },
  };
}
