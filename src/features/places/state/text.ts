import type { Id } from '#/domain/listing/listingRecord';
import { locationTypes, makePlace, type Place } from '#/domain/places/places';
import { type Criteria, searchOf } from '#/domain/search/search';
import type { Problem } from '#/features/listings/state/lists';
import type { LoginState } from '#/features/session/state/login';
import { SEARCH_TEXT_URL } from '#/services/endpoints/places';
import { strings } from '#/services/texts';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** What the back end read in a sentence. */
type SaidFilters = Criteria & { propertyAge?: Id };
type SaidPlace = {
  cityId?: Id;
  cityName?: string;
  districtId?: readonly Id[];
  districtName?: readonly string[];
};
type Answer = {
  status?: boolean;
  isExpired?: boolean;
  data?: { filters?: SaidFilters | null; location?: SaidPlace | null };
};

declare module '#/state/actions' {
  interface AppActions {
    'textSearchReducer/searchedTextRequest': { params: { question: string } };
    'textSearchReducer/searchedTextSuccess': Answer;
    /** `error` is the answer; its `data` tells what is wrong. */
    'textSearchReducer/searchedTextFailure': Problem;
    'textSearchReducer/searchTypeData': string;
    'textSearchReducer/resetSearchedData': undefined;
  }
  interface AppState {
    textSearchReducer: TextSearchState;
  }
}

export type TextSearchState = {
  isLoading: boolean;
  searchedTextSuccess?: boolean;
  searchedTextFailure?: boolean;
  filtersData?: SaidFilters;
  locationData?: SaidPlace;
  errorMessage?: string | null;
  /** What kind of search opened the results last. */
  searchTypeData?: string;
};

/** The server's own text, else the general one. */
function problemOf(failure: Problem) {
  const { data, isExpired } = (failure?.error ?? {}) as { data?: unknown; isExpired?: boolean };
  // An expired session has its own notice.
  if (isExpired) return null;
  return typeof data === 'string' && data ? data : strings('app.somethingWentWrong');
}

export const textSearchReducer = slice({ isLoading: false } as TextSearchState, {
  'textSearchReducer/searchedTextRequest': () => ({
    isLoading: true,
    searchedTextSuccess: false,
    searchedTextFailure: false,
  }),
  // Whoever asked may have gone before the answer came; then nobody waits for it.
  'textSearchReducer/searchedTextSuccess': ({ data }, { isLoading }) =>
    isLoading
      ? {
          isLoading: false,
          searchedTextSuccess: true,
          searchedTextFailure: false,
          filtersData: data?.filters ?? undefined,
          locationData: data?.location ?? undefined,
        }
      : undefined,
  'textSearchReducer/searchedTextFailure': (failure, { isLoading }) =>
    isLoading
      ? {
          isLoading: false,
          searchedTextSuccess: false,
          searchedTextFailure: true,
          errorMessage: problemOf(failure),
        }
      : undefined,
  'textSearchReducer/searchTypeData': searchTypeData => ({ searchTypeData }),
  'textSearchReducer/resetSearchedData': () => ({
    isLoading: false,
    searchedTextSuccess: false,
    errorMessage: null,
  }),
});

/** The search page opens with the last sentence until another search follows it. */
export const lastSentenceReducer = slice({} as LoginState, {
  SRP_SET_SELECTION_LOCATION: () => ({ searchedText: '', showSearchedTextTab: true }),
});

export const searchedTextRequest = plainAction('textSearchReducer/searchedTextRequest');
export const searchTypeData = plainAction('textSearchReducer/searchTypeData');
export const resetSearchedData = plainAction('textSearchReducer/resetSearchedData');

function placesOf({ cityId, cityName, districtId = [], districtName = [] }: SaidPlace): Place[] {
  const city = { cityId, city: cityName };
  if (districtId.length)
    return districtId.map((id, i) =>
      makePlace(locationTypes.DISTRICT, { ...city, districtId: id, name: districtName[i] }),
    );
  return cityId ? [makePlace(locationTypes.CITY, { ...city, name: cityName })] : [];
}

/** The search that a sentence describes; where it names no purpose, `purpose` stays. */
export const saidSearch = ({ filtersData = {}, locationData = {} }: TextSearchState, purpose?: string) =>
  searchOf({
    ...filtersData,
    propertyFor: filtersData.propertyFor ?? purpose,
    ...(filtersData.propertyAge && { propertyAgeArray: [filtersData.propertyAge] }),
    places: placesOf(locationData),
  });

/** Reading a sentence takes longer than other requests. */
const TEXT_SEARCH_TIMEOUT = 20_000;
const EXPIRED = 401;

export const watchSearchText = watch({
  every: {
    'textSearchReducer/searchedTextRequest': request({
      on: 'textSearchReducer/searchedTextRequest',
      headers: 'plain',
      about: ({ payload }) => payload.params,
      accept: ({ data: body }: { data?: Answer }) => body?.status === true && Boolean(body.data),
      async send(api, { payload: { params } }) {
        const response = await api.ask<Answer>(SEARCH_TEXT_URL, params, { timeout: TEXT_SEARCH_TIMEOUT });
        return response.status === EXPIRED ? { ...response, data: { isExpired: true } } : response;
      },
      success: payload => ({ type: 'textSearchReducer/searchedTextSuccess', payload }),
      error: 'textSearchReducer/searchedTextFailure',
      errorText: 'payload',
    }),
  },
});
