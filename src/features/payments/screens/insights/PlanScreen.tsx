import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { showPaymentProblem } from '../../problems';
import { packageListRequest, pendingPaymentRequest } from '../../state/purchase';
import { PaymentFailure } from '../../widgets/faces';
import { looks } from '../../widgets/looks';
import { PlanCard } from '../../widgets/PlanCard';

/** The plans of insight views. Before the payment it asks whether an earlier order still awaits confirmation. */
export function PlanScreen({ route }: ScreenProps<'PlanScreen'>) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const userId = useApp(state => selectSession(state).userId);
  const { isLoading, packageData } = useApp(state => state.packageListReducer);
  const [tapped, setTapped] = useState<Id>();
  const packages = packageData?.packages ?? [];
  const chosen = packages.find(({ id }) => same(id, tapped)) ?? packages[1];
  useAsk(packageListRequest());

  const pending = useAnswer(pendingPaymentRequest.type, {
    // Whoever has no order yet may get an answer with the status false.
    ok: () =>
      navigation.navigate(routes.INSIGHTS_PAYMENT_SCREEN, {
        selectedPackageData: chosen,
        propertyId: route?.params?.propertyId,
      }),
    failed: showPaymentProblem,
  });
  const callPendingPaymentApi = () => {
    pending.send({ userId, subscriptionSlug: insights.PROPERTY_INSIGHTS });
    trackEventName(events.INSIGHTS_CONTINUE_CLICKED, {
      screen_type: insights.UPGRADE_PACKAGE,
      plan_name: chosen?.slug,
    });
  };

  return (
    <Page>
      <NewHeader handleBackNav title={strings('propertyInsights.upgradePlan')} />
      <PageBody>
        <Text style={looks.note}>{strings('propertyInsights.isSightDetailData')}</Text>
        <Text role="heading" style={looks.heading}>
          {strings('propertyInsights.choosePlan')}
        </Text>
        {packages.length ? (
          <View role="radiogroup" aria-label={strings('propertyInsights.choosePlan')} style={looks.list}>
            {packages.map((plan, index) => (
              <PlanCard
                key={plan.id}
                plan={plan}
                isFirst={index === 0}
                chosen={plan === chosen}
                onPress={() => setTapped(plan.id)}
              />
            ))}
          </View>
        ) : null}
        {packages.length || isLoading ? null : (
          <PaymentFailure onRetry={() => dispatch(packageListRequest())} />
        )}
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          text={strings('propertyInsights.continuePayment')}
          onPress={callPendingPaymentApi}
        />
      </PageFoot>
      <Loader isLoading={isLoading || pending.busy} />
    </Page>
  );
}
