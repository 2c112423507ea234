import type { Id } from '#/domain/listing/listingRecord';
import { type LocationInfo, largeCities } from '#/domain/places/geography';
import {
  type Choice,
  deriveChoice,
  entryOf,
  getPriceBuyRent,
  inCategory,
  isWhole,
  priceSteps,
  type Range,
  rangeOf,
  type Selection,
  type Summary,
  summaryOf,
  updateFilter,
} from '#/domain/search/filters';
import {
  type Options,
  propertyCategory,
  purchaseOption,
  type SortOption,
} from '#/domain/search/filterTables';
import { mergeSearches, rememberSearch, type StoredSearch } from '#/domain/search/recentSearches';
import type { UserInfoState } from '#/features/session/state/user';
import { consts } from '#/services/names/consts';
import { dataAction, plainAction } from '#/state/actions';
import { slice } from '#/state/slice';
import { COPIES, type CopyName } from './copyTable';

declare module '#/features/session/state/user' {
  interface UserInfoState {
    // The search of the projects tab and its quick filters.
    selectedFilter?: Selection;
    propertyStatus?: string;
    purchaseOption?: string;
    propertyCategory?: string;
    propertyTypePreLoadData?: Options;
    furnishingsPreLoadData?: Options;
    bedroomsPreLoadData?: Options;
    bathroomsPreLoadData?: Options;
    parkingPreLoadData?: Options;
    propertyAgePreLoadData?: Options;
    neighbourhoodPreLoadData?: Options;
    propertySizePreLoadData?: Range;
    propertyPricePreLoadData?: Range;
    selectedFilterObj?: Summary;
    ts?: number;
    // The search of the results.
    srpSelectedFilter?: Selection;
    srpPropertyStatus?: string;
    srpPurchaseOption?: string;
    srpPropertyCategory?: string;
    srpPropertyTypePreLoadData?: Options;
    srpFurnishingsPreLoadData?: Options;
    srpBedroomsPreLoadData?: Options;
    srpBathroomsPreLoadData?: Options;
    srpParkingPreLoadData?: Options;
    srpPropertyAgePreLoadData?: Options;
    srpNeighbourhoodPreLoadData?: Options;
    srpPropertySizePreLoadData?: Range;
    srpPropertyPricePreLoadData?: Range;
    srpSelectedFilterObj?: Summary;
    srpTs?: number;
    // The search abroad.
    internationalSelectedFilter?: Selection;
    interPropertyTypePreLoadData?: Options;
    InterFurnishingsPreLoadData?: Options;
    interBedroomsPreLoadData?: Options;
    interBathroomsPreLoadData?: Options;
    interPropertyAgePreLoadData?: Options;
    interPropertySizePreLoadData?: Range;
    interPropertyPricePreLoadData?: Range;
    sortInternationalBy?: SortOption;
    /** The order of the results. */
    sortBy?: SortOption;
    /** Whether the page in front shows projects only. */
    projectStatus?: string | boolean;
    /** The place as the map and the older searches keep it. */
    locationInfo?: LocationInfo;
    /** Where nearby listings are looked for when no city is chosen. */
    locationCoordinate?: { lat?: Id; lon?: Id };
    /** The person's searches, newest first. */
    previousRecentSearchItems?: StoredSearch[];
    // Flags and counts of nudges and forms.
    isShowProfileNudge?: boolean;
    loginNudgeSession?: number;
    ppSubUserFilterList?: readonly Id[];
    otherFilterInfo?: { verifiedToggleEnable?: boolean };
    filterChanged?: boolean;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    USER_FILTER_CHANGE: { data: Selection };
    SRP_USER_FILTER_CHANGE: { data: Selection };
    USER_FILTER_RESET: { data?: null } | undefined;
    SRP_USER_FILTER_RESET: { data?: null } | undefined;
    USER_PROPERTY_TYPE_CHANGE: { data: { propertyStatus: string } };
    UPDATE_PURCHASE_OPTION: { data: string };
    SRP_UPDATE_PURCHASE_OPTION: { data: string };
    UPDATE_PROPERTY_CATEGORY: { data: string };
    SRP_UPDATE_PROPERTY_CATEGORY: { data: string };
    INTERNATIONAL_FILTER_CHANGE: { data: Selection };
    INTERNATIONAL_FILTER_RESET: { data?: null } | undefined;
    INTERNATIONAL_SORTING_CHANGE: { data: { sortInternationalBy: SortOption } };
    SORTING_CHANGE: { data: { sortBy?: SortOption; isVerifiedSRP?: boolean | null } };
    USER_LOCATION_CHANGE: { data: LocationInfo };
    PROJECT_STATUS_CHANGE: { data: { projectStatus: string | boolean } };
    /** Somebody searched. */
    RECENT_SEARCH_ITEM: { data: StoredSearch };
    GET_RECENT_SEARCH_API_SUCCESS: { data?: StoredSearch[] | null };
    CLOSE_PROFILE_NUDGE: { data: boolean };
    LOGIN_NUDGE_SESSION: { data: number };
    MY_PP_SUB_USER_FILTER: {
      data: readonly Id[];
      filterChanged?: boolean;
      otherFilterInfo?: { verifiedToggleEnable?: boolean };
    };
  }
}

