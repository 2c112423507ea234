import { isRTL } from '#/platform/direction';
import {
  currencyArabicFormatter,
  inReadingOrder,
  priceConverter,
  priceConverterEnglish,
  priceRange,
  same,
} from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { Id, ListingInfo, ListingRecord } from './listingRecord';

type Prices = Pick<ListingInfo, 'conversionPrice' | 'conversionPriceMin' | 'conversionPriceMax'>;

/** One price, or both ends of a range that has two. */
function range(
  { conversionPrice, conversionPriceMin, conversionPriceMax }: Prices,
  short: typeof priceConverter,
  shortEnd = short,
) {
  const ends = [conversionPriceMin, conversionPriceMax].filter(end => Number(end));
  const [least = 0, most = least] = conversionPrice ? [conversionPrice] : ends;
  return Number(least) === Number(most)
    ? inReadingOrder(`${short(most)}`)
    : priceRange(least, most, shortEnd);
}

const oneDecimalAtMost = (price?: Id | null) => priceConverterEnglish(price, 1);

/** The price on a card; a rent also names its period. */
export const returnPriceView = (prices: Prices, purpose?: string) =>
  range(prices, priceConverterEnglish, oneDecimalAtMost) +
  (purpose === consts.PROPERTY_BUY ? '' : `/ ${strings('search.rentType')}`);

export const hasPrice = ({ conversionPrice, conversionPriceMin, conversionPriceMax }: Prices) =>
  Boolean(conversionPrice || conversionPriceMin || conversionPriceMax);

/** The price on the card of a pin. The unit follows the purpose of the search, not that of the listing. */
export const mapCardPrice = (prices: Prices, purpose?: string): PriceLine | undefined =>
  hasPrice(prices)
    ? {
        amount: range(prices, priceConverter),
        unit: strings(purpose === consts.PROPERTY_RENT ? 'rentFrequency.sarYearly' : 'postAuctionLite.sar'),
      }
    : undefined;

/** The price on a pin of the map; for a premium project the lowest price, if that is known. */
export function returnMapMarkerPriceText({ subsPkg, ...prices }: Prices & { subsPkg?: string }) {
  const start = prices.conversionPrice || prices.conversionPriceMin;
  if (subsPkg !== consts.PREMIUM_LISTING_COMPOUND || !Number(start)) return range(prices, priceConverter);
  const price = oneDecimalAtMost(start);
  return `${strings('srp_map.from')} ${price}${isRTL() ? ` ${strings('srp_map.markerCurrency')}` : ''}`;
}

/** One way to pay a rent; the texts of the currency carry the frequency. */
export type RentPrice = {
  isEnable: boolean;
  price?: Id | null;
  currency: string;
  currencyAr: string;
  /** Yearly or monthly, where the listing offers a choice. */
  freq?: string;
};

const isThere = (amount?: Id | null) => amount !== undefined && amount !== null && amount !== '';

/** The rent of a property by frequency, the usual one first; projects and plans have none. */
export function extractRentalValues({ propIdentityTypeId, propertyInfo = {} }: ListingRecord): RentPrice[] {
  if (propIdentityTypeId && !same(propIdentityTypeId, consts.PROPERTY_TYPE_ID)) return [];
  // Some answers have only the second.
  const unit = propertyInfo.conversionUnit || propertyInfo.currencyType || strings('app.currency');
  const {
    expectedRent,
    expectedRentType = `/ ${strings('search.rentTypeComplete')}`,
    expectedMonthlyRentType = `/ ${strings('search.rentTypeMonthly')}`,
    rentFreq: { yearly = {}, monthly = {} } = {},
  } = propertyInfo;
  if (!isThere(yearly.amount) && !isThere(monthly.amount)) {
    const currency = `${unit} ${expectedRentType}`;
    return [{ isEnable: true, price: expectedRent, currency, currencyAr: currency }];
  }
  const row = (
    { amount, enCurrencyType = unit, arCurrencyType = unit }: typeof yearly,
    type: string,
    freq: string,
  ) => ({
    isEnable: isThere(amount),
    price: amount,
    currency: `${enCurrencyType} ${type}`,
    currencyAr: `${arCurrencyType} ${type}`,
    freq,
  });
  const rows = [
    row(yearly, expectedRentType, yearly.freqLocal ?? strings('rentFrequency.yearly')),
    row(monthly, expectedMonthlyRentType, monthly.freqMlocal ?? strings('rentFrequency.monthly')),
  ];
  const isYearly = yearly.default_freq || (!monthly.default_freq && isThere(yearly.amount));
  return isYearly ? rows : rows.reverse();
}

/** A price as cards and pages write it: "120,000", "SAR / year". */
export type PriceLine = {
  /** A text above the amount, where that is only the lowest price. */
  lead?: string;
  amount: string;
  unit: string;
};

const currencyOf = ({ conversionUnit }: ListingInfo) => conversionUnit || strings('app.currency');

/** The unit of the prices of a project or plan; for a rent with its period. */
const unitOf = (info: ListingInfo) =>
  info.propertyFor === consts.PROPERTY_RENT
    ? `${currencyOf(info)} / ${strings('search.rentType')}`
    : currencyOf(info);

/** The price range of a project or plan. */
function rangeOf(info: ListingInfo, short: typeof priceConverter): PriceLine[] {
  const { conversionPriceMin, conversionPriceMax } = info;
  if (!Number(conversionPriceMin) && !Number(conversionPriceMax)) return [];
  return [{ amount: range({ conversionPriceMin, conversionPriceMax }, short), unit: unitOf(info) }];
}

/** The price range where room is scarce, among results and similar homes: K and M in both languages. */
export const compactRange = (info: ListingInfo) => rangeOf(info, priceConverterEnglish);

/**
 * What a listing costs: one price, the range of a project or plan, or a rent by frequency, the usual one first.
 * Empty when the advertiser tells the price only on request.
 */
export function pricesOf(record: ListingRecord, info: ListingInfo, isWhole: boolean): PriceLine[] {
  if (isWhole) return rangeOf(info, priceConverter);
  const { conversionPrice, propertyFor } = info;
  if (propertyFor !== consts.PROPERTY_RENT)
    return Number(conversionPrice)
      ? [{ amount: currencyArabicFormatter(conversionPrice), unit: currencyOf(info) }]
      : [];
  return extractRentalValues(record).flatMap(({ price, currency, currencyAr }) =>
    Number(price)
      ? { amount: currencyArabicFormatter(price), unit: (isRTL() ? currencyAr : currency).trim() }
      : [],
  );
}

/** The lowest price of a project or plan. */
export function startingPrices(info: ListingInfo, write = currencyArabicFormatter): PriceLine[] {
  const { salePriceMin, conversionPriceMin = salePriceMin } = info;
  return Number(conversionPriceMin)
    ? [{ lead: strings('deals.from'), amount: write(conversionPriceMin), unit: unitOf(info) }]
    : [];
}

/** The lowest price on the smallest cards: K and M in both languages. */
export const compactStart = (info: ListingInfo) =>
  startingPrices(info, price => inReadingOrder(`${priceConverterEnglish(price)}`));
