import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';

type Section = {
  name:
    | typeof consts.PROPPERTY_TYPE
    | typeof consts.PROPERTY_PRICE
    | typeof consts.BEDROOMS
    | typeof consts.BATHROOMS
    | typeof consts.PROPERTY_SIZE
    | typeof consts.FURNISHINGS
    | typeof consts.PARKING_COUNT
    | typeof consts.PROPERTY_AGE;
  title: TextKey;
  unit?: TextKey;
  /** Any number of options can be chosen, not only one. */
  isMany?: boolean;
  /** The units of a project aren't chosen by it. */
  isForSearches?: boolean;
};

/** The sections of the filter page, each for one filter. */
export const FILTER_SECTIONS: readonly Section[] = [
  { name: consts.PROPPERTY_TYPE, title: 'filter.propertyType', isMany: true },
  { name: consts.PROPERTY_PRICE, title: 'filter.price', unit: 'app.currency' },
  { name: consts.BEDROOMS, title: 'filter.bedrooms', isMany: true },
  { name: consts.BATHROOMS, title: 'filter.bathrooms', isMany: true },
  { name: consts.PROPERTY_SIZE, title: 'filter.size', unit: 'app.sqm' },
  { name: consts.FURNISHINGS, title: 'filter.furnishing' },
  { name: consts.PARKING_COUNT, title: 'filter.parking', isMany: true },
  { name: consts.PROPERTY_AGE, title: 'filter.propertyAge', isMany: true, isForSearches: true },
];
