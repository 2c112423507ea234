import { type Places, returnSaudiRegionSelected } from '#/domain/places/places';
import { typesOf } from '#/domain/search/filters';
import type { SearchFilters } from '#/domain/search/listingBody';
import { openStored, type StoredSearch } from '#/domain/search/recentSearches';
import { type Search, searchOf } from '#/domain/search/search';
import { selectSearch } from '#/features/search/selectors';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { AppState } from '#/state/actions';
import { selectHome } from './state/home';

/** What the page itself looks for. No list reads it, and it ends with the visit. */
export type HomeSearch = {
  category: string;
  /** A place that was chosen for the page counts more than the last search. */
  places?: Places;
};

/** The person's last search. */
export const lastSearch = (state: AppState): StoredSearch | undefined =>
  selectSearch(state).previousRecentSearchItems?.[0];

/** The same with its places named in the language that shows, as the home page's chips have it. */
export function namedLastSearch(state: AppState) {
  const last = lastSearch(state);
  const { recentSearches = [] } = selectHome(state).popularSearchData ?? {};
  return recentSearches.find(search => same(search.searchTimestamp, last?.searchTimestamp)) ?? last;
}

/** Where the person looked last, or where the page itself looks. The types of that search count in its own category only. */
function whereOf({ category, places }: HomeSearch, last?: StoredSearch) {
  if (places || !last)
    return {
      places: places ?? returnSaudiRegionSelected(),
      purpose: consts.PROPERTY_BUY,
      category,
      types: [],
    };
  const found = openStored(last);
  const types = found.category === category ? (last.propertySubTypeSlug ?? []) : [];
  return { places: found.places, purpose: found.purpose, category, types };
}

/** The search whose beginning the rail of homes shows. */
export function wholeSearch(own: HomeSearch, last?: StoredSearch): Search {
  const { types, ...found } = whereOf(own, last);
  return { ...found, selection: searchOf({ type: found.category, propertyTypeData: types }).selection };
}

/** What the rails show. */
export function railSearch(
  own: HomeSearch,
  last?: StoredSearch,
): Record<'homes' | 'projects', SearchFilters & { type?: string }> {
  const { places, purpose, category, types } = whereOf(own, last);
  const { selection } = searchOf({
    type: category,
    // These lists have no field for the category, so all of its types tell it.
    propertyTypeData: types.length ? types : typesOf(category).map(({ id = '' }) => id),
  });
  const where = { includeProperties: true, newSrpPage: true, selectedLocationList: places };
  return {
    homes: { ...where, propertyFor: purpose, filterSelectionData: selection },
    // All projects are for sale.
    projects: { ...where, propertyFor: consts.PROPERTY_BUY, project: true, type: category },
  };
}
