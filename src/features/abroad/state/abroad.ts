import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { pageOf, type SearchFilters } from '#/domain/search/listingBody';
import { type ListAnswer, type ListBody, listingsOf, type Problem } from '#/features/listings/state/lists';
import type { InternationalState } from '#/features/search/state/deeplink';
import { INSPIRING_QUOTE_URL, INTERNATIONAL_PROPERTIES_URL } from '#/services/endpoints/abroad';
import { PROPERTIES_FILTER_URL } from '#/services/endpoints/listings';
import { consts } from '#/services/names/consts';
import { dataAction, plainAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { pagedCases } from '#/state/pages';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** A country that homes are offered in. */
export type ForeignCountry = {
  id: Id;
  title?: string;
  countryName?: { ar?: string; en?: string };
  propertyCount?: number;
};
type Countries = { status?: boolean; message?: string; data?: { countries?: ForeignCountry[] } };
type Quotes = { status?: boolean; message?: string; data?: object[] };
type Ask<Rest extends object> = { data: Rest };

// The texts of the network errors really have these blanks and commas.
declare module '#/state/actions' {
  interface AppActions {
    INTERNATIONAL_PROPERTIES_REQUEST: Ask<{ internationalProData?: object }>;
    INTERNATIONAL_PROPERTIES_SUCCESS: { internationalProperties: Countries };
    INTERNATIONAL_PROPERTIES_ERROR: Problem;
    '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,': Problem;
    /** The countries that go with an inspiring quote. */
    INTER_PROP_QUOTE_REQUEST: Ask<{ internationalProData?: object }>;
    INTER_PROP_QUOTE_SUCCESS: { internationalQuoteProperties: Countries };
    INTER_PROP_QUOTE_ERROR: Problem;
    '  INTER_PROP_QUOTE_NETWORK_ERROR,': Problem;
    INSPIRING_QUOTE_REQUEST: undefined;
    INSPIRING_QUOTE_SUCCESS: { inspiringQuotes: Quotes };
    INSPIRING_QUOTE_ERROR: Problem;
    '  INSPIRING_QUOTE_NETWORK_ERROR,': Problem;
    INTER_PROPERTIES_LIST_REQUEST: Ask<{ filterSelection: ListBody }>;
    INTER_PROPERTIES_LIST_SUCCESS: { propertyListData: ListAnswer; page: number };
    INTER_PROPERTIES_LIST_ERROR: Problem;
    FILTER_PROPERTY_COUNT_REQUEST: Ask<{ filterSelection: ListBody }>;
    FILTER_PROPERTY_COUNT_SUCCESS: { propertyListData: ListAnswer };
    FILTER_PROPERTY_COUNT_ERROR: Problem;
    'FILTER_PROPERTY_COUNT_NETWORK_ERROR,': Problem;
  }
}

declare module '#/features/search/state/deeplink' {
  interface InternationalState {
    isInterProFetching?: boolean;
    interProSuccess?: boolean;
    interProFail?: boolean;
    interProErrorData?: unknown;
    interProNetworkError?: unknown;
    internationalPropertiesData?: ForeignCountry[];
    isInterProQuoteFetching?: boolean;
    interProQuoteSuccess?: boolean;
    interProQuoteFail?: boolean;
    interProQuoteErrorData?: unknown;
    interProQuoteNetworkError?: unknown;
    internationalPropertiesQuoteData?: ForeignCountry[];
    isInspiringQuotesFetching?: boolean;
    inspiringQuotesSuccess?: boolean;
    inspiringQuotesFail?: boolean;
    inspiringQuotesErrorData?: unknown;
    inspiringQuotesNetworkError?: unknown;
    inspiringQuotesData?: object[];
    isFilterFetching?: boolean;
    filterProCountSuccess?: boolean;
    filterProCountFail?: boolean;
    filterProCountErrorData?: unknown;
    filterProCountNetworkError?: unknown;
    /** How many listings abroad a choice of filters finds. */
    filterPropertyCount?: number;
    propertyListData?: ListingRecord[];
    propertyCount?: number;
    contactDetails?: unknown;
    isListFetching?: boolean;
    propertyListSuccess?: boolean;
    propertyListFail?: boolean;
    propertyListErrorData?: unknown;
    isPaginating?: boolean;
    isPaginationError?: boolean;
    isPageFinished?: boolean;
    page?: number;
  }
}

const countries = outcome(
  {
    request: 'INTERNATIONAL_PROPERTIES_REQUEST',
    success: 'INTERNATIONAL_PROPERTIES_SUCCESS',
    error: 'INTERNATIONAL_PROPERTIES_ERROR',
    network: '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,',
  },
  {
    busy: 'isInterProFetching',
    ok: 'interProSuccess',
    fail: 'interProFail',
    error: 'interProErrorData',
    network: 'interProNetworkError',
  },
);
const quoted = outcome(
  {
    request: 'INTER_PROP_QUOTE_REQUEST',
    success: 'INTER_PROP_QUOTE_SUCCESS',
    error: 'INTER_PROP_QUOTE_ERROR',
    network: '  INTER_PROP_QUOTE_NETWORK_ERROR,',
  },
  {
    busy: 'isInterProQuoteFetching',
    ok: 'interProQuoteSuccess',
    fail: 'interProQuoteFail',
    error: 'interProQuoteErrorData',
    network: 'interProQuoteNetworkError',
  },
);
const quotes = outcome(
  {
    request: 'INSPIRING_QUOTE_REQUEST',
    success: 'INSPIRING_QUOTE_SUCCESS',
    error: 'INSPIRING_QUOTE_ERROR',
    network: '  INSPIRING_QUOTE_NETWORK_ERROR,',
  },
  {
    busy: 'isInspiringQuotesFetching',
    ok: 'inspiringQuotesSuccess',
    fail: 'inspiringQuotesFail',
    error: 'inspiringQuotesErrorData',
    network: 'inspiringQuotesNetworkError',
  },
);
const count = outcome(
  {
    request: 'FILTER_PROPERTY_COUNT_REQUEST',
    success: 'FILTER_PROPERTY_COUNT_SUCCESS',
    error: 'FILTER_PROPERTY_COUNT_ERROR',
    network: 'FILTER_PROPERTY_COUNT_NETWORK_ERROR,',
  },
  {
    busy: 'isFilterFetching',
    ok: 'filterProCountSuccess',
    fail: 'filterProCountFail',
    error: 'filterProCountErrorData',
    network: 'filterProCountNetworkError',
  },
);
const listings = pagedCases(
  'INTER_PROPERTIES_LIST',
  {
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
  },
  ({ propertyListData: { data }, page }: { propertyListData: ListAnswer; page: number }) => ({
    rows: data?.properties,
    page,
    total: data?.count,
  }),
  { asked: ({ data }: { data: { filterSelection: ListBody } }) => data.filterSelection.page },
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
      internationalPropertiesData: [],
    }),
    INTERNATIONAL_PROPERTIES_SUCCESS: payload => ({
      ...countries.INTERNATIONAL_PROPERTIES_SUCCESS(payload),
      internationalPropertiesData: payload.internationalProperties.data?.countries ?? [],
    }),
    ...quoted,
    INTER_PROP_QUOTE_REQUEST: payload => ({
      ...quoted.INTER_PROP_QUOTE_REQUEST(payload),
      internationalPropertiesQuoteData: [],
    }),
    INTER_PROP_QUOTE_SUCCESS: payload => ({
      ...quoted.INTER_PROP_QUOTE_SUCCESS(payload),
      internationalPropertiesQuoteData: payload.internationalQuoteProperties.data?.countries ?? [],
    }),
    ...quotes,
    INSPIRING_QUOTE_REQUEST: payload => ({
      ...quotes.INSPIRING_QUOTE_REQUEST(payload),
      inspiringQuotesData: [],
    }),
    INSPIRING_QUOTE_SUCCESS: payload => ({
      ...quotes.INSPIRING_QUOTE_SUCCESS(payload),
      inspiringQuotesData: payload.inspiringQuotes.data ?? [],
    }),
    ...count,
    FILTER_PROPERTY_COUNT_SUCCESS: payload => ({
      ...count.FILTER_PROPERTY_COUNT_SUCCESS(payload),
      filterPropertyCount: payload.propertyListData.data?.count ?? 0,
    }),
    ...listings,
    INTER_PROPERTIES_LIST_SUCCESS: (payload, state) => ({
      ...listings.INTER_PROPERTIES_LIST_SUCCESS(payload, state),
      contactDetails: payload.propertyListData.data?.contactDetails,
    }),
  },
);

