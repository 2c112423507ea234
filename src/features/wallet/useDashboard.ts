/*
 * Turns the wallet's stored history into the paging object that a list page works with. Account
 * details and balance are requested by `loadAccount`, history pages by the `load` given to
 * `usePages`, and gaining focus sets off both. The rows and flags come back through the wallet's
 * state, not through the dispatched calls.
 */
import type { Pages } from '#/components/lists/ListPage';
import { titledLike, type WalletTransaction } from '#/domain/money/movements';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchTransactionHistory, fetchWalletBalance, getWalletDetails } from './state/actions';
import { selectWallet, useWallet } from './state/walletState';

const PAGE_SIZE = 10;

/** Loads the wallet whenever its page gains focus, and pages through the history that `status` filters. */
export function useDashboard(status: readonly string[]) {
  const dispatch = useAppDispatch();
  const rows = useWallet('eWalletHistoryData') ?? [];
  const isLoading = useWallet('istransactionsFetching');
  const isPaginating = useWallet('isPaginating');
  const isPageFinished = useWallet('isPageFinished');
  const failed = useApp(state => selectWallet(state).historyFail || selectWallet(state).nextPageFail);

  const loadAccount = () => {
    dispatch(getWalletDetails());
    dispatch(fetchWalletBalance());
  };
  const busy = Boolean(isLoading || isPaginating);
  // Fewer rows than one page hold means that nothing follows: 7 rows end the list whatever the
  // flag says, while 10 rows wait for `isPageFinished`. An empty list counts as ended too.
  const ended = isPageFinished || rows.length < PAGE_SIZE;
  const { more, restart } = usePages({
    held: rows.length,
    size: PAGE_SIZE,
    busy,
    ended,
    query: status,
    // The focus asks.
    isAnswered: true,
    // A row's title may stand for several statuses.
    load: page =>
      dispatch(fetchTransactionHistory({ page, pageSize: PAGE_SIZE, status: titledLike(status) })),
  });
  useOnFocus(loadAccount, undefined, 0);
  // The joined string stays equal for equal filters, where an array rebuilt with the same statuses
  // would differ by identity.
  useOnFocus(restart, status.join(), 0);

  return {
    rows,
    busy,
    failed,
    ended,
    more,
    // The inner call reaches the `restart` of `usePages`, because a method's own name isn't in
    // scope in its body.
    restart() {
      loadAccount();
      restart();
    },
  } satisfies Pages<WalletTransaction>;
}
