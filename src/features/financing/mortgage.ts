import type { OpenListing } from '#/features/listings/openListing';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';

export const salePriceOf = ({ view: { info } }: OpenListing) =>
  Number(info.conversionPrice || info.salePriceMin) || 0;

/** Advertisers who tell the price only on request write 1 riyal or the like, for which there is no loan. */
const LEAST_PRICE = 1000;

/** The mortgage calculator is for priced listings that are still for sale in the kingdom; a project or plan has no one price. */
export const showsCalculator = (listing: OpenListing) =>
  listing.view.info.propertyFor === consts.PROPERTY_BUY &&
  same(listing.record.propertyRegionId, consts.KSA_REGION) &&
  !listing.view.sold &&
  !listing.view.isWhole &&
  salePriceOf(listing) >= LEAST_PRICE;

/** The monthly instalment that the page's calculator shows; undefined until it has one. */
export const useMonthlyEMI = () => useApp(state => state.propertyDetailReducer.monthlyEMI);

/** The lender's terms could not be loaded, or there is no lender: no instalment will come. */
export const useLacksTerms = () =>
  useApp(({ propertyDetailReducer: { calculatorData, calculatorFailed = false } }) =>
    calculatorData ? calculatorData.length === 0 : calculatorFailed,
  );
