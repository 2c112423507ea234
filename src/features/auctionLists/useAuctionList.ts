import { useIsFocused } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { AuctionItem } from '#/domain/auction/records';
import { useToken } from '#/features/session/selectors';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useReconnect } from '#/state/useAsk';
import {
  AUCTION_PAGE_SIZE,
  type AuctionQuery,
  fetchAuctionList,
  listKey,
  selectAuctionList,
} from './state/list';

const NONE: readonly AuctionItem[] = [];

/**
 * The auctions that match a query, loaded again whenever the page gains focus. Everybody's, or with `onRegister` the
 * person's own; both lists stand in one place, so each page shows only the answer to its own query.
 */
export function useAuctionList(
  query: AuctionQuery,
  { onRegister = false }: { onRegister?: boolean } = {},
): Pages<AuctionItem> & { count?: number } {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const token = useToken();
  const list = useApp(state => {
    const held = selectAuctionList(state);
    const isOwn = held.listQuery === listKey({ params: query, onRegister });
    return {
      rows: isOwn ? held.auctionListData : NONE,
      count: isOwn ? held.auctionsCount : undefined,
      busy: !isOwn || held.isListFetching || held.isPaginating,
      failed: isOwn && Boolean(held.auctionListFail || held.isPaginationError),
      ended: isOwn && (held.isPageFinished || held.auctionListData.length === held.auctionsCount),
    };
  }, shallowEqual);
  const held = list.rows.length;

  const load = (page: number) => {
    // A refresh brings as much as is shown, so that nobody loses their place.
    const pageSize = page
      ? AUCTION_PAGE_SIZE
      : Math.max(1, Math.ceil(held / AUCTION_PAGE_SIZE)) * AUCTION_PAGE_SIZE;
    // The server counts the person's own pages from 1, and takes 0 for the first one too.
    const asked = onRegister && page ? page + 1 : page;
    dispatch(fetchAuctionList({ params: { ...query, page: asked, pageSize }, onRegister }));
  };
  const { more, restart } = usePages({
    held,
    size: AUCTION_PAGE_SIZE,
    busy: list.busy,
    ended: list.ended,
    query: [query, onRegister, token, isFocused],
    isAnswered: !isFocused,
    load,
  });
  useReconnect(() => {
    if (isFocused && list.failed) more();
  });
  return { ...list, more, restart };
}
