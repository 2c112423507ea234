import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { Receipt } from '#/components/words/Receipt';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import type { Id } from '#/domain/listing/listingRecord';
import { amountText, priceText } from '#/domain/money/money';
import { reservedKind } from '#/domain/reservation/reservation';
import { getFormattedPhoneNumber, stringReplaceFunc } from '#/domain/reservation/texts';
import { NoPayment } from '#/features/payments/widgets/faces';
import { walletHelpSupport } from '#/features/wallet/state/content';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAsk } from '#/state/useAsk';
import { useSuggestions } from '../exits';
import { KINDS } from '../kinds';
import { useEnquiriesNumber } from '../useEnquiriesNumber';
import {
  type HistoryHandle,
  TransactionDetailsMyBookings,
} from '../widgets/bookings/TransactionDetailsMyBookings';
import { highlightSomeText } from '../widgets/markedTexts';

/** The payment went through, but somebody else got the plot or unit: the amount comes back. */
export function FailedPreReservationTxn({ route }: ScreenProps<'FAILED_REGISTRATION'>) {
  const reservation = route?.params ?? {};
  const { propertyId, compoundId, payment = {} } = reservation;
  const { requestId, transactionId, refNo, amount } = payment;
  const navigation = useAppNavigation();
  const history = useRef<HistoryHandle>(null);
  const suggestions = useSuggestions(reservation, true);
  useAsk(walletHelpSupport());
  const phone = useEnquiriesNumber();
  if (!propertyId) return <NoPayment />;

  const kind = reservedKind(reservation);
  const { notReserved, reference, explore, exploreEvent } = KINDS[kind];
  const paid = amount === undefined ? undefined : priceText(amountText(amount));
  const refund = stringReplaceFunc(
    `${strings('masterplanWallet.refundText')} ${phone ? strings('masterplanWallet.refundCall') : ''}`,
    paid ?? strings('masterplanWallet.yourMoney'),
    undefined,
    getFormattedPhoneNumber(phone),
  );
  const rows = [
    { label: strings(reference), value: leftToRight(refNo) },
    { label: strings('successPage.paid'), value: paid },
    { label: strings('EWallet.requestId'), value: requestId },
    { label: strings('EWallet.transactionNumber'), value: transactionId },
  ];

  const exploreAvailableCTA = () => {
    goTo(navigation.replace, suggestions);
    trackEventName(exploreEvent);
  };
  const checkRefundStatus = (requestId: Id) => {
    history.current?.open(requestId, kind);
    trackEventName(events.REFUND_STATUS_CLICKED, { propertyId, compoundId, transactionId, requestId, refNo });
  };
  return (
    <>
      <OutcomePage
        tone="failure"
        title={strings(notReserved)}
        lines={[
          strings('masterplanWallet.notReservedText'),
          rows.some(({ value }) => value) ? <Receipt key="receipt" rows={rows} /> : null,
          <View key="refund" style={styles.refund}>
            <Text>{highlightSomeText(refund, phone)}</Text>
            <Text>
              <TextLink onPress={() => navigation.navigate(routes.MUHAKATAT_TERMS_PAGE)}>
                {strings('masterplanWallet.refundHelp')}
              </TextLink>
            </Text>
          </View>,
        ]}
        buttons={[
          { text: strings(explore), onPress: exploreAvailableCTA },
          // The bookings' transactions are asked for by this number alone.
          ...(requestId
            ? [
                {
                  look: 'outlined' as const,
                  text: strings('masterplanWallet.refundStatus'),
                  onPress: () => checkRefundStatus(requestId),
                },
              ]
            : []),
        ]}
        onClose={() => navigation.goBack()}
      />
      <TransactionDetailsMyBookings ref={history} />
    </>
  );
}

const styles = StyleSheet.create({
  refund: {
    alignSelf: 'stretch',
    gap: 8,
    marginTop: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: tone.goldTint,
  },
});
