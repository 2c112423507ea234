import type { Id } from '#/domain/listing/listingRecord';
import type { Places } from '#/domain/places/places';
import { consts } from '#/services/names/consts';
import type { AppAction, AppState } from '#/state/actions';
import {
  type Choice,
  chooseOnly,
  FILTERS,
  type FilterEntry,
  type Selection,
  typesOf,
  wholeRange,
} from './filters';
import { propertyCategory } from './filterTables';

/** What somebody looks for. No selection clears the filters, no place is the whole country. */
export type Search = {
  purpose?: string;
  category?: string;
  places?: Places;
  selection?: Selection | null;
};

// Each part of the app that searches keeps a copy of the search of its own; none may change another's.

type Field = keyof AppState['userInfoReducer'] | keyof AppState['muhakatatInfoReducer'];
type Copy = {
  slice: 'userInfoReducer' | 'muhakatatInfoReducer';
  /** The fields that keep it, and beside them all options with their marks. */
  selection: Field;
  purpose?: Field;
  category?: Field;
  lists: { [K in keyof Choice]?: Field };
  summary?: Field;
  changed?: Field;
  /** Its places, in the slice of the place search. */
  places?: keyof AppState['searchRevamapReducer'];
  /** The actions that write it; each carries its value as `data`. */
  set: { [K in keyof Search]?: AppAction['type'] };
  /** The action that clears the selection. */
  clear: AppAction['type'];
};

export const COPIES = {
  /** Home, the projects tab and the quick filters. */
  general: {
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
 * What the search leaves open, or `steps` leaves out, stays as it is.
 */
export const searchActions = (copy: CopyName, search: Search, steps: readonly (keyof Search)[] = STEPS) => {
  const { set, clear }: Copy = COPIES[copy];
  return STEPS.flatMap((step): AppAction[] => {
    const data = search[step];
    const type = step === 'selection' && !data ? clear : set[step];
    return type && step in search && steps.includes(step) ? [{ type, payload: { data } } as AppAction] : [];
  });
};

// Searches that come from elsewhere: links, sentences, stored searches, requirements, deals.

type Ids = readonly Id[] | Id | null;
type Ends = { min?: Id | null; max?: Id | null };
/** A search by the field names of requests, which links and the back end use too. */
export type Criteria = {
  propertyFor?: string | null;
  type?: string | null;
  places?: Places;
  propertyTypeData?: Ids;
  bedroomsCount?: Ids;
  bathroomsCount?: Ids;
  parkingCount?: Ids;
  propertyAgeArray?: Ids;
  furnishingTypeId?: Ids;
  priceRange?: readonly Ends[] | readonly Id[] | null;
  propertySizeRange?: readonly Ends[] | readonly Id[] | null;
};

/** Types as requirements and older links call them. */
const ALSO: Record<string, readonly string[]> = {
  [consts.VILLA_TOWNHOUSE]: [consts.VILLA, 'townhouse'],
  [consts.BUILDING]: ['residential-building', 'commercial-building'],
  [consts.FARMHOUSE]: ['farm'],
};
const idsOf = (value: Ids) => (Array.isArray(value) ? value : String(value).split(','));
const typeIds = (value: Ids) => idsOf(value).flatMap((id: Id) => [id, ...(ALSO[id] ?? [])]);

/** The ends as numbers; the whole scale where one is not told. */
function endsOf(value: readonly Ends[] | readonly Id[], [first, last]: readonly [number, number]) {
  const [head, tail] = value;
  const { min, max } = typeof head === 'object' ? head : { min: head, max: tail as Id | undefined };
  const told = (end: Id | null | undefined, other: number) => (end || end === 0 ? Number(end) : other);
  return [{ min: told(min, first), max: told(max, last) }];
}

/** The search that such criteria describe; its selection names the types and whatever else they tell. */
export function searchOf({ propertyFor, type, places = [], ...wanted }: Criteria): Required<Search> {
  const purpose = propertyFor || consts.PROPERTY_BUY;
  const category = type || propertyCategory[0].id;
  const entries = Object.entries(FILTERS).flatMap(([name, filter]): FilterEntry[] => {
    const isType = name === consts.PROPPERTY_TYPE;
    const value = wanted[filter.field as keyof typeof wanted] ?? (isType ? [] : undefined);
    if (value === undefined) return [];
    if ('steps' in filter)
      return [{ name, data: endsOf(value as readonly Ends[], wholeRange(filter.steps(purpose))) }];
    const ids = isType ? typeIds(value as Ids) : idsOf(value as Ids);
    return [{ name, data: chooseOnly(isType ? typesOf(category) : filter.options, ids) }];
  });
  return { purpose, category, places, selection: entries };
}
