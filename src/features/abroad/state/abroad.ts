import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { pageOf, type SearchFilters } from '#/domain/search/listingBody';
import type { ListAnswer, ListBody, Problem } from '#/features/listings/state/lists';
import type { InternationalState } from '#/features/search/state/deeplink';
import { INTERNATIONAL_PROPERTIES_URL } from '#/services/endpoints/abroad';
import { PROPERTIES_FILTER_URL } from '#/services/endpoints/listings';
import { consts } from '#/services/names/consts';
import { dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { pagedCases, pagedFields, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** A country that homes are offered in. */
export type ForeignCountry = {
  id: Id;
  title?: string;
  countryName?: { ar?: string; en?: string };
};
type Countries = { status?: boolean; message?: string; data?: { countries?: ForeignCountry[] } };
type Ask<Rest extends object> = { data: Rest };

// The texts of the network errors really have these blanks and commas.
declare module '#/state/actions' {
  interface AppActions {
    INTERNATIONAL_PROPERTIES_REQUEST: Ask<{ internationalProData?: object }>;
    INTERNATIONAL_PROPERTIES_SUCCESS: { internationalProperties: Countries };
    INTERNATIONAL_PROPERTIES_ERROR: Problem;
    '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,': Problem;
    INTER_PROPERTIES_LIST_REQUEST: Ask<{ filterSelection: ListBody }>;
    INTER_PROPERTIES_LIST_SUCCESS: { propertyListData: ListAnswer; page: number };
    INTER_PROPERTIES_LIST_ERROR: Problem;
  }
}

declare module '#/features/search/state/deeplink' {
  interface InternationalState {
    isInterProFetching?: boolean;
    /** Undefined until they have come. */
    internationalPropertiesData?: ForeignCountry[];
    propertyListData?: ListingRecord[];
    propertyCount?: number;
    isListFetching?: boolean;
    propertyListSuccess?: boolean;
    propertyListFail?: boolean;
    propertyListErrorData?: unknown;
    isPaginating?: boolean;
    isPaginationError?: boolean;
    isPageFinished?: boolean;
    page?: number;
    nextPage?: number;
  }
}

const countries = outcome(
  {
    request: 'INTERNATIONAL_PROPERTIES_REQUEST',
    success: 'INTERNATIONAL_PROPERTIES_SUCCESS',
    error: 'INTERNATIONAL_PROPERTIES_ERROR',
    network: '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,',
  },
  { busy: 'isInterProFetching' },
);
export const PAGE_SIZE = 10;
const LIST = {
  rows: 'propertyListData',
  total: 'propertyCount',
  ended: 'isPageFinished',
  busy: 'isListFetching',
  ok: 'propertyListSuccess',
  fail: 'propertyListFail',
  error: 'propertyListErrorData',
  more: 'isPaginating',
  moreFail: 'isPaginationError',
  page: 'page',
  next: 'nextPage',
} as const;
const listings = pagedCases(
  'INTER_PROPERTIES_LIST',
  LIST,
  ({ propertyListData: { data }, page }: { propertyListData: ListAnswer; page: number }) => ({
    rows: data?.properties,
    page,
    total: data?.count,
  }),
  {
    asked: ({ data }: { data: { filterSelection: ListBody } }) => data.filterSelection.page,
    unique: ({ id }: ListingRecord) => id,
    size: PAGE_SIZE,
  },
);

/** The search for homes in other countries. */
export const abroadReducer = slice(
  {
    propertyListData: [],
    isPageFinished: false,
    isPaginating: false,
    isPaginationError: false,
    page: -1,
  } as InternationalState,
  {
    ...countries,
    INTERNATIONAL_PROPERTIES_REQUEST: payload => ({
      ...countries.INTERNATIONAL_PROPERTIES_REQUEST(payload),
      internationalPropertiesData: undefined,
    }),
    INTERNATIONAL_PROPERTIES_SUCCESS: payload => ({
      ...countries.INTERNATIONAL_PROPERTIES_SUCCESS(payload),
      internationalPropertiesData: payload.internationalProperties.data?.countries ?? [],
    }),
    ...listings,
  },
  // A link may open the list of one country over that of another.
  { perSubject: pagedFields(LIST) },
);

type Arguments = {
  filters?: SearchFilters & { countryId?: Id };
  pageNumber?: number;
};
const bodyOf = ({ filters = {}, pageNumber }: Arguments): ListBody => ({
  includeProperties: filters.includeProperties,
  propertyFor: filters.propertyFor,
  ...pageOf(pageNumber, PAGE_SIZE, filters.sortBy),
  regionId: consts.INTERNATIONAL_REGION,
  countryId: filters.countryId,
  ...filterPropertiesPayload(filters.filterSelectionData ?? []),
});

export const fetchInternationalProperties = dataAction('INTERNATIONAL_PROPERTIES_REQUEST');
/** Asks for a page of homes in a country. */
export const fetchInternationalPropertiesList = (asked: Arguments) =>
  ({
    type: 'INTER_PROPERTIES_LIST_REQUEST',
    payload: { data: { filterSelection: bodyOf(asked) } },
  }) as const;

/** What a page was asked for, without its number. */
export const firstPageOf = ({ payload: { data } }: { payload: Ask<{ filterSelection: ListBody }> }) => ({
  ...data.filterSelection,
  page: 0,
});

const askCountries = (api: Api, { payload: { data } }: { payload: Ask<{ internationalProData?: object }> }) =>
  api.ask<Countries>(INTERNATIONAL_PROPERTIES_URL, data.internationalProData);

export const abroadSaga = watch({
  every: {
    INTERNATIONAL_PROPERTIES_REQUEST: request({
      on: 'INTERNATIONAL_PROPERTIES_REQUEST',
      headers: 'plain',
      send: askCountries,
      list: 'countries',
      success: internationalProperties => ({
        type: 'INTERNATIONAL_PROPERTIES_SUCCESS',
        payload: { internationalProperties },
      }),
      error: 'INTERNATIONAL_PROPERTIES_ERROR',
      network: '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,',
    }),
    INTER_PROPERTIES_LIST_REQUEST: request<'INTER_PROPERTIES_LIST_REQUEST', ListAnswer>({
      on: 'INTER_PROPERTIES_LIST_REQUEST',
      headers: 'plain',
      about: firstPageOf,
      send: (api, { payload: { data } }, { internationalReducer: { propertyListData } }) =>
        api.ask<ListAnswer>(PROPERTIES_FILTER_URL, withAllShown(data.filterSelection, propertyListData)),
      list: 'properties',
      success: (propertyListData, { payload: { data } }) => ({
        type: 'INTER_PROPERTIES_LIST_SUCCESS',
        payload: { propertyListData, page: data.filterSelection.page ?? 0 },
      }),
      error: 'INTER_PROPERTIES_LIST_ERROR',
      perSubject: true,
    }),
  },
});
