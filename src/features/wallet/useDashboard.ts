import type { Pages } from '#/components/lists/ListPage';
import type { WalletTransaction } from '#/domain/money/movements';
import { useApp, useAppDispatch } from '#/state/actions';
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
  const loadPage = (page: number) => dispatch(fetchTransactionHistory({ page, pageSize: PAGE_SIZE, status }));
  useOnFocus(loadAccount);
  useOnFocus(() => loadPage(0), status.join());

  const busy = Boolean(isLoading || isPaginating);
  const ended = isPageFinished || rows.length < PAGE_SIZE;
  return {
    rows,
    busy,
    failed,
    ended,
    more() {
      if (!busy && !ended) loadPage(Math.ceil(rows.length / PAGE_SIZE));
    },
    restart() {
      loadAccount();
      loadPage(0);
    },
  } satisfies Pages<WalletTransaction>;
}