type Arguments = {
  filters?: SearchFilters & { countryId?: Id; quoteId?: Id };
  pageNumber?: number;
};
export const PAGE_SIZE = 10;
const bodyOf = ({ filters = {}, pageNumber }: Arguments): ListBody => ({
  includeProperties: filters.includeProperties,
  propertyFor: filters.propertyFor,
  ...pageOf(pageNumber, PAGE_SIZE, filters.sortBy),
  regionId: consts.INTERNATIONAL_REGION,
  countryId: filters.countryId,
  ...(filters.quoteId && { quoteId: filters.quoteId }),
  ...filterPropertiesPayload(filters.filterSelectionData ?? []),
});

export const fetchInternationalProperties = dataAction('INTERNATIONAL_PROPERTIES_REQUEST');
export const fetchInterPropertiesByQuote = dataAction('INTER_PROP_QUOTE_REQUEST');
export const fetchInspiringQuotes = plainAction('INSPIRING_QUOTE_REQUEST');
/** Asks for a page of homes in a country. */
export const fetchInternationalPropertiesList = (asked: Arguments) =>
  ({
    type: 'INTER_PROPERTIES_LIST_REQUEST',
    payload: { data: { filterSelection: bodyOf(asked) } },
  }) as const;
/** Asks how many there are. */
export const fetchPropertyCount = (asked: Arguments) =>
  ({
    type: 'FILTER_PROPERTY_COUNT_REQUEST',
    payload: { data: { filterSelection: bodyOf(asked) } },
  }) as const;