const initial = {
  propertyStatus: consts.PROPERTY_BUY,
  srpPropertyStatus: consts.PROPERTY_BUY,
  purchaseOption: purchaseOption[0].id,
  propertyCategory: propertyCategory[0].id,
  ppSubUserFilterList: [],
  locationCoordinate: largeCities[0].center,
  isShowProfileNudge: false,
  loginNudgeSession: 0,
} as Partial<UserInfoState> as UserInfoState;

type Copy = {
  selection: string;
  lists: { [K in keyof Choice]?: string };
  summary?: string;
  changed?: string;
};

/** What a copy keeps of a selection: itself, all options with their marks, and a summary for events. */
function keep(copy: CopyName, selection: Selection, purpose?: string): Partial<UserInfoState> {
  const { selection: field, lists, summary, changed }: Copy = COPIES[copy];
  const choice = deriveChoice(selection, purpose);
  return {
    [field]: selection,
    ...Object.fromEntries(Object.entries(lists).map(([key, list]) => [list, choice[key as keyof Choice]])),
    ...(summary && { [summary]: summaryOf(choice) }),
    ...(changed && { [changed]: Date.now() }),
  };
}

/** Prices that left nothing out for the old purpose leave nothing out for the new one. */
function turn(copy: 'projects' | 'results', purpose: string, state: UserInfoState): Partial<UserInfoState> {
  const { selection: field, lists, purpose: old } = COPIES[copy];
  const steps = priceSteps(state[old]);
  if (state[old] === purpose || !isWhole(state[lists.propertyPrice], steps)) return {};
  const selection = state[field] ?? [];
  const [min, max] = getPriceBuyRent(purpose);
  const isNamed = isWhole(rangeOf(entryOf(selection, consts.PROPERTY_PRICE)), steps);
  return keep(
    copy,
    isNamed ? updateFilter(consts.PROPERTY_PRICE, selection, [{ min, max }]) : selection,
    purpose,
  );
}

/** Filters that make sense only for homes would leave a search for offices empty, and the other way round. */
function move(copy: 'projects' | 'results', category: string, state: UserInfoState): Partial<UserInfoState> {
  const { selection, category: old, purpose } = COPIES[copy];
  const held = state[selection] ?? [];
  return !held.length || state[old] === category
    ? {}
    : keep(copy, inCategory(held, category), state[purpose]);
}

