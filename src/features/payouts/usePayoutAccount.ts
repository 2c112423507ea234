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

/**
 * Reads the wallet's balance, its payout account and its withdrawals, one after the other. `askedAt` is when
 * the request for the withdrawals was sent: if the phone sleeps meanwhile, the answer is old when it arrives.
 */
export function useReadAccount(then: (account: PayoutAccount, askedAt: number) => void) {
  const account = useRef<WithdrawStatus>({});
  const askedAt = useRef(0);
  const payouts = useAnswer(getMovements.type, {
    ok: body =>
      then({ ...account.current, payouts: body.data?.walletTransactionHistory ?? [] }, askedAt.current),
  });
  const status = useAnswer(getWithDrawStatus.type, {
    ok(body) {
      // Before the first withdrawal there may be no status, or a false one.
      account.current = body.data ?? {};
      askedAt.current = Date.now();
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

/**
 * Loads the payout account whenever the page gains focus, the user comes back to the app, or the server has
 * answered a change of the account or a withdrawal.
 */
export function usePayoutAccount() {
  const [account, setAccount] = useState<PayoutAccount>();
  const [readAt, setReadAt] = useState(0);
  const { isLoading, read } = useReadAccount((account, askedAt) => {
    setAccount(account);
    setReadAt(askedAt);
  });
  const isSending = useApp(selectIsPayoutSending);
  const load = () => {
    if (!account || !isSending) read();
  };
  useOnFocus(load, String(isSending), 0);
  return { account, setAccount, readAt, isLoading, retry: read };
}
