import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { recordIds } from '#/domain/auction/records';
import type { AuctionPageParams } from '#/features/auctions/routes';
import { getAuctionSpecificData, selectAuction } from '#/features/auctions/state/open';
import { AttentionSheet, noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { useBidNews } from '#/features/auctions/widgets/toasts/useBidNews';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import type { useAuctionData } from './useAuctionData';
import { useAuctionRoom } from './useAuctionRoom';
import { LateBid } from './widgets/bid/usePlaceBid';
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
  const edit = useApp(state => {
    const { isAuctionEditModeOn, isAuctionGroupEditModeOn, isRejected, isGroupRejected } =
      selectAuction(state) ?? {};
    return noticeOf({
      isEditing: isAuctionEditModeOn || isAuctionGroupEditModeOn,
      isRejected: isRejected || isGroupRejected,
    });
  });
  useBidNews('page');

  const isBidding = () =>
    navigation.getState()?.routes.at(-1)?.name === routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE;
  /** Only somebody who is watching is taken to the result, and nobody out of a payment or a form. */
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
    // How it has ended, and where the deposit is now.
    if (auctionId) store.dispatch(getAuctionSpecificData({ auctionId }));
  };
  useAuctionRoom({
    auctionId,
    groupId,
    // There is nothing more to hear of one that is over.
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
  // Nobody can bid any more, so whoever was about to comes back to this page.
  const bringBack = useEffectEvent(() => {
    if (isBidding()) navigation.navigate(routes.AUCTION_DETAILS_PAGE_ROUTE);
  });
  useEffect(() => {
    if (reason) bringBack();
  }, [reason]);
  /** There is nothing to do on the page until the seller has finished; its group may be changing as well. */
  const leave = () => {
    // The notice also goes by itself, when the changes are through.
    if (!notice) return;
    if (isZaruvaFromGDP || !navigation.canGoBack()) openAll();
    else navigation.goBack();
  };
  return (
    <>
      <LateBid auctionId={data.biddingId} isOn={isFocused} isOver={isOver} />
      <AttentionSheet notice={notice} onClose={leave} onExplore={openAll} />
    </>
  );
}
