import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { useRequirement } from '#/features/myRequirements/useRequirement';
import { OtherAgentCard } from '#/features/myRequirements/widgets/brokers/OtherAgentCard';
import { RatingScreens } from '#/features/myRequirements/widgets/brokers/RatingScreens';
import { leaveForm } from '#/features/requirements/leaveForm';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { trackLeaving, useLeaveToResults } from '../useLeaveToResults';
import { MatchProgress } from '../widgets/MatchProgress';

/** Confirms a requirement with the brokers that have been matched to it so far. */
export function MatchmakerSuccessScreen({ route }: ScreenProps<'MATCHMAKER_SUCCESS_SCREEN'>) {
  const params = route?.params ?? {};
  const navigation = useAppNavigation();
  const isExploring = useRef(false);
  const removed = useEffectEvent(() => {
    if (!isExploring.current) trackLeaving(events.MM_MATCHES_BACK, params);
  });
  useEffect(() => navigation.addListener('beforeRemove', () => removed()), [navigation]);

  const leaveToResults = useLeaveToResults(params);
  const explore = () => {
    isExploring.current = true;
    leaveToResults(events.MM_EXPLORE_PROPERTIES, params.srpData);
  };
  const isFromListings =
    params.previousScreen === consts.PDP || params.previousScreen === consts.SRP_LIST_PAGE;
  const back = () => (isFromListings ? leaveForm(navigation) : navigation.goBack());
  useBackKey(back);

  return (
    <Page testID={testIds.SCREEN}>
      <NewHeader onClosePress={back} />
      <PageBody style={styles.body}>
        <MatchProgress />
        {params.matchmakerReqId ? (
          <SignedInOnly reason="signInTo.requirements">
            <MatchedAgents requirementId={params.matchmakerReqId} />
          </SignedInOnly>
        ) : (
          <MatchAgentsNotFound />
        )}
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          testID={testIds.EXPLOREPROPERTIES}
          text={strings('lite.postRequirement.explore_Properties')}
          onPress={explore}
        />
      </PageFoot>
    </Page>
  );
}

function MatchedAgents({ requirementId }: { requirementId: Id }) {
  const held = useRequirement(requirementId, undefined, consts.RECENT_BROKERS);
  return (
    <RatingScreens requirementId={requirementId} onRated={() => held.brokers.reload()}>
      <Agents {...held} requirementId={requirementId} />
    </RatingScreens>
  );
}

type AgentsProps = ReturnType<typeof useRequirement> & { requirementId: Id };

function Agents({ requirementId, requirement, brokers, reload }: AgentsProps) {
  if (brokers.data?.length)
    return (
      <>
        <Text role="heading" style={styles.heading}>
          {`${strings('lite.postRequirement.otherAgents')} (${brokers.data.length})`}
        </Text>
        <OtherAgentCard requirementId={requirementId} city={requirement?.city} brokers={brokers} />
      </>
    );
  if (brokers.data) return <MatchAgentsNotFound />;
  if (!brokers.hasFailed)
    return <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} />;
  return (
    <OutcomePage
      frame="block"
      tone="problem"
      title={strings('MyRequirementDetails.brokersFailed')}
      buttons={[{ ...again(reload), look: 'soft' }]}
    />
  );
}

const MatchAgentsNotFound = () => (
  <OutcomePage
    frame="block"
    tone="empty"
    testID={testIds.matchAgent}
    picture={files.brokers}
    title={strings('lite.postRequirement.matchNotFound')}
    lines={[strings('lite.postRequirement.matchNotFound_Subtxt')]}
    style={styles.divided}
  />
);

const styles = StyleSheet.create({
  body: { gap: 12, paddingHorizontal: 0 },
  heading: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    marginHorizontal: 16,
    color: tone.ink,
  },
  divided: { borderTopWidth: 1, borderColor: tone.line },
});
