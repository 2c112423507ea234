import { oneDecimal, same } from '#/services/formats';
import { strings } from '#/services/texts';
import type { Id } from './listingRecord';

const UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
] as const;

/** A short price with a Latin suffix in both languages: 850, 1.5K, 1.2M, 3.5B. Undefined for a negative one. */
export function priceConverterEnglishTillBillion(value?: Id | null) {
  const number = Number(value ?? Number.NaN);
  if (Number.isNaN(number)) return '';
  if (number < 0) return undefined;
  const [unit, suffix] = UNITS.find(([least]) => number >= least) ?? (number > 999 ? [1e3, 'K'] : [1, '']);
  // Rounded in whole tenths, because `toFixed` takes 1.15 down.
  return oneDecimal(Math.round((number * 10) / unit) / 10) + suffix;
}

/** The ends of the range bar and the places beyond them, in per cent of the track's width from its centre. */
export const RANGE_END = 27;
const BEYOND = 34;

/** The deal meter's marker, in per cent from the track's centre towards the upper bound. */
export function markerOffset(price: number, lower: number, upper: number) {
  const short = priceConverterEnglishTillBillion(price);
  if (short === priceConverterEnglishTillBillion(lower)) return -RANGE_END;
  if (short === priceConverterEnglishTillBillion(upper)) return RANGE_END;
  if (price < lower) return -BEYOND;
  if (price > upper) return BEYOND;
  return RANGE_END * ((2 * (price - lower)) / (upper - lower) - 1);
}

/** The points by which the price bubble moves towards the upper bound, so that it stays inside the card. */
export function bubbleShift(text: string, price: number, lower: number, upper: number) {
  const inwards = text.length * 2.5 - 25;
  return price < lower ? inwards : price > upper ? -inwards : 0;
}

/** A user's views of paid insights. `remaingViews` is the server's spelling. */
export type Allowance = { totalViews?: Id; remaingViews?: string; propertyIds?: readonly Id[] };

export const isFreePlan = ({ totalViews }: Allowance) => Number(totalViews) === 2;
export const isUnlocked = ({ propertyIds }: Allowance, id: Id) =>
  Boolean(propertyIds?.some(unlocked => same(unlocked, id)));

export type LockTexts = { title: string; subTitle: string; buttonText: string };

/** The texts of a locked insight, by sign-in state, plan and views left. */
export function handleButtonText(isSignedIn: boolean, allowance: Allowance): LockTexts {
  const { remaingViews, totalViews = '' } = allowance;
  const unlock = strings('propertyInsights.unloackPropertyInsightsEx');
  const benefit = strings('propertyInsights.getTitleValuation');
  if (!isSignedIn)
    return { title: unlock, subTitle: benefit, buttonText: strings('propertyInsights.freeViews') };

  const isFree = isFreePlan(allowance);
  if (remaingViews === '0')
    return {
      title: strings(isFree ? 'propertyInsights.usedFreeViews' : 'propertyInsights.insightsExpired'),
      subTitle: isFree ? strings('propertyInsights.freeupgradePlabSubtitle') : benefit,
      buttonText: strings('propertyInsights.upgradePackage'),
    };

  const [one, many] = isFree
    ? (['propertyInsights.freeViewRemainig', 'propertyInsights.freeViewsRemaining'] as const)
    : (['propertyInsights.remainingView', 'propertyInsights.remainingViews'] as const);
  return {
    title: isFree ? unlock : strings('propertyInsights.explorePropertyInsights'),
    subTitle:
      remaingViews === undefined
        ? benefit
        : strings(remaingViews === '1' ? one : many, { COUNT: remaingViews, remaingViews, totalViews }),
    buttonText: strings('propertyInsights.unloackInsights'),
  };
}
