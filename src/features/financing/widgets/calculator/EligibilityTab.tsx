import { AgeSliderMax, AgeSliderMin, AgeSliderStep, loanRepaidBy } from '#/domain/money/mortgage';
import { withCount } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { Figure } from '../Figure';
import { AmountField } from '../fields';
import { IncomeField, Note, Result, Slider, useIncome } from './rows';
import type { CalculatorProps } from './useCalculator';

/** How much the user may borrow with their income, obligations and age. */
export function EligibilityTab({ calculator }: CalculatorProps) {
  const { track, show, terms, borrower, setBorrower, payments } = calculator;
  const income = useIncome();
  const { obligations, age } = borrower;
  const edited = (field: string) => track(events.MORTGAGE_EDITED_EVENT, { field });

  return (
    <>
      <IncomeField onBlur={() => edited('income')} />
      <AmountField
        label={strings('calculator.monthlyObligations')}
        value={obligations}
        onChangeText={text => setBorrower({ ...borrower, obligations: text })}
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
          setBorrower({ ...borrower, age: years });
          edited('age');
        }}
      />
      <Result
        label={strings('calculator.eligibleAmount')}
        info={strings('calculator.eligibleInfo')}
        action={strings('calculator.btmTitle')}
        onAction={payments ? () => show({ type: 'APPLY_NOW_CTA' }) : undefined}
      >
        {payments === undefined || !age ? null : (
          <Figure amount={loanRepaidBy(payments, age, terms)} unit={strings('app.currency')} />
        )}
        {income && age ? null : (
          <Note text={strings(income ? 'calculator.setAge' : 'calculator.enterIncome')} />
        )}
      </Result>
    </>
  );
}
