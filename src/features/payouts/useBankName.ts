import { useEffect, useEffectEvent, useState } from 'react';
import { failureText, isRefusal, isSignOut } from '#/components/notices/outcomes';
import { isComplete, wholeIban } from '#/domain/money/iban';
import { getBankName } from '#/features/wallet/state/actions';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';

type Found = { iban: string; name?: string; problem?: string };

export type BankLookup = ReturnType<typeof useBankName>;

/** Looks up the bank once the typed IBAN is complete. A result counts only for the IBAN that it was asked for. */
export function useBankName(typed: string) {
  const iban = isComplete(typed) ? wholeIban(typed) : '';
  const [found, setFound] = useState<Found>();
  const { busy, send } = useAnswer(getBankName.type, {
    ok(body, { payload }) {
      const name = body.status === false ? undefined : body.data?.[isRTL() ? 'bankAr' : 'bankEn'];
      setFound({ ...payload.data.param, name, problem: body.message });
    },
    failed(reason, { payload }, status) {
      // Whoever has to sign in again finds the form as it was.
      if (isSignOut(reason)) return;
      // Without an answer nothing is known to be wrong with the IBAN.
      const problem = isRefusal(reason, status) ? undefined : failureText(reason);
      setFound({ ...payload.data.param, problem });
    },
  });
  const lookUp = () => {
    if (iban) send({ data: { param: { iban } } });
  };
  const lookUpNew = useEffectEvent(lookUp);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one lookup for each IBAN
  useEffect(() => lookUpNew(), [iban]);

  const result = found?.iban === iban ? found : undefined;
  const hasFailed = result && !result.name && !busy;
  return {
    name: result?.name ?? '',
    problem: hasFailed ? result.problem || strings('EWallet.bankNotFound') : '',
    busy,
    lookUp,
  };
}
