import { Keyboard } from 'react-native';
import { NumberField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { useBackKey } from '#/components/pages/back';
import { stepTwoValidationSchema } from '#/domain/people/rules';
import { strings } from '#/services/texts';
import { LOAN_OCCUPATIONS } from '../../occupations';
import type { LoanParams } from '../../state/leads';
import { useLoanLead, type WorkValues } from '../../useLoanLead';
import { AmountField, QuestionField } from '../fields';
import { StepCard } from './StepCard';

type StepTwoProps = LoanParams & {
  /** The fields as they were left. */
  start: WorkValues;
  previousStep: (typed: Partial<WorkValues>) => void;
};

/** Age, occupation and income, which complete the lead. */
export function StepTwo({ start, previousStep, ...params }: StepTwoProps) {
  const { busy, complete } = useLoanLead(params);
  const submit = (work: WorkValues) => {
    Keyboard.dismiss();
    complete(work);
  };
  const { field, values, set, problem, send } = useForm(stepTwoValidationSchema, submit, {
    busy,
    start,
  });
  const back = () => previousStep(values);
  // What is on its way would be sent a second time from here: Back then leaves the form.
  useBackKey(busy ? undefined : back);

  return (
    <StepCard
      title={strings('mortgageZavivoBank.professionalDetails')}
      subTitle={strings('mortgageZavivoBank.stepTwo')}
      progress="80%"
      busy={busy}
      button={strings('mortgageZavivoBank.submit')}
      onBack={back}
      onSubmit={send}
    >
      <NumberField
        {...field('age')}
        digits={2}
        label={strings('orvaneBank.age')}
        contextMenuHidden
        enterKeyHint="done"
      />
      <QuestionField
        title={strings('orvaneBank.occupation')}
        options={LOAN_OCCUPATIONS}
        chosen={values.employmentMode}
        onChoose={id => set('employmentMode', id)}
        error={problem('employmentMode')}
      />
      <AmountField {...field('monthlyIncome')} contextMenuHidden />
    </StepCard>
  );
}
