import { shallowEqual } from 'react-redux';
import { useIsSignedIn } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { fetchWalletBalance, getWithDrawStatus } from './state/actions';
import { selectWallet, sourceOf } from './state/walletState';

/** For the More tab: loads the signed-in user's balance, and the payout IBAN once the wallet is known. */
export function useFreshWallet() {
  const source = useApp(state => sourceOf(selectWallet(state)), shallowEqual);
  useAsk(useIsSignedIn() && fetchWalletBalance());
  useAsk(source && getWithDrawStatus({ body: source, forStatus: true }));
}
