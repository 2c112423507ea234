import { useEffect, useEffectEvent, useState } from 'react';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Receipt } from '#/components/words/Receipt';
import { reservationEvent } from '#/domain/reservation/reservation';
import { withCapital } from '#/domain/reservation/texts';
import { fecthPaymentOptions } from '#/features/payments/state/checkout';
import { NoPayment } from '#/features/payments/widgets/faces';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { replaceWithItem, useSuggestions } from '../exits';
import { reservedFacts } from '../widgets/payment/reservedFacts';

/** A reservation's payment didn't go through. Trying again leads back, or to suggestions if the item has gone since. */
export function PaymentFailed({ route }: ScreenProps<'PAYMENT_FAILED'>) {
  const { status, transactionId, plotData, ...reservation } = route?.params ?? {};
  const { propertyId, compoundId } = reservation;
  const navigation = useAppNavigation();
  const suggestions = useSuggestions(reservation);
  const [isGone, setIsGone] = useState(false);
  const availability = useAnswer(fecthPaymentOptions.type, {
    ok: ({ data }) => setIsGone(data?.isAvailable === false),
  });
  const reason = withCapital(status) || strings('EWallet.paymentFailed');

  const start = useEffectEvent(() => {
    if (!propertyId) return;
    availability.send({
      data: { type: consts.PRODUCT_TYPE_MASTERPLAN, propertyId, compoundId, statusOnly: true },
    });
    trackEventName(events.PAYMENT_FAILED_SCREEN, reservationEvent({ ...reservation, plotDetail: plotData }), {
      failed_reason: reason,
    });
  });
  useEffect(() => start(), []);
  if (!propertyId) return <NoPayment />;

  const rows = [
    ...reservedFacts({ ...reservation, plotDetail: plotData }),
    { label: strings('EWallet.transactionNumber'), value: transactionId },
  ];
  const goBack = () => navigation.goBack();
  const tryAgain = () => (isGone ? replaceWithItem(navigation, reservation, suggestions) : goBack());
  return (
    <OutcomePage
      tone="failure"
      title={reason}
      lines={[rows.some(({ value }) => value) ? <Receipt key="receipt" rows={rows} /> : null]}
      buttons={[{ text: strings('EWallet.tryAgain'), busy: availability.busy, onPress: tryAgain }]}
      onClose={goBack}
    />
  );
}
