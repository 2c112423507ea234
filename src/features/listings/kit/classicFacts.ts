import { roiLabel } from '#/domain/listing/forecast';
import { type Label, type ListingView, TAGS } from '#/domain/listing/listing';
import type { Id } from '#/domain/listing/listingRecord';
import { extractRentalValues, type PriceLine } from '#/domain/listing/prices';
import { isRTL } from '#/platform/direction';
import { currencyArabicFormatter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';

const amountOf = (price?: Id | null) => (Number(price) ? currencyArabicFormatter(price) : strings('app.na'));

type ClassicPrice = {
  /** The currency stands before the amount, and a project's rent period after it. */
  sale?: { currency: string; amount: string; period?: string };
  /** The default frequency first, then the other one when it has an amount. */
  rent: PriceLine[];
  /** An empty second line keeps the card level with neighbours that have two rents. */
  hasBlankLine?: boolean;
};

/** What the classic card's price area shows. */
export function classicPrice({ record, info, isWhole }: ListingView, isInRail = false): ClassicPrice {
  const isRent = info.propertyFor === consts.PROPERTY_RENT;
  if (isWhole || info.propertyFor === consts.PROPERTY_BUY) {
    const currency = info.conversionUnit || strings('app.currency');
    const period = isRent ? `/ ${strings('search.rentType')}` : undefined;
    return {
      sale: { currency, amount: amountOf(info.conversionPrice || info.conversionPriceMin), period },
      rent: [],
    };
  }
  const rent = (isRent ? extractRentalValues(record) : [])
    .filter(({ price }, index) => index === 0 || Number(price))
    .map(({ price, currency, currencyAr }) => ({
      amount: amountOf(price),
      unit: (isRTL() ? currencyAr : currency).trim(),
    }));
  return { rent, hasBlankLine: isInRail && record.isTwoPrice && rent.length === 1 };
}

type Where = { isSRPScreen: boolean; isResidential: boolean };

/** The tags over the classic card's photos: along the top, and in the bottom corner. */
export function classicTags(view: ListingView, { isSRPScreen, isResidential }: Where) {
  const { record, info, kind, tier, isWhole } = view;
  const isHomeInResults = isSRPScreen && kind === 'property';
  const roi = Number(record.roiPrediction);
  const verified = { type: TAGS.VERIFIED, title: strings('detailCarousal._verified') };
  const top: [isShown: unknown, Label['type'], title: string | undefined][] = [
    [tier === consts.PREMIUM_TAG, TAGS.FEATURED_PLUS, strings('detailCarousal.featuredPlus')],
    [tier === consts.FEATURED_TAG, TAGS.FEATURED, strings('detailCarousal.featured')],
    [!tier && record.isVerified, verified.type, verified.title],
    [isWhole, TAGS.PROJECT, strings('detailCarousal.compound')],
    [!isWhole && !(isHomeInResults && isResidential), TAGS.TYPE, info.propertySubType],
    [isHomeInResults && roi > 0, TAGS.ROI, roiLabel(roi)],
    [record.distance, TAGS.DISTANCE, `${record.distance} ${strings('detailCarousal.kmAway')}`],
  ];
  return {
    top: top.flatMap(([isShown, type, title]): Label[] => (isShown && title ? [{ type, title }] : [])),
    bottom: tier && record.isVerified && kind === 'property' ? verified : undefined,
  };
}

/** The analytics events of the classic card's heart, by page; other pages send none. */
export const CLASSIC_HEART_EVENTS: Partial<Record<string, { save: string; unsave: string }>> = {
  [consts.SRP_LIST_PAGE]: { save: events.SAVE_PROP, unsave: events.UNSAVE_PROP },
  [consts.FAVORITE_PAGE]: {
    save: events.SAVE_SAVED_PROPERTIES_EVENT,
    unsave: events.UNSAVED_SAVED_PROPERTIES_EVENT,
  },
  [consts.INTERNATIONAL_PAGE]: {
    save: events.SAVE_INTERNATIONAL_PROP_CARD_SRP_LIST_EVENT,
    unsave: events.UNSAVE_INTERNATIONAL_PROP_CARD_SRP_LIST_EVENT,
  },
};

/** A company's ordinary listing has its contact row tinted. */
export const isShowPinkStripCTA = ({ kind, tier, contact }: ListingView) =>
  kind === 'property' && tier !== consts.PREMIUM_TAG && Boolean(contact.cmpLogoUrl);
