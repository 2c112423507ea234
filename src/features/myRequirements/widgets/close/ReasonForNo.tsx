import { View } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Field } from '#/components/fields/Field';
import { Text } from '#/components/words/Text';
import {
  type Closing,
  type ClosingChoice,
  closingProblem,
  needsDescription,
  type Reason,
} from '#/domain/requirement/closing';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { looks } from '../looks';

type ReasonForNoProps = {
  form: Closing;
  reasons: readonly Reason[];
  onChoose: (choice: ClosingChoice) => void;
};

/** Why the requirement was not fulfilled. */
export const ReasonForNo = ({ form, reasons, onChoose }: ReasonForNoProps) => (
  <View testID="reasonForNo">
    <Text role="heading" style={looks.title}>
      {strings('postRequirement.selectReason')}
    </Text>
    {reasons.map(({ id, name }) => (
      <ChoiceRow
        key={id}
        mark="check"
        label={name}
        chosen={form.reasonIds.some(each => same(each, id))}
        onPress={() => onChoose({ type: 'reason', id })}
      />
    ))}
    {needsDescription(form) ? (
      <Field
        multiline
        maxLength={consts.INT_HUNDRED}
        placeholder={strings('postRequirement.AddDescription')}
        value={form.otherReason}
        onChangeText={text => onChoose({ type: 'text', text })}
        error={
          form.isSubmitted && closingProblem(form)
            ? strings('postRequirement.descriptionRequired')
            : undefined
        }
        info={`${form.otherReason.length}/${consts.INT_HUNDRED}`}
      />
    ) : null}
  </View>
);
