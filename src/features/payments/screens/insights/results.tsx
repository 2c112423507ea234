import { useEffect } from 'react';
import { files } from '#/components/assets/files';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Receipt } from '#/components/words/Receipt';
import { amountText, withCurrency } from '#/domain/money/money';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { backToListing } from '../../exits';
import { NoPayment } from '../../widgets/faces';

const USUAL_QUANTITY = 20;

export function SuccessScreen({ route }: ScreenProps<'SuccessScreen'>) {
  const navigation = useAppNavigation();
  const { selectedPackageData: plan, propertyId, answer } = route?.params ?? {};
  const status = answer?.data;
  const isPaid = Boolean(status?.isTransactionSuccess || status?.paymentStatus === insights.SUCCESS);
  const plan_name = plan?.slug;
  useEffect(() => {
    if (isPaid) trackEventName(events.INSIGHTS_SUCCESS_SCREEN, { plan_name });
  }, [isPaid, plan_name]);

  const navigateToPropertyDetail = () => {
    trackEventName(events.INSIGHTS_DONE_CLICKED, { plan_name });
    backToListing(navigation, propertyId);
  };
  useBackKey(isPaid ? navigateToPropertyDetail : undefined);

  if (!isPaid) return <NoPayment />;
  const rows = [
    { label: strings('propertyInsights.referenceId'), value: status?.transactionId },
    {
      label: strings('propertyInsights.Amount'),
      value: plan?.price === undefined ? undefined : withCurrency(amountText(plan.price)),
    },
  ];
  return (
    <OutcomePage
      tone="success"
      picture={files.celebrated}
      title={strings('propertyInsights.paymentSuccessful')}
      lines={[
        strings('propertyInsights.successDesc', { quantity: plan?.defaultQuantity || USUAL_QUANTITY }),
        <Receipt key="receipt" rows={rows} />,
      ]}
      buttons={[{ text: strings('propertyInsights.done'), onPress: navigateToPropertyDetail }]}
      onClose={navigateToPropertyDetail}
    />
  );
}

export function NewPaymentFailedScreen({ route }: ScreenProps<'NewPaymentFailure'>) {
  const navigation = useAppNavigation();
  const { selectedPackageData, propertyId, answer } = route?.params ?? {};
  const hasVerdict = answer !== undefined;
  const message = answer?.message;
  const plan_name = selectedPackageData?.slug;
  useEffect(() => {
    if (hasVerdict) trackEventName(events.INSIGHTS_FAILURE_SCREEN, { plan_name, failed_reason: message });
  }, [hasVerdict, plan_name, message]);

  const handleTryAgainPress = () => {
    // A second tap would pay a second time.
    if (!navigation.isFocused()) return;
    trackEventName(events.INSIGHTS_TRY_AGAIN_CLICKED, { plan_name });
    navigation.replace(routes.INSIGHTS_PAYMENT_SCREEN, { selectedPackageData, propertyId });
  };
  if (!hasVerdict) return <NoPayment />;
  return (
    <OutcomePage
      tone="failure"
      title={strings('propertyInsights.failedPayment')}
      lines={[message]}
      buttons={[{ text: strings('EWallet.tryAgain'), onPress: handleTryAgainPress }]}
      onClose={() => backToListing(navigation, propertyId)}
    />
  );
}
