import { amountText, withCurrency } from '#/domain/money/money';
import { PAYOUT, payoutOutcome, type SentPayout } from '#/domain/money/payout';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useReadAccount } from './usePayoutAccount';

/** Tells the user whether their withdrawal was made, if its page closed before the server answered. */
export function LeftPayout() {
  const { held, settle, tell } = useUnsettled<SentPayout>(PAYOUT);
  const { isLoading, read } = useReadAccount((account, askedAt) => {
    const sent = held();
    const outcome = sent && payoutOutcome(sent, account, askedAt);
    if (!outcome) return;
    settle();
    const amount = withCurrency(amountText(sent.amount));
    const isMade = outcome === 'made';
    tell({
      title: isMade ? strings('EWallet.withdrawRequested') : strings('EWallet.payoutMissing', { amount }),
      text: isMade ? amount : undefined,
      isGood: isMade,
      to: { route: routes.WALLET_DESIGN },
    });
  });
  useAsking(() => {
    if (!isLoading) read();
  });
  return null;
}
