import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showFailure } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { incrementOf, isOpeningBid, nextBid } from '#/domain/auction/bids';
import { getADPCommentParams, sellerParams } from '#/domain/auction/events';
import { type AuctionRecord, recordIds } from '#/domain/auction/records';
import { getAuctionSpecificData } from '#/features/auctions/state/open';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAnswer } from '#/state/answers';
import { useTurn } from '../../useTurn';
import type { PlaceBid } from './usePlaceBid';

/** Holds the amount that the user chooses, asks them to confirm it, and sends the bid. */
export function useBidding(auction: AuctionRecord, placing: PlaceBid, isLeading: boolean) {
  const { highestBid, status } = auction;
  const least = nextBid(auction);
  const increment = incrementOf(auction);
  const isOpening = isOpeningBid(auction);
  // The auction's page doesn't watch the countdown while it is covered, and a lost connection may hide the end.
  const hasEnded = useTurn(auction);
  const canBid = status === consts.LIVE && !hasEnded && (isOpening || increment > 0);

  // The amount that the user has stepped to counts until it is too low.
  const { stepped, setStepped } = placing;
  const isStepped = !isOpening && stepped >= least;
  const amount = isStepped ? stepped : least;

  const sheet = useRef<SheetHandle>(null);
  /** What the open confirmation asks about. It is empty once the bid was sent or the question withdrawn. */
  const asked = useRef<{ amount: number; basis?: number }>(undefined);
  const [shown, setShown] = useState(0);
  const withdraw = () => {
    asked.current = undefined;
    sheet.current?.close();
  };
  // The app notices a lost connection only after some seconds, and somebody may have outbid a leader meanwhile. So it
  // asks the server before it warns a leader that they lead. Others can bid without that answer.
  const standing = useAnswer(getAuctionSpecificData.type, {
    failed(reason) {
      if (!asked.current || !isLeading) return;
      withdraw();
      showFailure(reason);
    },
  });
  // A new highest bid closes the confirmation, also the user's own from another phone, and so does the auction's end.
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
