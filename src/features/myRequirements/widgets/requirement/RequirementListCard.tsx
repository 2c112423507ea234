import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { RequirementRecord } from '#/domain/requirement/records';
import { bedroomsText } from '#/domain/requirement/view';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useRequirementView } from '../../useRequirementView';
import { looks } from '../looks';
import { Budget, IconLine } from './lines';
import { ReqTags } from './ReqTags';

type RequirementListCardProps = {
  requirement: RequirementRecord;
  onOpen: () => void;
  onViewDetail: () => void;
  onUpgrade: () => void;
};

export function RequirementListCard({
  requirement,
  onOpen,
  onViewDetail,
  onUpgrade,
}: RequirementListCardProps) {
  const { title, location, bedrooms, agentCount, statusSlug, premiumPkgPurchased } = requirement;
  const { types, budget, date, plan } = useRequirementView(requirement);
  return (
    <View testID="requirement" style={looks.card}>
      <Touch testID={testIds.OPEN_REQUIREMENT} isLarge fade={0.7} onPress={onOpen} style={looks.section}>
        <View style={looks.spread}>
          <ReqTags statusSlug={statusSlug} premiumPkgPurchased={premiumPkgPurchased} />
          <Text style={looks.note}>{date}</Text>
        </View>
        <View style={looks.lines}>
          <Text style={looks.title}>{title || strings('MyRequirementDetails.title')}</Text>
          <Budget budget={budget} />
          <IconLine icon={ICONOGRAPHY.MAP_MARKER} text={location} />
          <IconLine icon={ICONOGRAPHY.HOME_OUTLINE} text={types} />
          <IconLine icon={ICONOGRAPHY.BEDROOM} text={bedroomsText(bedrooms, 3)} />
        </View>
      </Touch>
      {agentCount || plan === 'offer' ? (
        <View style={looks.spread}>
          {agentCount ? (
            <Press
              look="filled"
              text={`${strings('MyRequirement.viewBrokers')} (${agentCount})`}
              onPress={onViewDetail}
              style={styles.button}
              textStyle={styles.label}
            />
          ) : null}
          {plan === 'offer' ? (
            <Press
              look="soft"
              icon={ICONOGRAPHY.CROWN}
              text={strings('MyRequirement.upgrade')}
              onPress={onUpgrade}
              style={styles.button}
              textStyle={styles.label}
            />
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { flexGrow: 1, minHeight: 44, paddingHorizontal: 12 },
  label: fontSize.fontSizeRegular(),
});
