import { useIsFocused } from '@react-navigation/native';
import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { AuctionItem } from '#/domain/auction/records';
import { useToken } from '#/features/session/selectors';
import { type AppState, useApp } from '#/state/actions';
import { usePages, withAllShown } from '#/state/pages';
import {
  AUCTION_PAGE_SIZE,
  type AuctionQuery,
  fetchAuctionList,
  listKey,
  nextPage,
  selectAuctionList,
} from './state/list';

const NONE: readonly AuctionItem[] = [];

/**
 * The auctions that match a query, loaded again whenever the page gains focus: everybody's, or with `onRegister` the
 * person's own. Until the answer to a new query comes, nothing shows of the one before.
 */
export function useAuctionList(
  query: AuctionQuery,
  { onRegister = false }: { onRegister?: boolean } = {},
): Pages<AuctionItem> {
  const store = useStore<AppState>();
  const isFocused = useIsFocused();
  const token = useToken();
  const list = useApp(state => {
    const held = selectAuctionList(state);
    const isOwn = held.listQuery === listKey({ params: query, onRegister });
    return {
      rows: isOwn ? held.auctionListData : NONE,
      busy: !isOwn || held.isListFetching || held.isPaginating,
      reason: (isOwn && held.auctionListErrorData) || undefined,
      failed: isOwn && Boolean(held.auctionListFail || held.isPaginationError),
      ended: isOwn && (held.isPageFinished || held.auctionListData.length === held.auctionsCount),
    };
  }, shallowEqual);
  const { more, restart } = usePages({
    held: list.rows.length,
    size: AUCTION_PAGE_SIZE,
    busy: list.busy,
    ended: list.ended,
    query: [query, onRegister, token, isFocused],
    isAnswered: !isFocused,
    next: () => nextPage(selectAuctionList(store.getState())),
    load(page) {
      // The server counts the person's own pages from 1, and takes 0 for the first one too.
      const asked = onRegister && page ? page + 1 : page;
      const params = withAllShown({ ...query, page: asked, pageSize: AUCTION_PAGE_SIZE }, list.rows);
      store.dispatch(fetchAuctionList({ params, onRegister }));
    },
  });
  return { ...list, more, restart };
}
