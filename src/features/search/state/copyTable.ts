import type { Choice } from '#/domain/search/filters';
import type { Search } from '#/domain/search/search';
import type { AppAction, AppState } from '#/state/actions';

// Each list keeps a search of its own. Only the pages of the list, and buttons and links that lead to it, may change
// this search. The home page has no search of its own: what people look for there goes to the results.

type Field = keyof AppState['userInfoReducer'] | keyof AppState['muhakatatInfoReducer'];
/**
 * The code reads only the prices among the `lists`, and the `summary`. The other lists and `changed` belong to the
 * agreed form of the store.
 */
type Copy = {
  slice: 'userInfoReducer' | 'muhakatatInfoReducer';
  /** The fields that keep the search. The `lists` hold all options, and which of them are chosen. */
  selection: Field;
  purpose?: Field;
  category?: Field;
  lists: { [K in keyof Choice]?: Field };
  summary?: Field;
  changed?: Field;
  /** The field that keeps the places; it stands in the slice of the place search. */
  places?: keyof AppState['searchRevamapReducer'];
  /** The actions that write the search; each carries its value as `data`. */
  set: { [K in keyof Search]?: AppAction['type'] };
  /** The action that clears the selection. */
  clear: AppAction['type'];
};

export const COPIES = {
  /** The projects tab and its quick filters. */
  projects: {
    slice: 'userInfoReducer',
    selection: 'selectedFilter',
    purpose: 'propertyStatus',
    category: 'propertyCategory',
    lists: {
      propertyType: 'propertyTypePreLoadData',
      furnishings: 'furnishingsPreLoadData',
      bedrooms: 'bedroomsPreLoadData',
      bathrooms: 'bathroomsPreLoadData',
      parkingCount: 'parkingPreLoadData',
      propertyAge: 'propertyAgePreLoadData',
      neighbourhood: 'neighbourhoodPreLoadData',
      propertySize: 'propertySizePreLoadData',
      propertyPrice: 'propertyPricePreLoadData',
    },
    summary: 'selectedFilterObj',
    changed: 'ts',
    places: 'selectedLocationList',
    set: {
      purpose: 'UPDATE_PURCHASE_OPTION',
      category: 'UPDATE_PROPERTY_CATEGORY',
      places: 'SET_SELECTION_LOCATION',
      selection: 'USER_FILTER_CHANGE',
    },
    clear: 'USER_FILTER_RESET',
  },
  /** The results of the search tab. */
  results: {
    slice: 'userInfoReducer',
    selection: 'srpSelectedFilter',
    purpose: 'srpPropertyStatus',
    category: 'srpPropertyCategory',
    lists: {
      propertyType: 'srpPropertyTypePreLoadData',
      furnishings: 'srpFurnishingsPreLoadData',
      bedrooms: 'srpBedroomsPreLoadData',
      bathrooms: 'srpBathroomsPreLoadData',
      parkingCount: 'srpParkingPreLoadData',
      propertyAge: 'srpPropertyAgePreLoadData',
      neighbourhood: 'srpNeighbourhoodPreLoadData',
      propertySize: 'srpPropertySizePreLoadData',
      propertyPrice: 'srpPropertyPricePreLoadData',
    },
    summary: 'srpSelectedFilterObj',
    changed: 'srpTs',
    places: 'srpSelectedLocationList',
    set: {
      purpose: 'SRP_UPDATE_PURCHASE_OPTION',
      category: 'SRP_UPDATE_PROPERTY_CATEGORY',
      places: 'SRP_SET_SELECTION_LOCATION',
      selection: 'SRP_USER_FILTER_CHANGE',
    },
    clear: 'SRP_USER_FILTER_RESET',
  },
  /** Homes in other countries. */
  abroad: {
    slice: 'userInfoReducer',
    selection: 'internationalSelectedFilter',
    lists: {
      propertyType: 'interPropertyTypePreLoadData',
      furnishings: 'InterFurnishingsPreLoadData',
      bedrooms: 'interBedroomsPreLoadData',
      bathrooms: 'interBathroomsPreLoadData',
      propertyAge: 'interPropertyAgePreLoadData',
      propertySize: 'interPropertySizePreLoadData',
      propertyPrice: 'interPropertyPricePreLoadData',
    },
    set: { selection: 'INTERNATIONAL_FILTER_CHANGE' },
    clear: 'INTERNATIONAL_FILTER_RESET',
  },
  /** Land subdivision plans. */
  plans: {
    slice: 'muhakatatInfoReducer',
    selection: 'selectedFilter',
    lists: { propertySize: 'propertySizePreLoadData', propertyPrice: 'propertyPricePreLoadData' },
    set: { selection: 'USER_FILTER_CHANGE_MUHAKATAT' },
    clear: 'USER_FILTER_RESET_MUHAKATAT',
  },
} satisfies Record<string, Copy>;
export type CopyName = keyof typeof COPIES;

const STEPS = ['purpose', 'category', 'places', 'selection'] as const;

/**
 * The actions that write a search into a copy. The purpose comes first, because the usual prices follow it.
 * What `search` doesn't name, or `steps` leaves out, stays as it is. A search that names everything is a new one: it
 * begins without filters, also without "Verified only", which no copy keeps.
 */
export const searchActions = (copy: CopyName, search: Search, steps: readonly (keyof Search)[] = STEPS) => {
  const { set, clear }: Copy = COPIES[copy];
  const written = STEPS.filter(step => step in search && steps.includes(step));
  const isAnother = written.length === STEPS.length;
  return written.flatMap((step): AppAction[] => {
    const { [step]: data } = search;
    const write = set[step] ? [{ type: set[step], payload: { data } } as AppAction] : [];
    if (step !== 'selection') return write;
    const reset = { type: clear, payload: { data: null } } as AppAction;
    return data ? [...(isAnother ? [reset] : []), ...write] : [reset];
  });
};
