import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { recordIds } from '#/domain/auction/records';
import type { AuctionPageParams } from '#/features/auctions/routes';
import { getAuctionSpecificData, selectAuction } from '#/features/auctions/state/open';
import { AttentionSheet, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import type { useAuctionData } from './useAuctionData';
import { useAuctionRoom } from './useAuctionRoom';
import { PageBidNews } from './widgets/bid/usePlaceBid';
import { partIn } from './widgets/Ending';

type Shown = Pick<AuctionPageParams, 'auctionId' | 'groupAuctionId' | 'isZaruvaFromGDP'> &
  Pick<ReturnType<typeof useAuctionData>, 'biddingId' | 'isLoaded' | 'renew' | 'catchUp'>;

/** Follows the page's auction and tells the person what happens in it; the page draws what is returned. */
export function useAuctionEvents({ auctionId, groupAuctionId, isZaruvaFromGDP, ...data }: Shown) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const [isWithdrawn, setIsWithdrawn] = useState(false);
  const groupId = useApp(state => {
    const auction = selectAuction(state);
    return auction?.isZaruvaAuction ? (recordIds(auction).group ?? groupAuctionId) : undefined;
  });
  const isOver = useApp(state => {
    const status = selectAuction(state)?.status;
    return status === consts.PAST || status === consts.CANCEL;
  });
  const edit = useApp(state => noticeOf(selectAuction(state) ?? {}));

  const isBidding = () =>
    navigation.getState()?.routes.at(-1)?.name === routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE;
  /** Opens the result only for a user who is watching the auction: it interrupts no payment and no form. */
  const showResult = ({ isAuctionCanceled }: { isAuctionCanceled?: boolean }) => {
    if (!isFocused && !isBidding()) return;
    const { bids, ...part } = partIn(store.getState());
    navigation.navigate(routes.AUCTION_CLOSED_PAGE_ROUTE, {
      ...part,
      fromADP: isFocused,
      isCancelled: isAuctionCanceled,
      bids: bids?.slice(0, 1),
    });
  };
  const close = (event: { isAuctionCanceled?: boolean }) => {
    showResult(event);
    // The new record tells how the auction has ended and where the deposit is now.
    if (auctionId) store.dispatch(getAuctionSpecificData({ auctionId }));
  };
  useAuctionRoom({
    auctionId,
    groupId,
    // The room of an ended auction tells nothing more.
    biddingId: data.isLoaded && !isOver ? data.biddingId : undefined,
    onMissed: data.catchUp,
    onChanged: data.renew,
    onClosed: close,
    onWithdrawn: () => setIsWithdrawn(true),
  });

  const openAll = () =>
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  const reason = isWithdrawn ? 'withdrawn' : edit;
  const notice = isFocused ? reason : null;
  // Nobody can bid any more, so the page for bids closes.
  const bringBack = useEffectEvent(() => {
    if (isBidding()) navigation.navigate(routes.AUCTION_DETAILS_PAGE_ROUTE);
  });
  useEffect(() => {
    if (reason) bringBack();
  }, [reason]);
  /** Leaves the page, because nobody can bid here now. The same may hold for the page of its group. */
  const leave = () => {
    // The notice also closes by itself, when the seller has finished.
    if (!notice) return;
    if (isZaruvaFromGDP || !navigation.canGoBack()) openAll();
    else navigation.goBack();
  };
  return (
    <>
      <PageBidNews
        auctionId={data.biddingId}
        isOn={isFocused}
        // All bids are void then.
        isOver={isOver || isWithdrawn || edit === 'rejected'}
      />
      <AttentionSheet notice={notice} onClose={leave} onExplore={openAll} />
    </>
  );
}
