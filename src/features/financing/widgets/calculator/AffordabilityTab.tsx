import { bandOf } from '#/domain/money/affordability';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { AmountField } from '../fields';
import { IncomeField, Note, Result, useIncome } from './rows';
import { Speedometer } from './Speedometer';
import type { CalculatorProps } from './useCalculator';

/** What share of the income an instalment takes. */
export function AffordabilityTab({ calculator }: CalculatorProps) {
  const { track, show, borne, setBorne, share: percent } = calculator;
  const income = useIncome();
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
        value={borne}
        onChangeText={setBorne}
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
