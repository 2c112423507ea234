import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { TimePair } from '#/domain/auction/auction';
import { getAuctionSpecificData, selectOpenAuction } from '#/features/auctions/state/open';
import { useHasEnded } from '#/features/auctions/useAuctionClock';
import type { AppState } from '#/state/actions';

const SERVER_IS_READY = 2000;

/**
 * Whether a countdown of the open auction has run out. The server knows what follows, so it is asked at once and, as its
 * own clock may still be on its way, once more after `then`.
 */
export function useTurn(pair: Partial<TimePair>, then?: () => void) {
  const store = useStore<AppState>();
  const hasEnded = useHasEnded(pair);
  const ask = () => {
    const { openAuction: auctionId } = selectOpenAuction(store.getState());
    if (auctionId !== null) store.dispatch(getAuctionSpecificData({ auctionId }));
  };
  const first = useEffectEvent(ask);
  const second = useEffectEvent(() => {
    then?.();
    ask();
  });
  useEffect(() => {
    if (!hasEnded) return;
    first();
    const timer = setTimeout(() => second(), SERVER_IS_READY);
    return () => clearTimeout(timer);
  }, [hasEnded]);
  return hasEnded;
}
