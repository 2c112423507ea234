import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { Fact } from './listingRecord';

const SIZES: readonly string[] = [
  consts.MASTERPLAN_AREA,
  consts.BUITL_UP_AREA,
  consts.CARPET_AREA,
  consts.PROPERTY_LENGTH,
  consts.PROPERTY_WIDTH,
];
const ROOMS: readonly string[] = [consts.BEDROOMS_NO, consts.BATHROOMS_NO];
const COUNTS: readonly string[] = [...ROOMS, consts.PARKINGS_NO];

/** A fact's value as it shows; sizes and the year of completion may name their unit. */
export function getAtributeTitle({ key, value }: Fact, unit?: string) {
  const text = String(value ?? (COUNTS.includes(key) ? 0 : ''));
  const withUnit = SIZES.includes(key) || key === consts.COMPLETIONYEAR;
  return (SIZES.includes(key) ? currencyArabicFormatter(text) : text) + (withUnit && unit ? ` ${unit}` : '');
}

/** The same for a small card: of a list, only the first two. */
export function getAtributeTitleCompact({ key, value }: Partial<Fact> = {}) {
  if (Array.isArray(value)) return value.slice(0, 2).join(', ');
  const text = String(value ?? '');
  if (key === consts.BUITL_UP_AREA || key === consts.CARPET_AREA) return currencyArabicFormatter(text);
  // Arabic lists have a comma of their own.
  const comma = text.includes('،') ? '،' : ',';
  const parts = text.split(comma).map(part => part.trim());
  return parts.slice(0, 2).join(`${comma} `) + (parts.length > 2 ? '...' : '');
}

/** The same for an auction's card, which tells its days elsewhere. */
export function getAtributeAuctionTitle({ key, value }: Fact) {
  if (key === consts.NO_OF_DAYS) return '';
  return ROOMS.includes(key) ? String(value ?? 0) : value;
}
