import { showNews } from '#/components/notices/news';
import { amountText, withCurrency } from '#/domain/money/money';
import { PAYOUT, payoutOutcome, type SentPayout } from '#/domain/money/payout';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { routes } from '#/services/names/routes';
import { useRootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useReadAccount } from './usePayoutAccount';

/** A withdrawal whose answer did not come before its page had gone. */
export function LeftPayout() {
  const navigation = useRootNavigation();
  const { held, settle } = useUnsettled<SentPayout>(PAYOUT);
  const { isLoading, read } = useReadAccount(account => {
    const sent = held();
    const outcome = sent && payoutOutcome(sent, account, Date.now());
    if (!outcome) return;
    settle();
    const amount = withCurrency(amountText(sent.amount));
    const isMade = outcome === 'made';
    showNews({
      title: isMade ? strings('EWallet.withdrawRequested') : strings('EWallet.payoutMissing', { amount }),
      text: isMade ? amount : undefined,
      isGood: isMade,
      link: strings('payment.seeDetails'),
      onPress: () => navigation.navigate(routes.WALLET_DESIGN),
    });
  });
  useAsking(() => {
    if (!isLoading) read();
  });
  return null;
}
