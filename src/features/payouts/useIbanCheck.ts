import { useEffect } from 'react';
import { wholeIban } from '#/domain/money/iban';
import { needsProof } from '#/domain/money/payout';
import type { WithdrawStatus } from '#/features/wallet/state/actions';
import { doVerifyPrompt, selectIbanCheck, verifyIban } from '#/features/wallet/state/payoutAccount';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

export type IbanStanding = ReturnType<typeof useIbanCheck>;

/** Whether the typed IBAN may be paid to: as the verified payout account, by a check just passed, or with a proof. */
export function useIbanCheck(typed: string, account: WithdrawStatus) {
  const dispatch = useAppDispatch();
  const iban = wholeIban(typed);
  const held = useApp(selectIbanCheck);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a check ends with its IBAN, and with the form
  useEffect(() => () => dispatch(doVerifyPrompt()), [dispatch, iban]);

  const check = held?.iban === iban ? held : undefined;
  const isStored = iban === account.iban;
  const isVerified = Boolean(check?.status || (isStored && account.isIbanVerified));
  const isOffline = needsProof(check);
  const isRefused = check && !check.status && !isOffline;
  return {
    iban,
    isVerified,
    hasJustPassed: Boolean(check?.status),
    isOffline,
    isByProof: !isVerified && (isOffline || (isStored && Boolean(account.walletDocFile))),
    isChecking: Boolean(held?.loading),
    problem: isRefused ? check.message || strings('app.somethingWentWrong') : '',
    verify: () => dispatch(verifyIban({ params: { iban } })),
    /** Says that the check is missing, after a submission without it. */
    demand: () =>
      dispatch(
        doVerifyPrompt({ data: null, message: strings('EWallet.skipVerifyMessage'), status: false, iban }),
      ),
  };
}
