import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Text } from '#/components/words/Text';
import type { RequirementRecord } from '#/domain/requirement/records';
import { requirementView } from '#/domain/requirement/view';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { looks } from '../looks';
import { Budget, Forward, IconLine } from './lines';
import { ReqTags } from './ReqTags';

export function RequirementDetailsCard({ requirement }: { requirement: RequirementRecord }) {
  const navigation = useAppNavigation();
  const { types, budget } = requirementView(requirement);
  return (
    <View testID={testIds.REQCARD} style={looks.card}>
      <View style={looks.row}>
        <Text style={[looks.title, looks.fill]}>
          {[requirement.purpose, types].filter(Boolean).join(' ')}
        </Text>
        <ReqTags statusSlug={requirement.statusSlug} />
      </View>
      <IconLine icon={ICONOGRAPHY.MAP_MARKER} text={requirement.location} />
      <View style={looks.spread}>
        <Budget budget={budget} />
        <Touch
          onPress={() => navigation.navigate(routes.MY_REQUIREMENT_SUMMARY, { data: requirement })}
          style={[looks.row, looks.atEnd]}
        >
          <Text style={looks.link}>{strings('MyRequirementDetails.viewDetails')}</Text>
          <Forward />
        </Touch>
      </View>
    </View>
  );
}
