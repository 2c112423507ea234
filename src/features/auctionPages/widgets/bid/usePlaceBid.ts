import { useEffect, useEffectEvent, useRef, useState } from 'react';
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
import { useBidNews } from '#/features/auctions/widgets/toasts/useBidNews';
import { depositOrder } from '#/features/payments/state/checkout';
import { useUser } from '#/features/session/selectors';
import { type News, useUnsettled } from '#/features/unsettled/unsettled';
import { strings } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';

/**
 * A bid that the server has neither confirmed nor refused. `isMissing`: the app did not find it among the bids, and has told
 * the user that they may bid again. `isAgain`: they have done so. `refusal`: the server has refused that second bid, maybe
 * only because the first one arrived late and stands.
 */
type SentBid = { amount: number; isMissing?: boolean; isAgain?: boolean; refusal?: string };

/** Others may have bid more before the answer came. */
function tellSuccess(amount: number, highest = 0) {
  notificationToast('success', { amount });
  if (highest > amount) notificationToast('outBid');
}

/** Keeps the user's bid until the server's verdict. */
function useSentBid(auctionId?: BiddingId) {
  const me = useUser();
  const { held, keep, settle, tell } = useUnsettled<SentBid>('bid', auctionId);

  /** Tells the user that their bid stands, if it is among these bids. */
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
    /** Shows a notice about the bid, unless the room has told the verdict meanwhile. */
    tell(news: News) {
      if (held()) tell(news);
    },
  };
}

/** A slow bid may arrive after the app has missed it among the bids. The room then tells of it. */
function useRoomTelling(find: ReturnType<typeof useSentBid>['find'], isOn: boolean) {
  const told = useApp(state => selectOpenAuction(state).auctionHistoryData?.data.bids);
  const hear = useEffectEvent(() => isOn && find(told));
  // biome-ignore lint/correctness/useExhaustiveDependencies: new bids may include the user's
  useEffect(() => void hear(), [told, isOn]);
}

type PageBidNewsProps = { auctionId?: BiddingId; isOn: boolean; isOver: boolean };

/**
 * Tells news of bids on the auction's page, also of the user's own bid if they went back there before its verdict. It is a
 * component of its own: each bid draws it again, but not the whole page.
 */
export function PageBidNews({ auctionId, isOn, isOver }: PageBidNewsProps) {
  const { held, find, settle } = useSentBid(auctionId);
  const { id, isRegistered } = useApp(selectAuction) ?? {};
  const deposit = useUnsettled(depositOrder.kind, id);
  useBidNews('page', held);
  useRoomTelling(find, isOn && !isOver);
  // Once the auction is over, its page says more than the notices that the bid may stand and that the deposit is held.
  const end = useEffectEvent(() => {
    settle();
    if (isRegistered) deposit.read();
  });
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
  return null;
}

/**
 * Places the user's bids, tells what has become of each, and tells news of other bids. A bid without an answer may stand, so
 * the app reads the bids before the user can place the next one. The screen itself calls this hook: the parts that draw the
 * auction go when the session ends, and the chosen amount would go with them.
 */
export function usePlaceBid(auctionId?: BiddingId) {
  const store = useStore<AppState>();
  const person = useUser()?.id;
  const id = useApp(state => selectAuction(state)?.id);
  const { held, keep, settle, tell, find } = useSentBid(auctionId);
  useBidNews('bidScreen', held);
  const [stepped, setStepped] = useState(0);
  const sentAt = useRef(0);
  const refuse = (text: string) => {
    settle();
    notificationToast('fail', { text });
  };
  /** This notice stays until the verdict, whatever page the user opens meanwhile. */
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
  /** Returns whether the last bid is in doubt, and then reads the bids. */
  const check = () => {
    const bid = held();
    if (!auctionId || !bid || bid.isMissing) return false;
    bids.send({ data: { paramsData: { auctionId, page: 1, limit: BIDS_SHOWN } } });
    return true;
  };

  const fail = (reason: unknown, status?: number) => {
    if (isRefusal(reason, status)) {
      // A dialog tells that the session has ended.
      if (isSignOut(reason)) return settle();
      const refusal = typeof reason === 'string' ? reason : '';
      if (!held()?.isAgain) return refuse(refusal);
      keep({ refusal });
    }
    check();
  };
  const { busy: isSending, send } = useAnswer(placeBid.type, {
    ok(_, { payload }) {
      settle();
      tellSuccess(payload.data.paramsData.amount, selectAuction(store.getState())?.highestBid);
    },
    failed: (reason, _, status) => fail(reason, status),
    // The page closes as soon as the seller edits the auction. The user may have bid anew since.
    left: ({ end, error, status }) =>
      end === 'failed' && held()?.sentAt === sentAt.current && fail(error, status),
  });
  useRoomTelling(find, !isSending);
  // After a sign-in, and when the user comes back to this page, a bid may still be in doubt.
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
      sentAt.current = Date.now();
      keep({ amount, sentAt: sentAt.current, isMissing: false, isAgain, refusal: undefined });
      send({ data: { paramsData } });
    },
  };
}

export type PlaceBid = ReturnType<typeof usePlaceBid>;
