import { useEffect } from 'react';
import {
  AgeSliderMax,
  AgeSliderMin,
  AgeSliderStep,
  eligibleLoanAmount,
  loanRepaidBy,
} from '#/domain/money/mortgage';
import { withCount } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { Figure } from '../Figure';
import { AmountField, monthlyAmount } from '../fields';
import { IncomeField, Note, Result, Slider, useIncome } from './rows';
import type { CalculatorProps } from './useCalculator';

export type Borrower = { obligations: string; age?: number };
type EligibilityTabProps = CalculatorProps & { borrower: Borrower; onChange: (borrower: Borrower) => void };

/** How much a person may borrow, from their income, obligations and age. */
export function EligibilityTab({ calculator, borrower, onChange }: EligibilityTabProps) {
  const { dispatch, track, show, terms } = calculator;
  const income = useIncome();
  const { obligations, age } = borrower;
  const owed = obligations === '' ? 0 : monthlyAmount(obligations);
  // For whoever is older than the slider's start, its amount would be far too high.
  const result = income && age && owed !== undefined ? eligibleLoanAmount(income, owed, age) : undefined;
  useEffect(() => dispatch({ type: 'ELIGIBLE_RESULT_DATA', data: { result } }), [result, dispatch]);
  const edited = (field: string) => track(events.MORTGAGE_EDITED_EVENT, { field });

  return (
    <>
      <IncomeField onBlur={() => edited('income')} />
      <AmountField
        label={strings('calculator.monthlyObligations')}
        value={obligations}
        onChangeText={text => onChange({ ...borrower, obligations: text })}
        onBlur={() => edited('obligations')}
      />
      <Slider
        label={strings('orvaneBank.age')}
        info={strings('calculator.ageInfo')}
        min={AgeSliderMin}
        max={AgeSliderMax}
        step={AgeSliderStep}
        format={years => withCount(years, 'calculator.years')}
        sliderValue={age}
        setSliderValue={years => {
          onChange({ ...borrower, age: years });
          edited('age');
        }}
      />
      <Result
        label={strings('calculator.eligibleAmount')}
        info={strings('calculator.eligibleInfo')}
        action={strings('calculator.btmTitle')}
        onAction={result ? () => show({ type: 'APPLY_NOW_CTA' }) : undefined}
      >
        {result === undefined || !age ? null : (
          <Figure amount={loanRepaidBy(result, age, terms)} unit={strings('app.currency')} />
        )}
        {income && age ? null : (
          <Note text={strings(income ? 'calculator.setAge' : 'calculator.enterIncome')} />
        )}
      </Result>
    </>
  );
}