/** What a page was asked for, without its number. */
export const questionOf = ({ payload: { data } }: { payload: Ask<{ filterSelection: ListBody }> }) => ({
  ...data.filterSelection,
  page: 0,
});

const search = (api: Api, { payload: { data } }: { payload: Ask<{ filterSelection: ListBody }> }) =>
  api.post<ListAnswer>(PROPERTIES_FILTER_URL, data.filterSelection);
const askCountries = (api: Api, { payload: { data } }: { payload: Ask<{ internationalProData?: object }> }) =>
  api.post<Countries>(INTERNATIONAL_PROPERTIES_URL, data.internationalProData);

export const abroadSaga = watch({
  every: {
    INTERNATIONAL_PROPERTIES_REQUEST: request({
      on: 'INTERNATIONAL_PROPERTIES_REQUEST',
      headers: 'plain',
      send: askCountries,
      list: ({ data }) => data?.countries,
      success: internationalProperties => ({
        type: 'INTERNATIONAL_PROPERTIES_SUCCESS',
        payload: { internationalProperties },
      }),
      error: 'INTERNATIONAL_PROPERTIES_ERROR',
      network: '  INTERNATIONAL_PROPERTIES_NETWORK_ERROR,',
    }),
    INTER_PROP_QUOTE_REQUEST: request({
      on: 'INTER_PROP_QUOTE_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.internationalProData,
      send: askCountries,
      list: ({ data }) => data?.countries,
      success: internationalQuoteProperties => ({
        type: 'INTER_PROP_QUOTE_SUCCESS',
        payload: { internationalQuoteProperties },
      }),
      error: 'INTER_PROP_QUOTE_ERROR',
      network: '  INTER_PROP_QUOTE_NETWORK_ERROR,',
    }),
    INSPIRING_QUOTE_REQUEST: request({
      on: 'INSPIRING_QUOTE_REQUEST',
      headers: 'plain',
      send: api => api.get<Quotes>(INSPIRING_QUOTE_URL),
      success: inspiringQuotes => ({ type: 'INSPIRING_QUOTE_SUCCESS', payload: { inspiringQuotes } }),
      error: 'INSPIRING_QUOTE_ERROR',
      network: '  INSPIRING_QUOTE_NETWORK_ERROR,',
    }),
    INTER_PROPERTIES_LIST_REQUEST: request<'INTER_PROPERTIES_LIST_REQUEST', ListAnswer>({
      on: 'INTER_PROPERTIES_LIST_REQUEST',
      headers: 'plain',
      about: questionOf,
      send: search,
      list: listingsOf,
      success: (propertyListData, { payload: { data } }) => ({
        type: 'INTER_PROPERTIES_LIST_SUCCESS',
        payload: { propertyListData, page: data.filterSelection.page ?? 0 },
      }),
      error: 'INTER_PROPERTIES_LIST_ERROR',
    }),
    FILTER_PROPERTY_COUNT_REQUEST: request<'FILTER_PROPERTY_COUNT_REQUEST', ListAnswer>({
      on: 'FILTER_PROPERTY_COUNT_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.filterSelection,
      send: search,
      success: propertyListData => ({ type: 'FILTER_PROPERTY_COUNT_SUCCESS', payload: { propertyListData } }),
      error: 'FILTER_PROPERTY_COUNT_ERROR',
      network: 'FILTER_PROPERTY_COUNT_NETWORK_ERROR,',
    }),
  },
});
