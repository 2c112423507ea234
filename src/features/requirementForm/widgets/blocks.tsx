import { View } from 'react-native';
import { type ChipOption, Chips, type ChipsProps } from '#/components/choices/Chips';
import { TermsRow } from '#/components/choices/TermsRow';
import { NameField } from '#/components/fields/contactFields';
import { ErrorMessage, textOfKey } from '#/components/fields/ErrorMessage';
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
  return (
    <StepBlock isWrong={errors.isTermsTrue}>
      <View>
        <TermsRow
          isAccepted={values.isTermsTrue}
          onToggle={() => setValues({ isTermsTrue: !values.isTermsTrue })}
          words={[
            `${strings('postRequirement.iAgreeMsg1')} `,
            {
              text: strings('MyRequirementDetails.termsAndConditions'),
              onPress: () => navigation.navigate(routes.AUCTION_TNC_PAGE_ROUTE, { isSYR: true }),
            },
            ` ${strings('postRequirement.iAgreeMsg2')}`,
          ]}
        />
        <ErrorMessage message={errors.isTermsTrue} />
      </View>
    </StepBlock>
  );
}
