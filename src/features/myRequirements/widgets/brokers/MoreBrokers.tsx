import { useRef, useState } from 'react';
import { View } from 'react-native';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { showFailure } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { getAssignedAgentsList, requestMoreAgentsAction } from '#/features/requirements/state/agents';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { looks } from '../looks';

type Props = {
  requirementId: Id;
  /** How many it has. */
  count: number;
  /** Reads the requirement and its brokers again. */
  reload: () => void;
};

/** Asks for further brokers, and offers a new requirement once there are none. */
export function MoreBrokers({ requirementId, count, reload }: Props) {
  const navigation = useAppNavigation();
  const sorry = useRef<SheetHandle>(null);
  const [isExhausted, setIsExhausted] = useState(false);
  const before = useRef(count);
  // Where the answer names none that were added, the brokers themselves say whether there are more.
  const brokers = useAnswer(getAssignedAgentsList.type, {
    ok({ data }) {
      if (Array.isArray(data) && data.length > before.current) return;
      setIsExhausted(true);
      if (navigation.isFocused()) sorry.current?.open();
    },
    failed: showFailure,
  });
  const more = useAnswer(requestMoreAgentsAction.type, {
    ok({ data }) {
      if (!data?.length) {
        before.current = count;
        brokers.expect();
      }
      reload();
    },
    failed: showFailure,
  });
  return (
    <View style={looks.card}>
      <Text style={[looks.note, looks.centred]}>{strings('MyRequirementDetails.needMore')}</Text>
      <Press
        look={isExhausted ? 'plain' : 'outlined'}
        text={strings('MyRequirementDetails.requestMore')}
        busy={more.busy}
        disabled={isExhausted}
        onPress={() => more.send({ data: { bodyData: { requirementId } } })}
      />
      <Sheet
        ref={sorry}
        title={strings('lite.postRequirement.oops')}
        closesOnBack={false}
        closesOnDrag={false}
        closesOnShade={false}
      >
        <OutcomePage
          frame="sheet"
          tone="empty"
          picture={files.brokers}
          lines={[strings('MyRequirementDetails.noMoreAgentsAvailable')]}
          buttons={[
            {
              text: strings('MyRequirementDetails.addRequirements'),
              onPress: () => navigation.navigate(routes.POST_SHARE_REQUIREMENT),
            },
          ]}
        />
      </Sheet>
    </View>
  );
}