/** The search half of the slice; the person stands in the other one. */
export const searchContextReducer = slice(
  initial,
  {
    USER_FILTER_CHANGE: ({ data }, state) => keep('projects', data, state.propertyStatus),
    SRP_USER_FILTER_CHANGE: ({ data }, state) => keep('results', data, state.srpPropertyStatus),
    USER_FILTER_RESET: (_, state) => keep('projects', [], state.propertyStatus),
    SRP_USER_FILTER_RESET: (_, state) => keep('results', [], state.srpPropertyStatus),
    USER_PROPERTY_TYPE_CHANGE: ({ data: { propertyStatus } }, state) => ({
      ...turn('projects', propertyStatus, state),
      propertyStatus,
    }),
    UPDATE_PURCHASE_OPTION: ({ data }, state) => ({
      ...turn('projects', data, state),
      propertyStatus: data,
      purchaseOption: data,
    }),
    SRP_UPDATE_PURCHASE_OPTION: ({ data }, state) => ({
      ...turn('results', data, state),
      srpPropertyStatus: data,
      srpPurchaseOption: data,
    }),
    UPDATE_PROPERTY_CATEGORY: ({ data }, state) => ({
      ...move('projects', data, state),
      propertyCategory: data,
    }),
    SRP_UPDATE_PROPERTY_CATEGORY: ({ data }, state) => ({
      ...move('results', data, state),
      srpPropertyCategory: data,
    }),
    INTERNATIONAL_FILTER_CHANGE: ({ data }) => keep('abroad', data),
    INTERNATIONAL_FILTER_RESET: () => keep('abroad', []),
    INTERNATIONAL_SORTING_CHANGE: ({ data }) => data,
    SORTING_CHANGE: ({ data }) => ({ sortBy: data.sortBy }),
    USER_LOCATION_CHANGE: ({ data }) => ({
      locationInfo: data,
      ...(data.center?.lon && { locationCoordinate: data.center }),
    }),
    PROJECT_STATUS_CHANGE: ({ data }) => data,
    RECENT_SEARCH_ITEM: ({ data }, { previousRecentSearchItems }) => ({
      previousRecentSearchItems: rememberSearch(previousRecentSearchItems, data),
    }),
    GET_RECENT_SEARCH_API_SUCCESS: ({ data }, { previousRecentSearchItems }) => ({
      previousRecentSearchItems: mergeSearches(previousRecentSearchItems, data ?? []),
    }),
    CLOSE_PROFILE_NUDGE: ({ data }) => ({ isShowProfileNudge: data }),
    LOGIN_NUDGE_SESSION: ({ data }) => ({ isShowProfileNudge: false, loginNudgeSession: data }),
    MY_PP_SUB_USER_FILTER: ({ data, otherFilterInfo, filterChanged }) => ({
      ppSubUserFilterList: data,
      otherFilterInfo,
      filterChanged,
    }),
  },
  {
    personal: ['previousRecentSearchItems', 'ppSubUserFilterList', 'otherFilterInfo', 'filterChanged'],
  },
);

// To change both purpose and filters, dispatch the purpose first: the default price range depends on it.

/** Changes the filters of the projects tab; called without a selection it clears them. */
export const updateFilterSelection = (data?: Selection | null) =>
  data
    ? ({ type: 'USER_FILTER_CHANGE', payload: { data } } as const)
    : ({ type: 'USER_FILTER_RESET' } as const);
/** The same for the results. */
export const srpUpdateFilterSelection = (data?: Selection | null) =>
  data
    ? ({ type: 'SRP_USER_FILTER_CHANGE', payload: { data } } as const)
    : ({ type: 'SRP_USER_FILTER_RESET' } as const);
export const updatePropertyType = dataAction('USER_PROPERTY_TYPE_CHANGE');
export const updatePurchaseOption = dataAction('UPDATE_PURCHASE_OPTION');
export const updatePropertyCategory = dataAction('UPDATE_PROPERTY_CATEGORY');
export const updateInterntionalSortingBy = dataAction('INTERNATIONAL_SORTING_CHANGE');
export const updateSortingBy = dataAction('SORTING_CHANGE');
export const updateLocation = dataAction('USER_LOCATION_CHANGE');
export const updateProjectStatus = dataAction('PROJECT_STATUS_CHANGE');
export const closeProfileNudge = dataAction('CLOSE_PROFILE_NUDGE');
export const setLoginNudgeSession = dataAction('LOGIN_NUDGE_SESSION');
export const updateMyPropertySubUserFilter = (
  data: readonly Id[],
  filterChanged?: boolean,
  otherFilterInfo?: { verifiedToggleEnable?: boolean },
) => ({ type: 'MY_PP_SUB_USER_FILTER', payload: { data, filterChanged, otherFilterInfo } }) as const;

export const addRecentSearch = dataAction('RECENT_SEARCH_ITEM');
export const setRecentSearches = plainAction('GET_RECENT_SEARCH_API_SUCCESS');
