/*
 * Shows one requirement with its plan and its brokers, both for ordinary navigation and for links.
 * The two entry points settle the id and hand over to `Details`, which takes the requirement,
 * brokers and purchase from `useRequirement` and draws by their state. A bought plan shows its
 * benefits; an offered one shows a banner on the landing page, or elsewhere a row that opens the
 * plan sheet. A rating reloads the brokers, and closing leads to the close screen with event data
 * prepared here.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Menu } from '#/components/lists/Menu';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { REQ_ACTIVE, type RequirementRecord } from '#/domain/requirement/records';
import { useIsSignedIn } from '#/features/session/selectors';
import { SignInFirst } from '#/features/session/widgets/SignedInOnly';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useRequirement } from '../useRequirement';
import { useRequirementView } from '../useRequirementView';
import { AvailableBrokers } from '../widgets/brokers/AvailableBrokers';
import { MoreBrokers } from '../widgets/brokers/MoreBrokers';
import { RatingScreens } from '../widgets/brokers/RatingScreens';
import { looks } from '../widgets/looks';
import { RequirementsSkeleton } from '../widgets/placeholders';
import { MMMonetizationBanner } from '../widgets/plan/MMMonetizationBanner';
import { PlanSheet } from '../widgets/plan/PlanSheet';
import { PremiumAccess } from '../widgets/plan/PremiumAccess';
import { PremuimActivatedScreen } from '../widgets/plan/PremuimActivatedScreen';
import { wholeAmount } from '../widgets/plan/premiumPrice';
import { DetailsHeader } from '../widgets/requirement/DetailsHeader';
import { NoRequirement } from '../widgets/requirement/NoRequirement';
import { RequirementDetailsCard } from '../widgets/requirement/RequirementDetailsCard';
import { MyRequirements } from './MyRequirements';

/** One requirement with its brokers. A paid premium plan returns here, and is confirmed once. */
export function RequirementDetailsPage({ route }: ScreenProps<'MY_REQUIREMENT_PAGE_DETAILS'>) {
  const navigation = useAppNavigation();
  const { data, source, matchmakerReqId, isPaymentSuccess } = route?.params ?? {};
  // An explicit `matchmakerReqId` wins over the id in `data`. Nothing else is taken from `data`:
  // the record on display comes from the store, so a stale list row can't show here.
  const id = matchmakerReqId ?? data?.requirementId;
  if (!id) return <NoRequirement />;
  // Clearing the param makes the next render pass no callback, which removes the pop-up and keeps
  // it from returning with later renders of the same route.
  const forgetPayment = () => navigation.setParams({ isPaymentSuccess: undefined });
  return <Details id={id} source={source} onActivationSeen={isPaymentSuccess ? forgetPayment : undefined} />;
}

/** Where links lead: the details with the premium plan in full. Without a requirement it is the list. */
export function RequirementLandingScreen({ route }: ScreenProps<'RequirementLandingScreen'>) {
  // The fields may be nested under `data` or lie directly in the params. If `data` is present it
  // is used alone, even when it lacks an id that the outer params have.
  const { requirementId, source } = route?.params?.data ?? route?.params ?? {};
  if (!requirementId) return <MyRequirements />;
  return <Details isLandingPage id={requirementId} source={source} />;
}

/**
 * Goes out with the event for opening the close screen and travels on as `eventData`, so the
 * submit event there reports the same requirement fields.
 */
const closeEventOf = (requirement: RequirementRecord) => ({
  request_id: requirement.requirementId,
  purpose: requirement.purpose,
  property_type: requirement.propertyType,
  city: requirement.city,
  min_price: requirement.min,
  max_price: requirement.max,
  broker_count: requirement.agentCount,
  priority_request: requirement.premiumPkgPurchased ? consts.YES : consts.NO,
});

type DetailsProps = {
  id: Id;
  source?: string;
  isLandingPage?: boolean;
  /** The plan has just been paid: its pop-up shows until this is called. */
  onActivationSeen?: () => void;
};

