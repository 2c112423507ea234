import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { Notice } from '#/components/notices/Notice';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { amountText } from '#/domain/money/money';
import { amountString, calculate, inRiyals, offeredMethods, payable } from '#/domain/money/payment';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { fetchPaymentEntities } from '../state/listingPayment';
import { type PaidItem, subscriptionEvent, useListingPayment } from '../useListingPayment';
import { NoPayment, PaymentFailure, PaymentLoader, UnconfirmedNotice } from '../widgets/faces';
import { looks } from '../widgets/looks';
import { PaymentMethods } from '../widgets/PaymentMethods';
import { TotalPrice } from '../widgets/TotalPrice';

/** Chooses a method and pays a commission or a subscription. */
export function PaymentSection({ route }: ScreenProps<'PAYMENT_SECTION_SCREEN'>) {
  const { amount: text, ...item } = route?.params ?? {};
  const amount = payable(text);
  if (!amount) return <NoPayment />;
  // A subscription is charged the rounded total that it shows.
  return (
    <View style={styles.page}>
      <SignedInOnly
        reason="signInTo.pay"
        header={<NewHeader handleBackNav title={strings('propertyInsights.payment')} />}
      >
        <Payment item={item} amount={item.isSubscriptionPackage ? Number(calculate(amount, 0)) : amount} />
      </SignedInOnly>
    </View>
  );
}

function Payment({ item, amount }: { item: PaidItem; amount: number }) {
  const { isSubscriptionPackage } = item;
  const dispatch = useAppDispatch();
  const entities = useApp(state => state.postPropertyReducer.fetchPaymentEntitiesData?.data?.entities);
  const isLoading = useApp(state => state.postPropertyReducer.isFetchPaymentEntities);
  const hasFailed = useApp(state => state.postPropertyReducer.fetchPaymentEntitiesFail);
  const [tapped, setTapped] = useState<string>();
  const methods = offeredMethods(entities ?? [], device.os);
  const chosen = tapped ?? (isSubscriptionPackage ? methods[0]?.entityName : undefined);
  const { step, busy, problem, clearProblem, handleNextButton } = useListingPayment(item, amount, chosen);

  const track = (name: string) => {
    if (isSubscriptionPackage) trackEventName(name, subscriptionEvent(item));
  };
  const getPaymentEntities = () => {
    dispatch(fetchPaymentEntities({ isSubscriptionPackage }));
  };
  const arrive = useEffectEvent(() => {
    getPaymentEntities();
    track(events.MM_PAY_SCREEN_LOAD);
  });
  useEffect(() => arrive(), []);

  const isUnconfirmed = step === 'unconfirmed';
  return (
    <Page>
      <NewHeader
        handleBackNav
        handleEvents={() => track(events.MM_PAY_SCREEN_BACK_CLICKED)}
        title={strings('propertyInsights.payment')}
      />
      <PageBody>
        {isSubscriptionPackage ? (
          <TotalPrice amount={amount} />
        ) : (
          <View style={looks.box}>
            <Text style={looks.title}>{strings('commission.title')}</Text>
            <Text style={looks.amount}>{inRiyals(amount)}</Text>
            <Text style={looks.note}>{amountString(amountText(amount))}</Text>
          </View>
        )}
        {isUnconfirmed ? null : (
          <View style={looks.list}>
            <Text role="heading" style={looks.heading}>
              {strings('payment.chooseMethod')}
            </Text>
            {hasFailed ? (
              <PaymentFailure onRetry={getPaymentEntities} />
            ) : (
              <PaymentMethods
                methods={methods}
                chosen={chosen}
                onChoose={({ entityName }) => {
                  setTapped(entityName);
                  clearProblem();
                }}
              />
            )}
          </View>
        )}
      </PageBody>
      <PageFoot>
        {isUnconfirmed ? <UnconfirmedNotice /> : problem ? <Notice look="problem" text={problem} /> : null}
        <Press
          look="filled"
          text={strings(isUnconfirmed ? 'payment.checkAgain' : 'payment.payNow')}
          disabled={busy}
          onPress={handleNextButton}
        />
      </PageFoot>
      <Loader isLoading={isLoading} />
      <PaymentLoader step={step} />
    </Page>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.white } });
