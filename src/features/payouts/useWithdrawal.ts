import { showBanner } from '#/components/notices/Banner';
import { isSignOut } from '#/components/notices/outcomes';
import { shortMask } from '#/domain/money/iban';
import { payoutProblem } from '#/domain/money/payout';
import type { Withdrawal } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { leftToRight } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import { strings } from '#/services/texts';

/**
 * Without a text from the server (no response, or a gateway's error page), the payout may have gone through; also when
 * the session ended meanwhile, unless the payout itself was refused for it (`status`).
 */
export function showPayoutFailure(reason?: unknown, _asked?: unknown, status?: number) {
  const isKnown = reason && reason !== DEFAULT_ERROR_STRING && !(isSignOut(reason) && !status);
  const text = isKnown ? String(reason) : strings('EWallet.unconfirmed');
  showBanner({ title: strings('app.error'), text, autoHide: 6000, hideOnPress: true });
}

/** The account that gets the money, in one line. */
export const accountText = (iban = '', bankName = '') => `${bankName} ${leftToRight(shortMask(iban))}`.trim();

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
