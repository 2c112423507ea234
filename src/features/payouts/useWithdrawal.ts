import { showBanner } from '#/components/notices/Banner';
import { shortMask } from '#/domain/money/iban';
import { payoutProblem } from '#/domain/money/payout';
import type { Withdrawal } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import { strings } from '#/services/texts';

/** Without a text from the server (no response, or a gateway's error page), the payout may have gone through. */
export function showPayoutFailure(reason?: unknown) {
  const text = reason && reason !== DEFAULT_ERROR_STRING ? String(reason) : strings('EWallet.unconfirmed');
  showBanner({ title: strings('app.error'), text, autoHide: 6000, hideOnPress: true });
}

/** What both withdrawal forms share: the wallet that pays, the rule for the amount, and the receipt. */
export function useWithdrawal() {
  const navigation = useAppNavigation();
  const available = Number(useWallet('eWalletBalanceData'));
  const balance = Number.isNaN(available) ? undefined : available;
  return {
    balance,
    source: {
      paymentSourceType: useWallet('paymentSourceType'),
      paymentSourceTypeId: useWallet('paymentSourceTypeId'),
    },
    problemOf(amount: string) {
      const problem = payoutProblem(amount, balance);
      return problem ? strings(problem) : '';
    },
    showReceipt: ({ amount, id }: Withdrawal, iban: string) =>
      navigation.replace(routes.SUCCESS_REGISTRATION, {
        withdrawSuccess: true,
        amount,
        RequestID: id,
        IBNNumber: shortMask(iban),
      }),
  };
}
