import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { REQ_ACTIVE, REQ_CLOSED, type RequirementRecord } from '#/domain/requirement/records';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { HeldBrokers } from '../../useRequirement';
import { Failure } from '../Failure';
import { looks } from '../looks';
import { BrokersSkeleton } from '../placeholders';
import { ExploreHomes } from '../requirement/ExploreHomes';
import { BrokerCard } from './BrokerCard';
import { OtherAgentCard } from './OtherAgentCard';

type AvailableBrokersProps = {
  requirementId: Id;
  requirement: RequirementRecord;
  brokers: HeldBrokers;
};

/** The details page's broker section: the matched brokers, or why there are none. */
export function AvailableBrokers({ requirementId, requirement, brokers }: AvailableBrokersProps) {
  const navigation = useAppNavigation();
  const { statusSlug, eligibleToUpgrade, premiumPkgPurchased, city } = requirement;
  const reload = () => brokers.reload();

  if (!brokers.data)
    return brokers.hasFailed ? (
      <Failure title={strings('MyRequirementDetails.brokersFailed')} onRetry={reload} />
    ) : (
      <BrokersSkeleton />
    );
  if (brokers.data.length)
    return (
      <View style={looks.section}>
        <Text role="heading" style={looks.heading}>
          {`${strings('lite.postRequirement.brokers')} (${brokers.data.length})`}
        </Text>
        {eligibleToUpgrade && !premiumPkgPurchased ? (
          <View style={styles.toEdges}>
            <OtherAgentCard requirementId={requirementId} brokers={brokers} city={city} />
          </View>
        ) : (
          brokers.data.map((broker, index) => (
            <BrokerCard
              key={broker.agentId ?? index}
              broker={broker}
              requirementId={requirementId}
              city={city}
              onRecorded={reload}
            />
          ))
        )}
      </View>
    );
  if (statusSlug !== REQ_ACTIVE)
    return (
      <OutcomePage
        frame="block"
        tone="empty"
        picture={files.unsuited}
        title={strings(
          statusSlug === REQ_CLOSED ? 'lite.postRequirement.reqClosed' : 'lite.postRequirement.inactiveReq',
        )}
        buttons={[
          {
            text: strings('lite.postRequirement.goToReqPage'),
            onPress: () => navigation.navigate(routes.MY_REQUIREMENTS_PAGE_ROUTE),
          },
        ]}
      />
    );
  return (
    <View>
      <OutcomePage
        frame="block"
        tone="waiting"
        picture={eligibleToUpgrade || premiumPkgPurchased ? files.waiting : null}
        title={strings('lite.postRequirement.noResponse')}
        lines={[strings('lite.postRequirement.notifyTxt')]}
      />
      {eligibleToUpgrade || premiumPkgPurchased ? null : (
        <>
          <DashedLine />
          <ExploreHomes requirement={requirement} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ toEdges: { marginHorizontal: -16 } });
