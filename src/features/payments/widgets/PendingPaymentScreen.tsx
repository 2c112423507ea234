import { OutcomePage } from '#/components/pages/OutcomePage';
import { isMoreThanOneHourAgo } from '#/services/dates';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** Shown instead of a new checkout while an earlier order awaits confirmation. */
export function PendingPaymentScreen({ transactionDate }: { transactionDate?: string }) {
  const navigation = useAppNavigation();
  const isOld = isMoreThanOneHourAgo(transactionDate);
  return (
    <OutcomePage
      tone="waiting"
      title={strings('propertyInsights.awatingPaymentConfirmation')}
      lines={[strings(isOld ? 'propertyInsights.awaitingPaymentMsg' : 'propertyInsights.recentlyPaymentMsg')]}
      onClose={() => navigation.goBack()}
    />
  );
}
