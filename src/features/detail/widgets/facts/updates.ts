import dayjs from 'dayjs';
import { ago, leftToRight } from '#/services/formats';
import { getLocale, strings } from '#/services/texts';

/** "Updated: 3 days ago", or "" without a valid time. */
export const updateLine = (label: string, time?: string) =>
  time && dayjs(time).isValid() ? `${label}: ${ago(time, getLocale())}` : '';

/** The reference number and the last update, as far as they are known. */
export const referenceLine = (reference?: string | number, time?: string) =>
  [
    reference && `${strings('zozi.refNo')} ${leftToRight(reference)}`,
    updateLine(strings('propertyInfo.lastUpdate'), time),
  ]
    .filter(Boolean)
    .join(' | ');
