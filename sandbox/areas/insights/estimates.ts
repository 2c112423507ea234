import type { PriceChart } from '#/domain/listing/detailRecord';
import { EXAMPLES } from '../../world/examples';
import type { Listing } from '../../world/records';
import type { Fields } from '../detail/fields';

/** Only what is for sale in the kingdom is estimated. */
const isEstimated = ({ purpose, licence }: Listing) => purpose === 'sale' && Boolean(licence);

/** The estimated value: within a fifth of the asking price, by the listing's id. */
const fairPrice = ({ id, price }: Listing) => price * (0.8 + ((id * 7) % 41) / 100);

function boundsOf(listing: Listing) {
  if (listing.id === EXAMPLES.deal || listing.id === EXAMPLES.bargain) return [1_000_000, 2_000_000];
  return [0.86, 1.14].map(share => Math.round((fairPrice(listing) * share) / 1000) * 1000);
}

export const valuation: Fields = (listing, { say }) => {
  if (!isEstimated(listing)) return {};
  const [lower, upper] = boundsOf(listing);
  const isNew = listing.age !== undefined && listing.age < 3;
  return {
    priceValuation: { lower_bound: { amount: lower }, upper_bound: { amount: upper } },
    propertyInfo: {
      salePrice: listing.price,
      zoziGuaranteeDuration: isNew
        ? say(
            '10 years on the structure, 2 years on plumbing and wiring',
            '10 سنوات على الهيكل، وسنتان على السباكة والكهرباء',
          )
        : undefined,
    },
  };
};

/** Five years in quarters. The bargain example has no forecast. */
export function forecastOf(listing: Listing): PriceChart {
  if (!isEstimated(listing) || listing.id === EXAMPLES.bargain) return { predictions: [] };
  const current = listing.price / listing.area;
  const average = (fairPrice(listing) * 0.9) / listing.area;
  const growth = 1.04 + (listing.id % 5) / 100;
  const quarters = (today: number, yearly: number, year: number) =>
    [0, 0.25, 0.5, 0.75].map(part => ({ sqm: today * yearly ** (year + part) }));
  const step = Math.ceil((Math.max(current, average) * growth ** 5) / 4 / 500) * 500;
  return {
    predictions: [0, 1, 2, 3, 4].map(year => ({
      forecast_year: new Date().getFullYear() + year,
      property_value: quarters(current, growth, year),
      district_value: quarters(average, growth - 0.015, year),
    })),
    step_size: [0, step, 2 * step, 3 * step],
    current_sqm: Math.round(current),
    avg_sqm: Math.round(average),
    roi: (growth ** 5 - 1) * 100,
  };
}
