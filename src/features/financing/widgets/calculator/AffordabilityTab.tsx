import { useEffect } from 'react';
import { bandOf, loanAffordabiltyPercentage } from '#/domain/money/affordability';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { AmountField, monthlyAmount } from '../fields';
import { IncomeField, Note, Result, useIncome } from './rows';
import { Speedometer } from './Speedometer';
import type { CalculatorProps } from './useCalculator';

type AffordabilityTabProps = CalculatorProps & {
  /** The instalment as typed; until then it is the calculated one. */
  typed?: string;
  onType: (text: string) => void;
};

/** How hard an instalment weighs on an income. */
export function AffordabilityTab({ calculator, typed, onType }: AffordabilityTabProps) {
  const { dispatch, track, show, calculatedNumber } = calculator;
  const income = useIncome();
  const instalment = typed ?? String(Math.round(Number(calculatedNumber.montlyEMI)));
  const part = monthlyAmount(instalment) ?? (instalment === '' ? 0 : undefined);
  const percent = income && part !== undefined ? loanAffordabiltyPercentage(income, part) : undefined;
  useEffect(() => {
    // The bank's scale ends at 100.
    dispatch({
      type: 'AFFORDABLE_RESULT_DATA',
      data: { affordableResult: percent && Math.min(percent, 100) },
    });
  }, [percent, dispatch]);

  const share = strings('calculator.shareOfIncome', { percent: percent ?? 0 });
  const explain = () => {
    const affordableBreakDownText = `${share} ${strings(`calculator.${bandOf(percent ?? 0)}Advice`)}`;
    show({ type: 'AFFORDABILITY_BREAK_DOWN_CTA', data: { affordableBreakDownText } });
  };

  return (
    <>
      <IncomeField onBlur={() => track(events.MORTGAGE_EDITED_EVENT, { field: 'income' })} />
      <AmountField
        label={strings('calculator.estMortgage')}
        value={instalment}
        onChangeText={onType}
        onBlur={() => track(events.MORTGAGE_EDITED_EVENT, { field: 'instalment' })}
      />
      <Result
        label={strings('calculator.affordabilityResult')}
        info={strings('calculator.affordabilityInfo')}
        action={strings('calculator.affordabilityBreakDown')}
        onAction={income ? explain : undefined}
      >
        <Note text={income ? share : strings('calculator.enterIncome')} />
        <Speedometer value={percent} />
      </Result>
    </>
  );
}
