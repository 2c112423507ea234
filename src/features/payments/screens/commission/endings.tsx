import { useBackKey } from '#/components/pages/back';
import { Receipt } from '#/components/words/Receipt';
import { inRiyals } from '#/domain/money/payment';
import { PPSuccessScreen } from '#/features/myListings/widgets/views/PPSuccessScreen';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { toMyListings } from '../../exits';
import { NoPayment } from '../../widgets/faces';

/** The receipt of a listing payment. */
export function PPPaymentSuccess({ route }: ScreenProps<'PAYMENT_RECEIPT_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const { transactionId, amount } = route?.params ?? {};
  const leave = () => toMyListings(navigation);
  useBackKey(leave);
  if (transactionId === undefined && amount === undefined) return <NoPayment />;
  const rows = [
    { label: strings('postProperty.paymentScreen.transactionID'), value: transactionId },
    { label: strings('postProperty.paymentScreen.payment_Amount'), value: inRiyals(amount) },
  ];
  return (
    <PPSuccessScreen
      heading={strings('postProperty.paymentScreen.paymentSuccessful')}
      message={strings('postProperty.paymentScreen.successfullyReceivedAmount')}
      receipt={{
        details: <Receipt key="receipt" rows={rows} />,
        button: { text: strings('postProperty.paymentScreen.done'), onPress: leave },
      }}
      onClose={leave}
    />
  );
}

/** Thanks for a deal that needs no payment, and returns to the listings by itself. */
export function PaymentSuccessScreen() {
  const navigation = useAppNavigation();
  return (
    <PPSuccessScreen
      heading={strings('postProperty.paymentScreen.thankYou')}
      message={strings('postProperty.paymentScreen.informationReceived')}
      onClose={() => toMyListings(navigation, { isNavigation: true })}
    />
  );
}
