import { useRef } from 'react';
import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Badge } from '#/components/notices/Badge';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import type { RequirementRecord } from '#/domain/requirement/records';
import { getSharedTiming } from '#/domain/requirement/view';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useRequirementView } from '../../useRequirementView';
import { looks } from '../looks';
import { PlanSheet } from '../plan/PlanSheet';
import { Forward, IconLine } from './lines';

/** The home page's card of the user's latest requirement. */
export function RequirementStatusCard({
  requirmentStatusData,
}: {
  requirmentStatusData?: RequirementRecord | null;
}) {
  const navigation = useAppNavigation();
  const sheet = useRef<SheetHandle>(null);
  const status = requirmentStatusData ?? {};
  const { requirementId, agentCount: count = 0, premiumPkgPurchased } = status;
  const { plan, eligiblity } = useRequirementView(status);
  const isEligible = status.eligibleToUpgrade && !premiumPkgPurchased;

  const event = { eligiblity, request_id: requirementId };
  const openDetails = () =>
    navigation.navigate(routes.MY_REQUIREMENT_PAGE_DETAILS, { data: { requirementId }, source: consts.HOME });
  const pressCard = () => {
    trackEventName(events.SYR_CARD_CLICKED, event, { screen_type: consts.HOME });
    openDetails();
  };
  const pressButton = () => {
    trackEventName(events.SYR_CARD_BUTTON_CLICKED, event, { source: consts.HOME });
    if (plan === 'offer') sheet.current?.open();
    else openDetails();
  };
  const matched =
    count === 1
      ? strings('lite.postRequirement.brokerMatched')
      : strings('lite.postRequirement.brokersMatched', { count });

  return (
    <View testID={testIds.REQUIREMENT_STATUS_CARD} style={looks.card}>
      <Touch testID={testIds.STATUS_CARD_CLICK} isLarge fade={0.7} onPress={pressCard} style={looks.section}>
        <View style={looks.lines}>
          <View style={looks.spread}>
            <Text style={looks.title}>{strings('lite.postRequirement.yourRequirement')}</Text>
            {premiumPkgPurchased ? (
              <Badge look="gold" text={strings('lite.postRequirement.featuredTxt')} />
            ) : null}
            {isEligible ? <Badge look="accent" text={matched} /> : null}
          </View>
          <Text style={looks.note}>{getSharedTiming(status.createdAt)}</Text>
        </View>
        <DashedLine />
        <View style={looks.lines}>
          <IconLine icon={ICONOGRAPHY.HOME_OUTLINE} text={status.title} />
          <IconLine icon={ICONOGRAPHY.MAP_MARKER} text={status.location} />
        </View>
      </Touch>
      <Touch testID={testIds.STATUS_CARD_BUTTON} onPress={pressButton} style={looks.row}>
        <Text numberOfLines={1} style={[looks.link, looks.fill]}>
          {isEligible
            ? strings(
                count ? 'lite.postRequirement.additionalBenefit' : 'lite.postRequirement.getInstantBrokers',
              )
            : `${strings('lite.postRequirement.contactBrokers')} (${count})`}
        </Text>
        <Forward />
      </Touch>
      <PlanSheet ref={sheet} source={consts.HOME} requirementId={requirementId} />
    </View>
  );
}
