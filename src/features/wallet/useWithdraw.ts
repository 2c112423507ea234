import { useStore } from 'react-redux';
import { useProblem } from '#/features/session/signIn';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { AppState } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useWalletEvent } from './events';
import type { PaymentSource, WithdrawStatus } from './state/actions';
import { selectWallet, sourceOf } from './state/walletState';

/** What a withdrawal starts with: a new payout account, a correction of the stored one, or only the amount. */
export function withdrawalStep({ userIban, isConcede, isIbanVerified, isManuallyVerified }: WithdrawStatus) {
  if (!isConcede) return userIban ? 'edit' : 'new';
  return isIbanVerified || isManuallyVerified ? 'amount' : 'edit';
}

/**
 * The withdraw button. It reads the payout account first: without that response, the holder of an account would be
 * sent to the form for a new one.
 */
export function useWithdraw() {
  const store = useStore<AppState>();
  const navigation = useAppNavigation();
  const track = useWalletEvent(consts.PROFILE);
  const { tell } = useProblem();
  const balanceNow = () => selectWallet(store.getState()).eWalletBalanceData;

  const status = useAnswer('PAYMENT_WITHDRAW_STATUS_REQUEST', {
    ok(body) {
      // Whoever has gone on by themselves asks for it anew.
      if (!navigation.isFocused()) return;
      const step = withdrawalStep(body.data ?? {});
      const form = { isEditRequested: step === 'edit', currentBalance: balanceNow() };
      if (step === 'amount') navigation.navigate(routes.WALLET_WITHDRAW_PAGE_ROUTE);
      else if (step === 'edit') navigation.push(routes.WALLET_WITHDRAW_REQUEST_PAGE, form);
      else navigation.navigate(routes.WALLET_WITHDRAW_REQUEST_PAGE, form);
    },
    failed: tell,
  });
  const askStatus = (body: PaymentSource) => status.send({ data: { body } });
  const balance = useAnswer('E_WALLET_BALANCE_REQUEST', {
    ok(body) {
      const source = sourceOf(body.data);
      if (source) askStatus(source);
      else tell(body.message);
    },
    failed: tell,
  });

  const withdraw = () => {
    track(events.WITHDRAW_CLICKED, { current_balance: balanceNow(), iban_verify_status: consts.TRUE });
    const source = sourceOf(selectWallet(store.getState()));
    if (source) askStatus(source);
    else balance.send();
  };
  return { withdraw, isWaiting: status.busy || balance.busy };
}
