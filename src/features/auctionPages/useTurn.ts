import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { TimePair } from '#/domain/auction/auction';
import { getAuctionSpecificData, selectOpenAuction } from '#/features/auctions/state/open';
import { useHasEnded } from '#/features/auctions/useAuctionClock';
import { useIsCovered } from '#/platform/covered';
import type { AppState } from '#/state/actions';

const SERVER_IS_READY = 2000;

/**
 * Whether a countdown of the open auction has run out. The server knows what follows, so it is asked at once and, as its
 * own clock may still be on its way, again later, each time after twice as long. What follows without an answer is `then`.
 */
export function useTurn(pair: Partial<TimePair>, then?: () => void) {
  const store = useStore<AppState>();
  const isCovered = useIsCovered();
  const hasEnded = useHasEnded(pair);
  const ask = () => {
    const { openAuction: auctionId } = selectOpenAuction(store.getState());
    if (auctionId !== null) store.dispatch(getAuctionSpecificData({ auctionId }));
  };
  const first = useEffectEvent(ask);
  const again = useEffectEvent(() => {
    // With nothing left, the server has answered: it is not ready yet.
    if (pair.leftOverServerMs) then?.();
    ask();
  });
  useEffect(() => {
    if (!hasEnded || isCovered) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (time: number) => {
      timer = setTimeout(() => {
        wait(2 * time);
        again();
      }, time);
    };
    first();
    wait(SERVER_IS_READY);
    return () => clearTimeout(timer);
  }, [hasEnded, isCovered]);
  return hasEnded;
}
