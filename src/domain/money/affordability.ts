import type { TextKey } from '#/services/texts';

/** In per cent of the income: up to the first, an instalment is easy to pay; above the second, it is hard. */
export const MOST_AFFORDABLE_MARK = 35;
export const NOT_AFFORDABLE_MARK = 50;

const whole = (value: unknown) => Number.parseInt(String(value), 10) || 0;
const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** `part` in whole per cent of `total`: above 100 where it is more. */
export function loanAffordabiltyPercentage(total: unknown, part: unknown) {
  const [all, share] = [whole(total), whole(part)];
  if (all === 0) return share > 0 ? 100 : 0;
  return Math.max(0, Math.round((share / all) * 100));
}

export const bandOf = (percent: number) =>
  percent <= MOST_AFFORDABLE_MARK ? 'easy' : percent <= NOT_AFFORDABLE_MARK ? 'medium' : 'hard';

/** The value at which the gauge's needle rests, away from the edges of the easy and the hard band. */
export function limitValue(value: unknown, least: number, most: number, decimals = 0) {
  let rest = decimals > 0 ? Number((Number(value) || 0).toFixed(Math.min(decimals, 4))) : whole(value);
  if (rest > 30 && rest <= MOST_AFFORDABLE_MARK) rest = 30;
  if (rest > NOT_AFFORDABLE_MARK && rest <= 70) rest = 70;
  return clamp(rest, least, most);
}

/** The gauge's label. The band gives its text, and `labels`, spread evenly over the dial, give its colour. */
export const calculateLabelFromValue = (
  value: number,
  labels: readonly { labelColor: string }[],
  least: number,
  most: number,
) => ({
  ...labels[Math.round(((labels.length - 1) * (value - least)) / (most - least))],
  name: `calculator.${bandOf(value)}` as const satisfies TextKey,
});
