/*
 * Routes both kinds of submission through one confirmation and then to one of two requests. A
 * withdrawal ends through `useWithdrawal`, which keeps a record of it until the outcome is known;
 * a change of the account ends with a notice and the way back.
 */
import { showFailure, showSuccess } from '#/components/notices/outcomes';
import { amountText, readAmount, withCurrency } from '#/domain/money/money';
import {
  type BankDetails,
  selectIsPayoutSending,
  updateBankDetails,
  walletWithdrawInitiate,
} from '#/features/wallet/state/payoutAccount';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useConfirmMoney } from './useConfirmMoney';
import type { PayoutAccount } from './usePayoutAccount';
import { accountText, useWithdrawal } from './useWithdrawal';

/**
 * Asks the user to confirm the bank details, and sends them: with an amount as the first withdrawal, without
 * one as a change of the account.
 */
export function useSubmitPayout(account: PayoutAccount) {
  const navigation = useAppNavigation();
  const { source, sending, failed, showReceipt } = useWithdrawal(account);
  // No `codeText` here: it names the account and the amount, so `submit` passes it with each
  // confirmation.
  const { confirmMoney, busy } = useConfirmMoney({
    page: routes.WALLET_WITHDRAW_REQUEST_PAGE,
    isSending: useApp(selectIsPayoutSending),
  });
  const first = useAnswer(walletWithdrawInitiate.type, {
    ok: ({ data = {} }) => showReceipt(data),
    failed: (reason, _, status) => failed(reason, status),
  });
  const tellSaved = () => showSuccess(strings('EWallet.accountSaved'));
  // After the user has left, `left` reports the result but does not navigate, as going back would
  // then close some other page.
  const change = useAnswer(updateBankDetails.type, {
    ok() {
      tellSaved();
      navigation.goBack();
    },
    failed: showFailure,
    left: ({ end, error }) => (end === 'ok' ? tellSaved() : showFailure(error)),
  });

  function submit(details: BankDetails, amount?: string) {
    const account = accountText(details.iban, details.bankName);
    // Only undefined means a change of the account; an empty amount still takes the path of a
    // withdrawal.
    if (amount === undefined)
      return confirmMoney(
        () => change.send({ data: { param: details } }),
        strings('EWallet.otpProcessUpdate', { account }),
      );
    // An amount that reads as null becomes 0 here; this function does not reject it.
    const riyals = readAmount(amount) ?? 0;
    confirmMoney(
      () => {
        // The record has to exist before the request goes out: if the answer is lost, PayoutFrame
        // relies on it to hold back the form and ask the wallet.
        sending(riyals, details.iban);
        first.send({ data: { param: { ...details, ...source, amount: String(riyals) } } });
      },
      strings('EWallet.otpProcessWithdraw', { amount: withCurrency(amountText(riyals)), account }),
    );
  }
  return { submit, busy };
}
