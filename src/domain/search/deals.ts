import { listingView } from '#/domain/listing/listing';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isWhole, priceSteps } from './filters';
import { propertyCategory } from './filterTables';

/** What the deals are chosen by: a city, and what the person last showed interest in. */
export type DealsSearch = {
  propertyFor?: string;
  cityId?: Id;
  /** The category. */
  type?: string;
  propertyTypeData?: readonly string[];
  priceRange?: readonly { min?: Id; max?: Id }[];
};

export type DealsCity = { id?: Id; cityId?: Id; name?: string };

export const dealsCityOf = ({ cityId }: DealsSearch, cities: readonly DealsCity[]) =>
  cities.find(city => same(city.cityId, cityId));

/** The body of a search for deals; a range that holds every price is left out. */
export function modifyApiRequest<S extends DealsSearch>({ priceRange, ...search }: S) {
  const { propertyFor: purpose } = search;
  const hasPrices = purpose === consts.PROPERTY_BUY || purpose === consts.PROPERTY_RENT;
  const isNarrow = hasPrices && priceRange?.[0] && !isWhole(priceRange[0], priceSteps(purpose));
  return isNarrow ? { ...search, priceRange } : search;
}

/** A listing's own page as the back end answers it; a project names the types of its homes. */
export type DealsSource = ListingRecord & { propertyTypes?: readonly { name?: string }[] };

/** What to look for after somebody has shown interest in a listing; nothing where its city or purpose is not told. */
export function getRecentData(record?: DealsSource): DealsSearch | undefined {
  if (!record) return undefined;
  const { kind, info } = listingView(record);
  const { propertyFor, cityId, propertyMainType, propertySubTypeSlug, conversionPrice } = info;
  if (!propertyFor || !cityId) return undefined;
  const search = { propertyFor, cityId, type: propertyMainType?.toLowerCase() || propertyCategory[0].id };
  const [names, min, max] =
    kind === 'project'
      ? [record.propertyTypes?.map(({ name }) => name), info.conversionPriceMin, info.conversionPriceMax]
      : [[propertySubTypeSlug], conversionPrice, conversionPrice];
  return {
    ...search,
    propertyTypeData: names?.flatMap(name => name?.toLowerCase() || []),
    ...(Number(min) > 0 && { priceRange: [{ min, max }] }),
  };
}
