import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { type Reservation, reservationOf, reservedKind } from '#/domain/reservation/reservation';
import { useLoadParent, usePlan, useProject } from '#/features/developments/useParent';
import {
  NoPayment,
  PaymentFailure,
  PaymentLoader,
  UnconfirmedNotice,
} from '#/features/payments/widgets/faces';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { device } from '#/platform/device';
import { events } from '#/services/names/events';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useReservation } from '../useReservation';
import { AlreadyReservedSheet } from '../widgets/payment/AlreadyReservedSheet';
import { BlockedAmount } from '../widgets/payment/BlockedAmount';
import { MasterplanBidPayment } from '../widgets/payment/MasterplanBidPayment';

/** Adds the name of the plan or project, which a card's record lacks. */
function useNamed(reservation: Reservation): Reservation {
  const { compoundId } = reservation;
  const isUnit = reservedKind(reservation) === 'unit';
  useLoadParent(isUnit ? 'project' : 'plan', compoundId);
  const [project, plan] = [useProject(compoundId), usePlan(compoundId)];
  return { ...reservation, parentName: (isUnit ? project : plan)?.projectInfo?.title };
}

function ReservationPayment(props: { reservation: Reservation }) {
  const reservation = useNamed(props.reservation);
  const sheet = useRef<SheetHandle>(null);
  const [showTimeUpSheet, setShowTimeUpSheet] = useState(false);
  const payment = useReservation(reservation, () => setShowTimeUpSheet(true));
  const { step, methods, chosen } = payment;
  const isUnconfirmed = step === 'unconfirmed';

  // The card page reports the time-out before it closes.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!showTimeUpSheet || !isFocused) return;
    setShowTimeUpSheet(false);
    sheet.current?.open();
  }, [showTimeUpSheet, isFocused]);

  return (
    <Page>
      <NewHeader handleBackNav handleEvents={() => payment.track(events.PAYMENT_SCREEN_BACK)} />
      <PageBody>
        <BlockedAmount reservation={reservation} />
        {isUnconfirmed ? (
          <UnconfirmedNotice />
        ) : methods === 'failed' ? (
          <PaymentFailure onRetry={payment.load} />
        ) : methods ? (
          <MasterplanBidPayment
            methods={methods}
            chosen={chosen}
            onChoose={({ entityName }) => payment.choose(entityName)}
          />
        ) : null}
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          text={strings(isUnconfirmed ? 'payment.checkAgain' : 'postRequirement.continue')}
          disabled={!(chosen || isUnconfirmed) || payment.busy || payment.isReleasing}
          onPress={payment.handleCheckOut}
        />
      </PageFoot>
      {payment.isAsking ? (
        // It may wait for a slow release of the plot before: the way back stays open.
        <Loader
          isPart
          isLoading
          loadingText={strings('masterplanWallet.checking')}
          containerStyle={styles.belowHeader}
        />
      ) : (
        <PaymentLoader step={step} />
      )}
      <AlreadyReservedSheet ref={sheet} busy={payment.isReleasing} onReserve={payment.reserveAgain} />
    </Page>
  );
}

/** Pays the amount that reserves a plot or a unit. */
export function MasterplanReservation({ route }: ScreenProps<'MUHAKATAT_RESERVATION_PAGE'>) {
  const reservation = reservationOf(route?.params ?? {});
  if (!reservation.propertyId) return <NoPayment />;
  return (
    <View style={styles.page}>
      <SignedInOnly reason="signInTo.reserve" header={<NewHeader handleBackNav />}>
        <ReservationPayment key={reservation.propertyId} reservation={reservation} />
      </SignedInOnly>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  belowHeader: { top: device.insets.top + HEADER_HEIGHT },
});
