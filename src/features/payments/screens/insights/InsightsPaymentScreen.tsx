import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import type { InsightPackage } from '#/domain/money/payment';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { insightCheckoutBody, insightsOrder, selectPendingOrder } from '../../state/purchase';
import { usePayment } from '../../usePayment';
import { PaymentLoader } from '../../widgets/faces';
import { PendingPaymentScreen } from '../../widgets/PendingPaymentScreen';

/** Pays for the chosen plan, unless an earlier order awaits confirmation. */
export function InsightsPaymentScreen({ route }: ScreenProps<'insightsPaymentScreen'>) {
  const navigation = useAppNavigation();
  const { selectedPackageData, propertyId } = route?.params ?? {};
  const order = useApp(selectPendingOrder);

  if (order?.orderPendingStatus === true)
    return <PendingPaymentScreen transactionDate={order.transactionDate} />;
  if (selectedPackageData)
    return (
      <View style={styles.page}>
        <SignedInOnly reason="signInTo.pay" header={<NewHeader handleBackNav />}>
          <Checkout selectedPackageData={selectedPackageData} propertyId={propertyId} />
        </SignedInOnly>
      </View>
    );
  return (
    <OutcomePage
      tone="empty"
      picture={files.waiting}
      title={strings('payment.noPlan')}
      buttons={[{ text: strings('app.back'), onPress: () => navigation.goBack() }]}
    />
  );
}

function Checkout(purchase: { selectedPackageData: InsightPackage; propertyId?: Id }) {
  const navigation = useAppNavigation();
  const [problem, setProblem] = useState<string>();
  const { step, pay } = usePayment({
    order: insightsOrder,
    facts: purchase,
    amount: purchase.selectedPackageData.price,
    page: ({ data }) =>
      data?.payment_url ? { route: routes.PAYMENT_WEBVIEW, url: data.payment_url, isBack: true } : undefined,
    outcomes: {
      ready: () => start(),
      stopped: setProblem,
      // The card may have been charged: the plans ask for a pending order before the next checkout.
      left: () => navigation.goBack(),
      // Nothing else is on this page.
      undecided: () => navigation.goBack(),
      // The order may be of an earlier visit, and for another plan.
      answered(answer, _, ordered = purchase) {
        const status = answer.data?.paymentStatus;
        if (status === insights.CANCELLED) navigation.goBack();
        else if (status === insights.PENDING) navigation.replace(routes.PAYMENT_PENDING_VIEW, ordered);
        else if (status === insights.SUCCESS)
          navigation.replace(routes.SUCCESS_SCREEN, { ...ordered, answer });
        else navigation.replace(routes.NEW_PAYMENT_FAILURE, { ...ordered, answer });
      },
    },
  });
  const start = () => {
    setProblem(undefined);
    pay({ bodyData: insightCheckoutBody(purchase.selectedPackageData) });
  };

  return (
    <Page>
      <NewHeader handleBackNav />
      {step === 'unconfirmed' ? (
        <OutcomePage
          tone="waiting"
          frame="body"
          title={strings('payment.unconfirmed')}
          lines={[strings('payment.unconfirmedText')]}
          buttons={[{ text: strings('payment.checkAgain'), onPress: start }]}
        />
      ) : null}
      {step === 'idle' && problem ? (
        <OutcomePage
          tone="problem"
          frame="body"
          title={problem}
          buttons={[{ text: strings('app.retry'), onPress: start }]}
        />
      ) : null}
      <PaymentLoader step={step} />
    </Page>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.white } });
