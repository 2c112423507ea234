import { typesOf } from '#/domain/search/filters';
import type { SearchFilters } from '#/domain/search/listingBody';
import { openStored, type StoredSearch } from '#/domain/search/recentSearches';
import { type Search, searchOf } from '#/domain/search/search';
import { consts } from '#/services/names/consts';

/**
 * What the rails show: homes and projects where the person looked last, or where the page itself looks. The types of
 * that search count in its own category only.
 */
export function railSearch(
  { places, purpose, category }: Required<Search>,
  last?: StoredSearch,
): Record<'homes' | 'projects', SearchFilters> {
  const found = last ? openStored(last) : { places, purpose, category };
  const types = found.category === category ? (last?.propertySubTypeSlug ?? []) : [];
  // These lists have no field for the category, so the types must tell it.
  const isAnyShop = category === consts.COMMERCIAL && !types.length;
  const { selection } = searchOf({
    type: category,
    propertyTypeData: isAnyShop ? typesOf(category).map(({ id = '' }) => id) : types,
  });
  const where = { includeProperties: true, newSrpPage: true, selectedLocationList: found.places };
  return {
    homes: { ...where, propertyFor: found.purpose, filterSelectionData: selection },
    // All projects are for sale.
    projects: { ...where, propertyFor: consts.PROPERTY_BUY, project: true },
  };
}
