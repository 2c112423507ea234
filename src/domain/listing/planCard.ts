import { inReadingOrder } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL, strings } from '#/services/texts';
import { type CardFact, getAtributeTitle } from './facts';
import { type ListingView, listingView } from './listing';
import type { ListingRecord } from './listingRecord';
import type { PriceLine } from './prices';

/** A plan's price range; it shows only when the lowest sale price is set. */
export const planPrice = ({ info, prices: [range] }: ListingView): PriceLine =>
  Number(info.salePriceMin) && range ? range : { amount: strings('app.na'), unit: info.conversionUnit ?? '' };

/** Those of a plan's first three facts that have a value, each with its unit or else its name. */
export const planFacts = ({ facts }: ListingView): CardFact[] =>
  facts
    .slice(0, 3)
    .filter(({ key, value }) => key !== 'plotSizeRange' && String(value ?? ''))
    .map(fact => ({
      key: fact.key,
      icon: fact.iconClass,
      name: fact.name,
      text: `${inReadingOrder(getAtributeTitle(fact))} ${fact.unit || fact.name?.toLowerCase() || ''}`.trim(),
    }));

/** Where a plan is, with its country. */
export const planAddress = ({ info }: ListingView) =>
  [info.address, info.country].filter(Boolean).join(isRTL() ? '، ' : ', ');

/** A plan of the results' banner, whose record has no identity type and only the sale prices. */
export const bannerPlanView = ({ projectInfo: info = {}, ...plan }: ListingRecord) =>
  listingView({
    ...plan,
    propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID,
    projectInfo: { ...info, conversionPriceMin: info.salePriceMin, conversionPriceMax: info.salePriceMax },
  });
