/*
 * Shows the card for the person's requirement, if there is a status, and reports that it was
 * displayed. The status comes from useRequirementStatus, and without one nothing is drawn.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { RequirementStatusCard } from '#/features/myRequirements/widgets/requirement/RequirementStatusCard';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useRequirementStatus } from './useRequirementStatus';

/** How the person's last requirement is getting on. */
export function RequirementStatus() {
  const status = useRequirementStatus();
  const { requirementId, premiumPkgPurchased, eligibleToUpgrade, agentCount } = status ?? {};
  // A package already bought goes before the right to upgrade when both are set.
  const tell = useEffectEvent(() =>
    trackEventName(events.REQ_STATUS_CARD_DISPLAYED, {
      eligiblity: premiumPkgPurchased
        ? consts.ALREADY_UPGRADED
        : eligibleToUpgrade
          ? consts.ELIGIBLE
          : consts.NOT_ELIGIBLE,
      request_id: requirementId,
      screen_type: consts.HOME,
      matched_brokers: agentCount,
    }),
  );
  // Depends on the id alone: a new agentCount for the same requirement sends no second event,
  // while another requirement does.
  useEffect(() => {
    if (requirementId) tell();
  }, [requirementId]);
  return status ? (
    <View style={{ marginHorizontal: 16 }}>
      <RequirementStatusCard requirmentStatusData={status} />
    </View>
  ) : null;
}
