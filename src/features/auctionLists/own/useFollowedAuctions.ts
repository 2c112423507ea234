import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { AuctionItem, AuctionStatus } from '#/domain/auction/records';
import {
  followedAuctions,
  FOLLOWED_PAGE_SIZE as SIZE,
  selectAuctionSupport,
} from '#/features/auctions/state/support';
import { useForeground } from '#/platform/life';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages, withAllShown } from '#/state/pages';

/**
 * The auctions of one status that the person follows. Their cards take out what is unfollowed; the page of an auction can't,
 * so the list is loaded again on the way back.
 */
export function useFollowedAuctions(status: AuctionStatus): Pages<AuctionItem> {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const list = useApp(state => {
    const held = selectAuctionSupport(state);
    return {
      rows: held.allFollowedData,
      busy: Boolean(held.isAllServerFavPropFetching),
      failed: held.allServerFavPropFail,
      ended: held.isFollowedPageFinished,
    };
  }, shallowEqual);
  const { rows } = list;
  const pages = usePages({
    ...list,
    held: rows.length,
    size: SIZE,
    query: [status, isFocused],
    isAnswered: !isFocused,
    // The server counts its pages from 1, and takes 0 for the first one too. Where entries have left, the page that is
    // no longer full is asked for again: what moved up into it would be missed otherwise.
    next: () => Math.floor(rows.length / SIZE) + 1,
    load(page) {
      const query = { type: consts.FOLLOWED_AUCTION, subType: status, page, pageSize: SIZE };
      dispatch(followedAuctions({ requestParam: withAllShown(query, rows) }));
    },
  });
  useForeground(pages.restart);
  // Unfollowing has emptied what was loaded, but there are more.
  const isUsedUp = !rows.length && list.ended === false && !list.busy && !list.failed;
  const goOn = useEffectEvent(pages.restart);
  useEffect(() => {
    if (isUsedUp) goOn();
  }, [isUsedUp]);
  return { ...list, ...pages };
}
