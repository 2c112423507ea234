import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { isRefusal, isSignOut } from '#/components/notices/outcomes';
import { useStay } from '#/components/pages/Sending';
import { isMine } from '#/domain/auction/bids';
import type { Bid, BiddingId } from '#/domain/auction/records';
import { auctionNews } from '#/features/auctionEntry/auctionNews';
import {
  BIDS_SHOWN,
  type BidBody,
  fetchAuctionHistory,
  placeBid,
  selectAuction,
  selectOpenAuction,
} from '#/features/auctions/state/open';
import { notificationToast } from '#/features/auctions/widgets/toasts/notificationToast';
import { useUser } from '#/features/session/selectors';
import { type News, useUnsettled } from '#/features/unsettled/unsettled';
import { strings } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';

/**
 * A bid without a verdict. `isMissing`: it was not among the bids, and its person has been told that they may bid again.
 * `isAgain`: they did so; `refusal` is what that bid got, maybe only because the first, slow as it was, stands.
 */
type SentBid = { amount: number; isMissing?: boolean; isAgain?: boolean; refusal?: string };

/** Others may have bid more before the answer came. */
function tellSuccess(amount: number, highest = 0) {
  notificationToast('success', { amount });
  if (highest > amount) notificationToast('outBid');
}

/** The bid in doubt. */
function useSentBid(auctionId?: BiddingId) {
  const me = useUser();
  const { held, keep, settle, tell } = useUnsettled<SentBid>('bid', auctionId);

  /** Tells that it stands, if it is among these. */
  function find(bids: readonly Bid[] = []) {
    const { amount } = held() ?? {};
    const isThere = bids.some(bid => Number(bid.amount) === amount && isMine(bid, me));
    if (!amount || !isThere) return false;
    settle();
    tellSuccess(amount, Number(bids[0]?.amount));
    return true;
  }
  return {
    held,
    keep,
    settle,
    find,
    /** Nothing once the room has told the verdict. Whoever has closed it reads it again: their next press would do nothing. */
    tell(news: News) {
      if (!held()) return;
      keep({});
      tell(news);
    },
  };
}

/** A slow bid may come after it was missing: the room tells. */
function useRoomTelling(find: ReturnType<typeof useSentBid>['find'], isOn: boolean) {
  const told = useApp(state => selectOpenAuction(state).auctionHistoryData?.data.bids);
  const hear = useEffectEvent(() => isOn && find(told));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other bids may have it among them
  useEffect(() => void hear(), [told, isOn]);
}

type LateBidProps = { auctionId?: BiddingId; isOn: boolean; isOver: boolean };

/**
 * For the auction's own page, to which the bidder may have gone back meanwhile. It stands beside that page, which would be drawn
 * again with each bid.
 */
export function LateBid({ auctionId, isOn, isOver }: LateBidProps) {
  const { find, settle } = useSentBid(auctionId);
  useRoomTelling(find, isOn && !isOver);
  // Who has won tells more than that a bid may stand.
  const end = useEffectEvent(settle);
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
  return null;
}

/**
 * Places bids in an auction and tells what has become of each. One without an answer may stand, so the bids are read
 * before the next. It belongs to the screen, as does the chosen amount, because the end of a session takes away the auction
 * that the screen draws.
 */
export function usePlaceBid(auctionId?: BiddingId) {
  const store = useStore<AppState>();
  const person = useUser()?.id;
  const id = useApp(state => selectAuction(state)?.id);
  const { held, keep, settle, tell, find } = useSentBid(auctionId);
  const [stepped, setStepped] = useState(0);
  const refuse = (text: string) => {
    settle();
    notificationToast('fail', { text });
  };
  /** Until its verdict, wherever its bidder goes meanwhile. */
  const tellDoubt = () => {
    const reason = strings('notificationToast.unconfirmedDesc');
    if (id) tell(auctionNews(id, 'notificationToast.unconfirmedTitle', { reason }));
  };
  const bids = useAnswer(fetchAuctionHistory.type, {
    ok({ data }) {
      const bid = held();
      if (find(data?.bids) || !bid) return;
      if (bid.refusal !== undefined) return refuse(bid.refusal);
      notificationToast('unconfirmed', { text: strings('notificationToast.unconfirmedMissing') });
      keep({ isMissing: true });
    },
    failed: tellDoubt,
    left: () => held() && tellDoubt(),
  });
  /** Whether the last bid is uncertain; the bids are then read. */
  const check = () => {
    const bid = held();
    if (!auctionId || !bid || bid.isMissing) return false;
    bids.send({ data: { paramsData: { auctionId, page: 1, limit: BIDS_SHOWN } } });
    return true;
  };

  const { busy: isSending, send } = useAnswer(placeBid.type, {
    ok(_, { payload }) {
      settle();
      tellSuccess(payload.data.paramsData.amount, selectAuction(store.getState())?.highestBid);
    },
    failed(reason, _, status) {
      if (isRefusal(reason, status)) {
        // Of an ended session a dialog tells.
        if (isSignOut(reason)) return settle();
        const refusal = typeof reason === 'string' ? reason : '';
        if (!held()?.isAgain) return refuse(refusal);
        keep({ refusal });
      }
      check();
    },
  });
  useRoomTelling(find, !isSending);
  // After a sign-in, and on the next visit of whoever had to leave.
  const arrive = useEffectEvent(() => !isSending && check());
  // biome-ignore lint/correctness/useExhaustiveDependencies: another person has other bids
  useEffect(() => void arrive(), [auctionId, person]);
  useStay(isSending);

  return {
    stepped,
    setStepped,
    isSending,
    busy: isSending || bids.busy,
    check,
    send(paramsData: BidBody) {
      const { amount } = paramsData;
      const isAgain = held()?.amount === amount;
      keep({ amount, sentAt: Date.now(), isMissing: false, isAgain, refusal: undefined });
      send({ data: { paramsData } });
    },
  };
}

export type PlaceBid = ReturnType<typeof usePlaceBid>;
