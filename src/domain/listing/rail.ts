import { consts } from '#/services/names/consts';
import type { ListingRecord } from './listingRecord';
import { extractRentalValues } from './prices';

/** Whether a listing is offered both by the year and by the month. */
export const hasSecondRent = (record: ListingRecord) => Boolean(extractRentalValues(record)[1]?.price);

/** When one of a rail's cards has two rents, copies flagged `isTwoPrice`, so that all can keep room for both. */
export function HorizontalPriceLogic(list: readonly ListingRecord[]): readonly ListingRecord[] {
  const shown = consts.MIN_PERSONALIZE_COUNT;
  if (!list.slice(0, shown).some(hasSecondRent)) return list;
  return list.map((record, index) => ({ ...record, isTwoPrice: index < shown }));
}
