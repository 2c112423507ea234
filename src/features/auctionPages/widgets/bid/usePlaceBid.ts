import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { isRefusal } from '#/components/notices/outcomes';
import { useStay } from '#/components/pages/Sending';
import { isMine } from '#/domain/auction/bids';
import type { BiddingId } from '#/domain/auction/records';
import {
  BIDS_SHOWN,
  type BidBody,
  fetchAuctionHistory,
  placeBid,
  selectAuction,
} from '#/features/auctions/state/open';
import { notificationToast } from '#/features/auctions/widgets/toasts/notificationToast';
import { useUser } from '#/features/session/selectors';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { useAnswer } from '#/state/answers';

/** Others may have bid more before the answer came. */
function tellSuccess(amount: number, highest = 0) {
  notificationToast('success', { amount });
  if (highest > amount) notificationToast('outBid');
}

/**
 * Places bids in an auction and tells what has become of each. One without an answer may stand, so the bids are read
 * before the next. It belongs to the screen, because the end of a session takes away the auction that the screen draws.
 */
export function usePlaceBid(auctionId?: BiddingId) {
  const store = useStore<AppState>();
  const me = useUser();
  const { held, keep, settle } = useUnsettled<{ amount: number }>('bid', auctionId);

  const bids = useAnswer(fetchAuctionHistory.type, {
    ok({ data }) {
      const { amount } = held() ?? {};
      settle();
      if (!amount) return;
      if (data?.bids?.some(bid => Number(bid.amount) === amount && isMine(bid, me)))
        tellSuccess(amount, Number(data.bids[0]?.amount));
      else notificationToast('unconfirmed', { text: strings('notificationToast.unconfirmedMissing') });
    },
    failed: () => notificationToast('unconfirmed', { lasts: true }),
  });
  /** Whether the last bid is uncertain; the bids are then read. */
  const check = () => {
    if (!auctionId || !held()) return false;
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
        settle();
        // An ended session has no words here: a dialog says so.
        notificationToast('fail', { text: typeof reason === 'string' ? reason : undefined });
      } else {
        notificationToast('unconfirmed', { lasts: true });
        check();
      }
    },
  });
  // After a sign-in, and on the next visit of whoever had to leave.
  const arrive = useEffectEvent(() => !isSending && check());
  // biome-ignore lint/correctness/useExhaustiveDependencies: another person has other bids
  useEffect(() => void arrive(), [auctionId, me?.id]);
  useStay(isSending);

  return {
    isSending,
    busy: isSending || bids.busy,
    check,
    send(paramsData: BidBody) {
      keep({ amount: paramsData.amount, sentAt: Date.now() });
      send({ data: { paramsData } });
    },
  };
}

export type PlaceBid = ReturnType<typeof usePlaceBid>;
