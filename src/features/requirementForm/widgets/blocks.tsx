import { StyleSheet, View } from 'react-native';
import { type ChipOption, Chips, type ChipsProps } from '#/components/choices/Chips';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { NameField } from '#/components/fields/contactFields';
import { ErrorMessage, textOfKey } from '#/components/fields/ErrorMessage';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { nameNote } from '#/domain/requirement/form/problems';
import { FieldGroup } from '#/features/posting/widgets/fields/ChoiceField';
import { inForm } from '#/features/posting/widgets/fields/field';
import { StepBlock } from '#/features/posting/widgets/form/StepFrame';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { FinanceOption } from '../finance/FinanceOption';
import type { RequirementForm } from '../useRequirementForm';

export type BlockProps = { form: RequirementForm };

/** A question that is answered with chips. */
export function ChipsBlock<Option extends ChipOption>({
  label,
  error,
  ...chips
}: ChipsProps<Option> & { label: string; error?: string }) {
  return (
    <StepBlock isWrong={error}>
      <FieldGroup label={label} error={error}>
        <Chips label={label} {...chips} />
      </FieldGroup>
    </StepBlock>
  );
}

export function FinanceBlock({ form: { asked, values, errors, setValues } }: BlockProps) {
  if (!asked.mortgage && !asked.rentFinance) return null;
  const tick = asked.mortgage ? 'isPreApproved' : 'rentZozoEnable';
  const { age, emp_Mode, monthly_income } = errors;
  return (
    <StepBlock isWrong={age || emp_Mode || monthly_income}>
      <FinanceOption
        kind={asked.mortgage ? 'mortgage' : 'rent'}
        isTicked={values[tick]}
        onTick={isTicked => setValues({ [tick]: isTicked })}
        values={values}
        onChange={setValues}
        errors={{ age: textOfKey(age), emp_Mode, monthly_income: textOfKey(monthly_income) }}
      />
    </StepBlock>
  );
}

/** Asked only of somebody whose name is not known. */
export function NameBlock({ form: { isNameKnown, isReviewing, values, errors, setValues } }: BlockProps) {
  if (isNameKnown) return null;
  const note = isReviewing ? nameNote(values.fullName) : {};
  const error = errors.fullName ?? note.error;
  return (
    <StepBlock isWrong={error}>
      <NameField
        {...inForm({ error: error && textOfKey(error) })}
        value={values.fullName}
        info={note.hint && !error ? strings(note.hint) : undefined}
        onChangeText={fullName => setValues({ fullName })}
      />
    </StepBlock>
  );
}

export function TermsBlock({ form: { values, errors, setValues } }: BlockProps) {
  const navigation = useAppNavigation();
  const before = strings('postRequirement.iAgreeMsg1');
  const link = strings('MyRequirementDetails.termsAndConditions');
  const after = strings('postRequirement.iAgreeMsg2');
  return (
    <StepBlock isWrong={errors.isTermsTrue}>
      <View>
        <View style={styles.terms}>
          <ChoiceRow
            mark="check"
            aria-label={`${before} ${link} ${after}`}
            chosen={values.isTermsTrue}
            onPress={() => setValues({ isTermsTrue: !values.isTermsTrue })}
          />
          <Text style={styles.sentence}>
            {before}{' '}
            <TextLink onPress={() => navigation.navigate(routes.AUCTION_TNC_PAGE_ROUTE, { isSYR: true })}>
              {link}
            </TextLink>{' '}
            {after}
          </Text>
        </View>
        <ErrorMessage message={errors.isTermsTrue} />
      </View>
    </StepBlock>
  );
}

const styles = StyleSheet.create({
  terms: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sentence: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.slate },
});
