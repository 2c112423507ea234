import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import type { Closing, ClosingChoice, Reason } from '#/domain/requirement/closing';
import type { AssignedAgent } from '#/domain/requirement/records';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { Crown } from '../brokers/BrokerCard';
import { looks } from '../looks';

const AT_A_TIME = 5;

type ReasonForYesProps = {
  form: Closing;
  agents: readonly AssignedAgent[];
  reasons: readonly Reason[];
  onChoose: (choice: ClosingChoice) => void;
};

/** Who fulfilled the requirement: one of its brokers, or somebody outside the app. */
export function ReasonForYes({ form, agents, reasons, onChoose }: ReasonForYesProps) {
  const [shown, setShown] = useState(AT_A_TIME);
  const outside = strings('postRequirement.outside');
  return (
    <View>
      {agents.length ? (
        <>
          <Text role="heading" style={looks.title}>
            {strings('postRequirement.selectAgentName')}
          </Text>
          {agents.slice(0, shown).map(({ agentId, name, isUnlocked }, index) => (
            <View key={agentId ?? index} style={looks.row}>
              <ChoiceRow
                testID="agentOption"
                label={name}
                chosen={same(agentId, form.agentId)}
                onPress={() => onChoose({ type: 'agent', agentId })}
                style={looks.fill}
              />
              {isUnlocked ? <Crown /> : null}
            </View>
          ))}
          {shown < agents.length ? (
            <Press
              look="link"
              testID="seeMore"
              text={strings('lite.postRequirement.seeMore')}
              onPress={() => setShown(shown + AT_A_TIME)}
            />
          ) : null}
          <DashedLine />
        </>
      ) : null}
      <ChoiceRow
        testID="outsideOptions"
        label={outside}
        chosen={form.isOutSide}
        onPress={() => onChoose({ type: 'outside' })}
      />
      {form.isOutSide ? (
        <Chips
          label={outside}
          options={reasons.map(({ id, name }) => ({ id, text: name }))}
          chosen={form.reasonIds}
          onChoose={({ id }) => onChoose({ type: 'reason', id })}
        />
      ) : null}
    </View>
  );
}
