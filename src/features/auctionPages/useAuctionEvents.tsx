import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { AuctionPageParams } from '#/features/auctions/routes';
import { selectAuction, selectOpenAuction } from '#/features/auctions/state/open';
import { useBidNews } from '#/features/auctions/widgets/toasts/useBidNews';
import { useIsSignedIn } from '#/features/session/selectors';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import type { useAuctionData } from './useAuctionData';
import { useAuctionRoom } from './useAuctionRoom';

type Shown = Pick<AuctionPageParams, 'auctionId' | 'groupAuctionId'> &
  Pick<ReturnType<typeof useAuctionData>, 'biddingId' | 'isLoaded' | 'load' | 'catchUp'>;

/** Follows the page's auction, and tells the person what happens in it. */
export function useAuctionEvents({ auctionId, groupAuctionId, biddingId, isLoaded, load, catchUp }: Shown) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const isLoginDone = useIsSignedIn();
  const withdrawn = useRef<SheetHandle>(null);
  const groupId = useApp(state => {
    const { isZaruvaAuction, zaruvaAuctionInfo } = selectAuction(state) ?? {};
    return isZaruvaAuction ? (zaruvaAuctionInfo?.auctionGroupId ?? groupAuctionId) : undefined;
  });
  useBidNews('page');

  /** Only somebody who is watching is taken to the result, and nobody out of a payment or a form. */
  const showResult = ({ isAuctionCanceled }: { isAuctionCanceled?: boolean }) => {
    const top = navigation.getState()?.routes.at(-1)?.name;
    if (!isFocused && top !== routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE) return;
    const { isZaruvaAuction, isRegistered, isActiveBidder } = selectAuction(store.getState()) ?? {};
    navigation.navigate(routes.AUCTION_CLOSED_PAGE_ROUTE, {
      fromADP: isFocused,
      isCancelled: isAuctionCanceled,
      isZaruvaAuction,
      isLoginDone,
      isRegistered,
      isActiveBidder,
      bids: selectOpenAuction(store.getState()).auctionHistoryData?.data.bids?.slice(0, 1),
    });
  };
  useAuctionRoom({
    auctionId,
    groupId,
    biddingId: isLoaded ? biddingId : undefined,
    onMissed: catchUp,
    onChanged: load,
    onClosed: showResult,
    onWithdrawn: () => withdrawn.current?.open(),
  });
  return withdrawn;
}
