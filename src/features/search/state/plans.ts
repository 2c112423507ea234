import type { Id } from '#/domain/listing/listingRecord';
import { type LocationInfo, largeCities, wholeCountry } from '#/domain/places/geography';
import { deriveChoice, type Range, type Selection } from '#/domain/search/filters';
import {
  muhakatatPropertySorting,
  type Options,
  PROPERTY_SORT_BY,
  type SortOption,
} from '#/domain/search/filterTables';
import { dataAction, plainAction } from '#/state/actions';
import { slice } from '#/state/slice';

declare module '#/state/actions' {
  interface AppActions {
    USER_PROPERTY_TYPE_CHANGE_MUHAKATAT: { data: { propertyStatus?: Options } };
    USER_FILTER_CHANGE_MUHAKATAT: { data: Selection };
    USER_FILTER_RESET_MUHAKATAT: { data?: null };
    USER_LOCATION_CHANGE_MUHAKATAT: { data: LocationInfo };
    MUHAKATAT_SORTING_CHANGE: { data: { sortBy?: SortOption } };
    MUHAKATA_INITIAL_STATE: { data?: unknown };
    MASTERPLAN_FILTER_CHANGED: boolean;
  }
  interface AppState {
    muhakatatInfoReducer: PlanSearchState;
  }
}

export type PlanSearchState = {
  selectedFilter?: Selection;
  /** What the plots are for; "" after a change that names none. */
  propertyStatus?: Options | '';
  propertyPricePreLoadData?: Range;
  propertySizePreLoadData?: Range;
  selectedFilterObj?: { priceRange: Range; propertySizeRange: Range };
  sortBy?: SortOption;
  locationInfo: LocationInfo;
  locationCoordinate: { lat?: Id; lon?: Id };
  /** The list has not taken up the last change yet. */
  masterplanFilterChanged: boolean;
};

const initial: PlanSearchState = {
  sortBy: muhakatatPropertySorting[0],
  locationCoordinate: largeCities[0].center,
  locationInfo: wholeCountry,
  masterplanFilterChanged: false,
};
const changed = { masterplanFilterChanged: true };

/** The search for land subdivision plans. */
export const muhakatatInfoReducer = slice(
  initial,
  {
    USER_PROPERTY_TYPE_CHANGE_MUHAKATAT: ({ data }) => ({ propertyStatus: data.propertyStatus ?? '' }),
    USER_FILTER_CHANGE_MUHAKATAT: ({ data }) => {
      const { propertyPrice, propertySize } = deriveChoice(data);
      return {
        ...changed,
        selectedFilter: data ?? [],
        propertyPricePreLoadData: propertyPrice,
        propertySizePreLoadData: propertySize,
        selectedFilterObj: { priceRange: propertyPrice, propertySizeRange: propertySize },
      };
    },
    USER_FILTER_RESET_MUHAKATAT: () => ({
      ...changed,
      propertyPricePreLoadData: deriveChoice().propertyPrice,
    }),
    USER_LOCATION_CHANGE_MUHAKATAT: ({ data }) => ({
      locationInfo: data,
      ...(data.center?.lon && { locationCoordinate: data.center }),
    }),
    MUHAKATAT_SORTING_CHANGE: ({ data }) => ({ ...changed, sortBy: data.sortBy ?? PROPERTY_SORT_BY }),
    MUHAKATA_INITIAL_STATE: () => initial,
    MASTERPLAN_FILTER_CHANGED: masterplanFilterChanged => ({ masterplanFilterChanged }),
  },
  { transient: ['sortBy'] },
);

export const updateMuhakatatPropertyType = dataAction('USER_PROPERTY_TYPE_CHANGE_MUHAKATAT');
/** Without a selection the prices are cleared. */
export const updateFilterSelectionMuhakatat = (data?: Selection | null) =>
  data
    ? ({ type: 'USER_FILTER_CHANGE_MUHAKATAT', payload: { data } } as const)
    : ({ type: 'USER_FILTER_RESET_MUHAKATAT', payload: {} } as const);
export const updatePlanLocation = dataAction('USER_LOCATION_CHANGE_MUHAKATAT');
export const updatePlanSorting = dataAction('MUHAKATAT_SORTING_CHANGE');
export const muhakatatResetInitialState = () => ({ type: 'MUHAKATA_INITIAL_STATE', payload: {} }) as const;
export const isMasterplanFilterChanged = plainAction('MASTERPLAN_FILTER_CHANGED');
