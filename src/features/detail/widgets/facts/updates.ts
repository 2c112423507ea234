import { ago, leftToRight } from '#/services/formats';
import { getLocale, strings } from '#/services/texts';

/** "Updated: 3 days ago", or "" without a valid time. `lead` stands before the time. */
export const updateLine = (label: string, time?: string, lead = '') =>
  time && !Number.isNaN(new Date(time).getTime()) ? `${label}: ${lead}${ago(time, getLocale())}` : '';

/** The reference number and the last update, as far as they are known. */
export const referenceLine = (reference?: string | number, time?: string, lead?: string) =>
  [
    reference && `${strings('zozi.refNo')} ${leftToRight(String(reference))}`,
    updateLine(strings('propertyInfo.lastUpdate'), time, lead),
  ]
    .filter(Boolean)
    .join(' | ');
