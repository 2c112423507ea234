import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import type { FormValues } from './values';

export type Band = { id: string; minValue: number; maxValue: number };

const bands = (purpose: string, ...bounds: number[]): Band[] =>
  bounds.slice(1).map((maxValue, index) => ({
    id: `${purpose}-${index + 1}`,
    minValue: bounds[index] ?? 0,
    maxValue,
  }));

// The tables share no ids, so a band does not carry over to the other purpose. Rents are yearly.
const priceRangeForBuy = bands('buy', 0, 1_000_000, 2_000_000, 10_000_000, 100_000_000);
const priceRangeForRent = bands('rent', 0, 30_000, 60_000, 120_000, 1_000_000);

export const getPriceRangeData = (listingTypeId: string) =>
  listingTypeId === consts.RENT_ID ? priceRangeForRent : priceRangeForBuy;

export const chosenBand = ({ listingTypeId, budgetSarMinMaxPrice }: FormValues) =>
  getPriceRangeData(listingTypeId).find(({ id }) => id === budgetSarMinMaxPrice);

/** The band that holds a price range's maximum; the top band takes anything above it. */
export function bandFor(listingTypeId: string, max?: Id) {
  const table = getPriceRangeData(listingTypeId);
  const top = Number(max);
  return top > 0 ? (table.find(({ maxValue }) => top <= maxValue) ?? table.at(-1)) : undefined;
}
