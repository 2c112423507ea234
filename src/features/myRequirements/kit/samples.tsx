/*
 * Supplies sample cards that show a requirement's status in four situations, with made-up data in
 * the current language. The entries of `STATUSES` differ in the fields that matter, and the
 * mapping adds the rest.
 */
import { View } from 'react-native';
import type { Sample } from '#/components/samples';
import { isRTL } from '#/services/texts';
import { RequirementStatusCard } from '../widgets/requirement/RequirementStatusCard';

/**
 * Flags that are left out stay undefined, so the last entry has neither the plan nor the offer.
 */
const STATUSES = {
  'with the plan': { agentCount: 4, premiumPkgPurchased: true },
  'with the plan on offer': { agentCount: 3, eligibleToUpgrade: true },
  'waiting for brokers': { agentCount: 0, eligibleToUpgrade: true },
  'without the plan': { agentCount: 2 },
};

/**
 * Dates are relative to now and two days apart: the first card is new, the second two days old and
 * the fourth six.
 */
export const samples: Sample[] = Object.entries(STATUSES).map(([name, status], index) => ({
  name: `RequirementStatusCard: ${name}`,
  element: (
    <View style={{ paddingHorizontal: 16 }}>
      <RequirementStatusCard
        requirmentStatusData={{
          ...status,
          requirementId: 9112,
          createdAt: new Date(Date.now() - index * 2 * 86_400_000).toISOString(),
          title: isRTL() ? 'فيلا للبيع في الرياض' : 'Villa for sale in Riyadh',
          location: isRTL() ? 'الملقا، الرياض' : 'Al Malqa, Riyadh',
        }}
      />
    </View>
  ),
}));
