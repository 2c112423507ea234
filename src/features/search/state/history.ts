import type { Id } from '#/domain/listing/listingRecord';
import type { LocationInfo } from '#/domain/places/geography';
import { filterPropertiesPayload, type Selection } from '#/domain/search/filters';
import type { UserInfoState } from '#/features/session/state/user';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { dataAction } from '#/state/actions';
import { slice } from '#/state/slice';

/** The chosen types as one text; absent where a search says nothing of types. */
type Typed = { propertyType?: string };
type Search = {
  propertyFor?: string;
  filterSelectionData: Selection;
  locationInfo: LocationInfo;
  time: number;
};
type ForeignSearch = {
  selectedCountry: { id: Id };
  filterSelection: Selection;
  time: number;
  type?: string;
  quoteId?: Id;
};

declare module '#/features/session/state/user' {
  interface UserInfoState {
    // Whole searches with their filters, the newest first.
    previousBuySearches?: (Search & Typed)[];
    previousRentSearches?: (Search & Typed)[];
    buyCount?: number;
    rentCount?: number;
    internationalPreviousSeaches?: (ForeignSearch & Typed)[];
    /** When one of these lists changed last. */
    updateNow?: number;
  }
}
declare module '#/state/actions' {
  interface AppActions {
    PREVIOUS_SEARCH: { data: Search };
    INTERNATIONAL_PREVIOUS_SEARCH: { data: ForeignSearch };
  }
}

const typesIn = (selection: Selection) => {
  const { propertyTypeData } = filterPropertiesPayload(selection);
  return propertyTypeData ? JSON.stringify(propertyTypeData) : undefined;
};

/** The new search first, in place of those for the same types in its place; a full list loses its oldest. */
const putFirst = <S extends Typed>(
  held: readonly S[] = [],
  search: S,
  isSamePlace: (other: S) => boolean,
  limit = Number.POSITIVE_INFINITY,
) => {
  const others = held.filter(other => other.propertyType !== search.propertyType || !isSamePlace(other));
  return [search, ...others.slice(0, limit - 1)];
};
const isAt = (a?: Id | null, b?: Id | null) => (a ?? '') === (b ?? '') || same(a, b);

export const searchHistoryReducer = slice(
  { previousBuySearches: [] } as Partial<UserInfoState> as UserInfoState,
  {
    PREVIOUS_SEARCH: ({ data }, { previousBuySearches, previousRentSearches }) => {
      const isSale = data.propertyFor === consts.PROPERTY_BUY;
      const list = putFirst(
        isSale ? previousBuySearches : previousRentSearches,
        { ...data, propertyType: typesIn(data.filterSelectionData) },
        ({ locationInfo: { cityId, zoneId } }) =>
          isAt(cityId, data.locationInfo.cityId) && isAt(zoneId, data.locationInfo.zoneId),
        consts.MIN_PERSONALIZE_COUNT,
      );
      return {
        ...(isSale
          ? { previousBuySearches: list, buyCount: list.length }
          : { previousRentSearches: list, rentCount: list.length }),
        updateNow: Date.now(),
      };
    },
    INTERNATIONAL_PREVIOUS_SEARCH: ({ data }, { internationalPreviousSeaches }) => ({
      internationalPreviousSeaches: putFirst(
        internationalPreviousSeaches,
        { ...data, propertyType: typesIn(data.filterSelection) },
        ({ selectedCountry }) => same(selectedCountry.id, data.selectedCountry.id),
      ),
      updateNow: Date.now(),
    }),
  },
  {
    personal: [
      'previousBuySearches',
      'previousRentSearches',
      'buyCount',
      'rentCount',
      'internationalPreviousSeaches',
    ],
  },
);

export const rememberSearchAbroad = dataAction('INTERNATIONAL_PREVIOUS_SEARCH');

export const addPreviousSearch = dataAction('PREVIOUS_SEARCH');
