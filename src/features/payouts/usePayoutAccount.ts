import { useState } from 'react';
import {
  type Balance,
  fetchWalletBalance,
  getWithDrawStatus,
  type WalletBody,
  type WithdrawStatus,
} from '#/features/wallet/state/actions';
import { selectIsPayoutSending } from '#/features/wallet/state/payoutAccount';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

/** Loads the balance and then the payout account whenever the page gains focus. The store keeps no copy of the account. */
export function usePayoutAccount() {
  const [account, setAccount] = useState<WithdrawStatus>();
  const [readAt, setReadAt] = useState(0);
  const status = useAnswer(getWithDrawStatus.type, {
    ok(body?: WalletBody<WithdrawStatus>) {
      if (!body?.status) return;
      setAccount(body.data ?? {});
      setReadAt(Date.now());
    },
  });
  const balance = useAnswer(fetchWalletBalance.type, {
    ok(body?: WalletBody<Balance>) {
      if (!body?.data) return;
      const { paymentSourceType, paymentSourceTypeId } = body.data;
      status.send({ data: { body: { paymentSourceType, paymentSourceTypeId } } });
    },
  });
  const isSending = useApp(selectIsPayoutSending);
  const retry = () => balance.send();
  // Back from the code page a payout is in flight, which reloads the balance when it ends.
  useOnFocus(() => {
    if (!account || !isSending) retry();
  });
  return { account, readAt, isLoading: balance.busy || status.busy, retry };
}