function Details({ id, source, isLandingPage, onActivationSeen }: DetailsProps) {
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  // State keeps the value of the first render. If the session ends while the page shows, this
  // stays true, and the sign-in prompt learns through `isReturn` that the person had been signed
  // in.
  const [wasSignedIn] = useState(isSignedIn);
  const planSheet = useRef<SheetHandle>(null);
  const { requirement, brokers, purchase, failed, isGone, reload } = useRequirement(
    id,
    // Elsewhere `source` only tells analytics where the person comes from.
    isLandingPage ? source : undefined,
  );
  // A hook can't wait for the requirement to load, so an empty record stands in until then. The
  // plan parts aren't drawn without a requirement anyway.
  const { plan } = useRequirementView(requirement ?? {});
  // False while the requirement is loading, so neither closing nor asking for more brokers is
  // offered before its status is known.
  const isActive = requirement?.statusSlug === REQ_ACTIVE;
  // Zero also stands for a list that hasn't arrived, which keeps `MoreBrokers` hidden until there
  // is at least one broker.
  const brokerCount = brokers.data?.length ?? 0;
  // `||` lets an empty source fall back to the constant as well, which `??` would not.
  const eventSource = source || consts.REQUIEMENT_DETAILS;

  const onCloseRequest = () => {
    const eventData = closeEventOf(requirement ?? {});
    trackEventName(events.SYR_CLOSE_REQ, eventData);
    navigation.navigate(routes.CLOSE_REQUEST, { requirementId: id, eventData });
  };

  // Must precede the branches below: a requirement that is gone also counts as `failed`, and would
  // otherwise offer a retry that can't help. It stands after the hooks so that their order never
  // changes.
  if (isGone) return <NoRequirement />;
  // The order of the branches matters. A held requirement is shown whatever became of its reload.
  // Without one, a failed guest is asked to sign in, a failed signed-in user may retry, and
  // anything else is still loading.
  return (
    <Page style={looks.ground}>
      <DetailsHeader onCloseRequest={isActive ? onCloseRequest : undefined} />
      <RatingScreens requirementId={id} onRated={() => brokers.reload()}>
        {requirement ? (
          <PageBody isLast>
            <RequirementDetailsCard requirement={requirement} />
            {plan === 'bought' ? (
              <PremiumAccess
                requirement={requirement}
                purchase={purchase}
                brokerCount={brokerCount}
                source={eventSource}
              />
            ) : null}
            {plan !== 'offer' ? null : isLandingPage ? (
              <View style={looks.card}>
                <MMMonetizationBanner source={eventSource} matchmakerReqId={id} />
              </View>
            ) : (
              <Menu
                as="card"
                rows={[
                  {
                    id: 'plan',
                    icon: ICONOGRAPHY.CROWN,
                    title: strings('lite.postRequirement.additionalBenefit'),
                    text: strings('lite.postRequirement.planText'),
                    onPress: () => planSheet.current?.open(),
                  },
                ]}
              />
            )}
            <AvailableBrokers requirementId={id} requirement={requirement} brokers={brokers} />
            {isActive && brokerCount ? (
              <MoreBrokers requirementId={id} count={brokerCount} reload={reload} />
            ) : null}
          </PageBody>
        ) : failed && !isSignedIn ? (
          <SignInFirst reason="signInTo.requirements" isReturn={wasSignedIn} />
        ) : failed ? (
          <OutcomePage
            frame="body"
            tone="problem"
            title={strings('app.somethingWentWrong')}
            buttons={[again(reload)]}
          />
        ) : (
          <PageBody>
            <RequirementsSkeleton />
          </PageBody>
        )}
      </RatingScreens>
      <PlanSheet ref={planSheet} source={eventSource} requirementId={id} />
      {onActivationSeen ? (
        <PremuimActivatedScreen
          source={eventSource}
          paymentAmount={wholeAmount(purchase.data?.totalAmount)}
          totalBrokers={brokerCount}
          request_id={id}
          onClose={onActivationSeen}
        />
      ) : null}
    </Page>
  );
}
