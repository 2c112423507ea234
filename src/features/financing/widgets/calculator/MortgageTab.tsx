import { priceText } from '#/domain/money/money';
import {
  DownPaymentSliderMax,
  DownPaymentSliderMin,
  DownPaymentSliderStep,
  TenureSliderMin,
  TenureSliderStep,
} from '#/domain/money/mortgage';
import { withCount } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { Figure } from '../Figure';
import { Note, Result, Slider } from './rows';
import type { CalculatorProps } from './useCalculator';

/** The monthly instalment for a down payment and a tenure. */
export function MortgageTab({ calculator }: CalculatorProps) {
  const { mortgageValue, calculatedNumber, track } = calculator;
  const amountAt = (percent: number) => Math.round((calculatedNumber.propertyPrice * percent) / 100);
  return (
    <>
      <Slider
        label={strings('calculator.downPayment')}
        info={strings('calculator.downPaymentInfo')}
        min={DownPaymentSliderMin}
        max={DownPaymentSliderMax}
        step={DownPaymentSliderStep}
        format={percent => `${priceText(amountAt(percent))} (${percent}%)`}
        sliderValue={mortgageValue.paymentSeekValue}
        setSliderValue={down_payment => {
          calculator.setPercent(down_payment);
          track(events.MORTGAGE_EDITED_EVENT, { field: 'down_payment', down_payment });
        }}
      />
      <Slider
        label={strings('calculator.tenure')}
        info={strings('calculator.tenureInfo')}
        min={TenureSliderMin}
        max={calculator.terms.TenureSliderMax}
        step={TenureSliderStep}
        format={years => withCount(years, 'calculator.years')}
        sliderValue={mortgageValue.tenureSeekValue}
        setSliderValue={tenure => {
          calculator.setTenure(tenure);
          track(events.MORTGAGE_EDITED_EVENT, { field: 'tenure', tenure });
        }}
      />
      <Result
        label={strings('calculator.estMortgage')}
        info={strings('calculator.instalmentInfo')}
        action={strings('calculator.myPaymentBreakDown')}
        onAction={() => calculator.show({ type: 'MORTGAGE_BREAK_DOWN_CTA' })}
      >
        <Figure amount={calculatedNumber.montlyEMI} unit={strings('zozo.sarMonth')} />
        <Note text={strings('calculator.atRate', { rate: mortgageValue.interestRate })} />
      </Result>
    </>
  );
}
