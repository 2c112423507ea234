import { showBanner } from '#/components/notices/Banner';
import { failureText, isRefusal } from '#/components/notices/outcomes';
import { shortMask } from '#/domain/money/iban';
import { knownPayouts, PAYOUT, payoutProblem, type SentPayout } from '#/domain/money/payout';
import { useUnsettled } from '#/features/unsettled/unsettled';
import type { Withdrawal } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { leftToRight } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { PayoutAccount } from './usePayoutAccount';

/** The account that gets the money, in one line. */
export const accountText = (iban = '', bankName = '') => `${bankName} ${leftToRight(shortMask(iban))}`.trim();

const showPayoutFailure = (reason: unknown) =>
  void showBanner({
    title: strings('app.error'),
    text: failureText(reason),
    autoHide: 6000,
    hideOnPress: true,
  });

/**
 * What both withdrawal forms share: the wallet that pays, the rule for the amount, and how a withdrawal ends.
 * The app remembers a withdrawal that the server has not confirmed. The page then asks the wallet about it
 * before it shows the form again.
 */
export function useWithdrawal(account: PayoutAccount) {
  const navigation = useAppNavigation();
  const available = Number(useWallet('eWalletBalanceData'));
  const balance = Number.isNaN(available) ? undefined : available;
  const { keep, held, settle } = useUnsettled<SentPayout>(PAYOUT);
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
    sending(amount: number, iban: string) {
      keep({ amount, iban, known: knownPayouts(account), sentAt: Date.now() });
    },
    /** Only a refusal with a reason counts as the server's verdict. */
    failed(reason: unknown, status?: number) {
      if (!reason || !isRefusal(reason, status)) return;
      settle();
      showPayoutFailure(reason);
    },
    /** The receipt names the account to which the withdrawal was sent, even if there is a newer one. */
    showReceipt({ amount, id }: Withdrawal) {
      const iban = held()?.iban ?? '';
      settle();
      navigation.replace(routes.SUCCESS_REGISTRATION, {
        withdrawSuccess: true,
        amount,
        RequestID: id,
        IBNNumber: shortMask(iban),
      });
    },
  };
}
