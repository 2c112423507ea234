import { currencyArabicFormatter, priceConverterEnglish } from '#/services/formats';
import { strings } from '#/services/texts';
import type { Steps } from './filterTables';

/**
 * The highest value of a scale, and how the upper end of a range reads: above that value as "10,000,000+", in forms
 * for requirements, which write short amounts, as "More than 10M".
 */
export function getMaxAndActualMaxValues(steps: Steps, isSyr: boolean, maxValue: number | string) {
  const maxPossibleValue = steps.at(-2)?.val;
  const isAbove = maxPossibleValue !== undefined && Number(maxValue) > maxPossibleValue;
  const shown = isAbove ? maxPossibleValue : maxValue;
  const amount = String((isSyr ? priceConverterEnglish(shown) : currencyArabicFormatter(shown)) ?? '');
  if (!isAbove) return { maxPossibleValue, actualMaxValue: amount };
  const actualMaxValue = isSyr ? strings('lite.postRequirement.morethan', { amount }) : `${amount}+`;
  return { maxPossibleValue, actualMaxValue };
}
