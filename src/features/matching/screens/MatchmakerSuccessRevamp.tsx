import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { showBanner } from '#/components/notices/Banner';
import { Loader } from '#/components/notices/Loader';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody } from '#/components/pages/Page';
import { DashedLine } from '#/components/words/DashedLine';
import type { Requirement } from '#/domain/search/handOver';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getMMSuccessBanner } from '#/features/banners/state/propertyBanners';
import { DynamicBanner } from '#/features/banners/widgets/managed';
import { MMMonetizationBanner } from '#/features/myRequirements/widgets/plan/MMMonetizationBanner';
import { NotEligibleForPlan } from '#/features/myRequirements/widgets/requirement/NotEligibleForPlan';
import { selectAppConfig, useIsSignedIn } from '#/features/session/selectors';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { events } from '#/services/names/events';
import type { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { coversOthers } from '#/services/stack';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { type SuccessParams, trackLeaving, useLeaveToResults } from '../useLeaveToResults';
import { useLinkedRequirement } from '../useLinkedRequirement';

/** Confirms a requirement: the one that the form has just posted, or the one in a reminder's link. */
export function MatchmakerSuccessRevamp({ route }: ScreenProps<typeof routes.MATCHMAKER_SUCCESS_REVAMP>) {
  const params = route?.params ?? {};
  return params.isdeeplink ? <FromLink params={params} /> : <FromForm params={params} />;
}

function FromForm({ params }: { params: SuccessParams }) {
  const isPaymentBlocked = useApp(state => selectAppConfig(state).appConfig?.isPaymentBlocked);
  return (
    <Confirmation
      params={params}
      search={params.srpData}
      isEligible={params.isEligible && !isPaymentBlocked}
    />
  );
}

function FromLink({ params }: { params: SuccessParams }) {
  const { record, isLoading, search, isReady } = useLinkedRequirement(params.matchmakerReqId);
  return (
    <Confirmation
      params={params}
      search={search}
      isPreparing={!isReady}
      isLoading={isLoading}
      isEligible={record?.eligibleToUpgrade && !record.premiumPkgPurchased}
    />
  );
}

type ConfirmationProps = {
  params: SuccessParams;
  search?: Requirement;
  /** The app is still loading the places for the search. */
  isPreparing?: boolean;
  isLoading?: boolean;
  isEligible?: boolean;
};

function Confirmation({ params, search, isPreparing, isLoading, isEligible }: ConfirmationProps) {
  const { matchmakerReqId, source } = params;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const banners = useApp(state => selectMatchMaker(state).mmSuccessBannerData?.banner);

  const begin = useEffectEvent(() => {
    const title = strings('lite.postRequirement.requirement_Submitted');
    showBanner({
      title,
      kind: 'success',
      icon: ICONOGRAPHY.STATUS_SUCCESS,
      autoHide: true,
      hideOnPress: true,
      closeIcon: true,
    });
    if (isSignedIn) dispatch(getMoreInfoRequirements());
  });
  useEffect(() => begin(), []);
  useOnFocus(() => dispatch(getMMSuccessBanner({ strapiSlug: 'matchmaker' })));

  const leaveToResults = useLeaveToResults(params);
  const leave = (event: string) => {
    dispatch(onBoardingScreenRender(false));
    leaveToResults(event, search);
  };
  const close = () => {
    if (!coversOthers(navigation.getState().routes)) return leave(events.MM_MATCHES_BACK);
    // A link has opened this page over others. Going to the results would close those.
    trackLeaving(events.MM_MATCHES_BACK, params);
    navigation.goBack();
  };
  useBackKey(close);

  return (
    <Page testID={testIds.SUCCESS_SCREEN_REVAMP}>
      <HeaderRow end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={close} />} />
      <PageBody isLast style={styles.body}>
        <OutcomePage
          frame="block"
          tone="waiting"
          title={strings('lite.postRequirement.waitHeadTxt')}
          lines={[strings('lite.postRequirement.waitSubTxt')]}
        />
        <DashedLine />
        {isEligible ? (
          <View style={styles.plan}>
            <MMMonetizationBanner source={source} matchmakerReqId={matchmakerReqId} />
          </View>
        ) : isLoading ? null : (
          <NotEligibleForPlan busy={isPreparing} onPress={() => leave(events.MM_EXPLORE_PROPERTIES)} />
        )}
        <DynamicBanner data={banners} />
      </PageBody>
      <Loader isLoading={isLoading} />
    </Page>
  );
}

const styles = StyleSheet.create({
  plan: { paddingHorizontal: 16, paddingTop: 12 },
  body: { gap: 8, padding: 0 },
});
