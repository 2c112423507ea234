import { useRef, useState } from 'react';
import { PAYOUT_STATUSES } from '#/domain/money/movements';
import type { Payouts } from '#/domain/money/payout';
import {
  fetchWalletBalance,
  getMovements,
  getWithDrawStatus,
  type WithdrawStatus,
} from '#/features/wallet/state/actions';
import { selectIsPayoutSending } from '#/features/wallet/state/payoutAccount';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

/** The payout account, with the withdrawals that the wallet knows. */
export type PayoutAccount = WithdrawStatus & Payouts;

/** Reads the wallet's balance, its payout account and its withdrawals, one after the other; the store keeps no copy. */
export function useReadAccount(then: (account: PayoutAccount) => void) {
  const account = useRef<WithdrawStatus>({});
  const payouts = useAnswer(getMovements.type, {
    ok: body => then({ ...account.current, payouts: body.data?.walletTransactionHistory ?? [] }),
  });
  const status = useAnswer(getWithDrawStatus.type, {
    ok(body) {
      // Before the first withdrawal there may be no status, or a false one.
      account.current = body.data ?? {};
      payouts.send({ status: PAYOUT_STATUSES });
    },
  });
  const balance = useAnswer(fetchWalletBalance.type, {
    ok(body) {
      if (!body.data) return;
      const { paymentSourceType, paymentSourceTypeId } = body.data;
      status.send({ data: { body: { paymentSourceType, paymentSourceTypeId } } });
    },
  });
  return { isLoading: balance.busy || status.busy || payouts.busy, read: () => balance.send() };
}

/** Loads the payout account whenever the page gains focus. */
export function usePayoutAccount() {
  const [account, setAccount] = useState<PayoutAccount>();
  const [readAt, setReadAt] = useState(0);
  const { isLoading, read } = useReadAccount(account => {
    setAccount(account);
    setReadAt(Date.now());
  });
  const isSending = useApp(selectIsPayoutSending);
  // Back from the code page a payout is in flight, which reloads the balance when it ends.
  useOnFocus(() => {
    if (!account || !isSending) read();
  });
  return { account, readAt, isLoading, retry: read };
}
