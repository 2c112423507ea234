import { put, select } from 'redux-saga/effects';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { largeCities } from '#/domain/places/geography';
import type { City, Place } from '#/domain/places/places';
import { isForProjects } from '#/domain/search/listingBody';
import { toStored } from '#/domain/search/recentSearches';
import { preloadPropertyImages } from '#/features/listings/preload';
import {
  type ListAnswer,
  type ListArguments,
  type ListBody,
  type ListRequest,
  listRequest,
  NEARBY_PAGE_SIZE,
  type Problem,
  postSearch,
  questionOf,
} from '#/features/listings/state/lists';
import { selectPickers, selectPlaceSearch, selectTotalCities } from '#/features/search/selectors';
import type { CityAnswer } from '#/features/search/state/cityLists';
import { addRecentSearch } from '#/features/search/state/context';
import { readCopy } from '#/features/search/state/copies';
import { whenIdle } from '#/platform/idle';
import {
  PROPERTIES_FILTER_URL,
  PROPERTIES_FILTER_URL_V5,
  PROPERTIES_FILTER_URL_V6,
  PROPERTIES_NEARBY_FILTER_URL,
} from '#/services/endpoints/listings';
import { SEARCH_AUTO_SUGGEST, SEARCH_CITY_LIST_URL } from '#/services/endpoints/places';
import { FEATURED_AGENT_URL, MASTERPLAN_BANNER_URL } from '#/services/endpoints/results';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type ActionOf, type AppState, dataAction, plainAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Asked<Body extends object> = { data: Body };
/** Some answers stand under `data`, some are the record itself. */
type Told<Data> = (Data & { data?: undefined }) | { data: Data };
/** The listings before and after one in the results; `null` where there is none. */
type Neighbours = { data?: { properties?: (ListingRecord | null)[] } };

declare module '#/state/actions' {
  interface AppActions {
    PROPERTY_LIST_REQUEST: { data: ListRequest };
    PROPERTY_LIST_SUCCESS: { propertyListData: ListAnswer; page: number };
    PROPERTY_LIST_ERROR: Problem;
    BUSINESS_PROMPT_SEEN: undefined;
    BUSINESS_PROMPT_HIDDEN: undefined;
    /** The person has changed a listing of their own, and lists may still show it as it was. */
    OWN_LISTING_CHANGED: OwnListingNews;
    /** Fills a thin list up, or goes on with what fills it. */
    PROPERTY_NEARBY_LIST_REQUEST: { data: ListRequest };
    PROPERTY_NEARBY_LIST_SUCCESS: { propertyListDataNearby: ListAnswer; page: number };
    PROPERTY_NEARBY_LIST_ERROR: Problem;
    /** The listings before and after an open one. */
    NEXT_PREVIOUS_PROPERTY_REQUEST: Asked<{ selectedIndex: number; propertyId: Id; page?: number }>;
    FEATURED_AGENT_LIST: Asked<{ filtersFeatureAgent: object }>;
    FEATURE_AGENT_LIST_SUCCESS: Told<FeaturedAgents>;
    FEATURE_AGENT_LIST_ERROR: Problem;
    MASTERPLAN_BANNER_REQUEST: Asked<{ masterPlanParams: object }>;
    MASTERPLAN_BANNER_SUCCESS: Told<PlanBanner>;
    /** The districts near the place that is searched in. */
    NEARBY_LIST_API_CALL_REQUEST: Asked<{ searchData: object }>;
    NEARBY_LIST_API_CALL_SUCCESS: { nearbyList: { data?: { allCities?: Place[] } | Place[] } };
  }
  interface AppAnswers {
    NEXT_PREVIOUS_PROPERTY_REQUEST: Neighbours;
  }
  interface AppState {
    propertyListReducer: ResultsState;
  }
}

/** What the app knows of a changed listing before any list tells it. */
export type OwnListingNews = {
  /** The id of its posting. */
  id?: Id;
  /** When it was changed. */
  at: number;
  price?: unknown;
  /** Who looks after it now; `null` for the account itself. */
  subuser?: { id?: Id; fullName?: string } | null;
  /** It is online for its full time again. */
  isRefreshed?: boolean;
};
export type FeaturedAgents = { agent?: readonly { id: Id }[] };
export type PlanBanner = { bannerImage?: string; properties?: readonly ListingRecord[] };

export type ResultsState = {
  /** The first page is on its way, with what fills it up. */
  isFetching: boolean;
  propertyListSuccess?: boolean;
  propertyListFail?: boolean;
  propertyListErrorData?: unknown;
  /** The listings that match, and how many there are on all pages. */
  propertyListData: ListingRecord[];
  propertyCount?: number;
  /** Listings nearby, where few or none match. */
  propertyListDataNearby: ListingRecord[];
  propertyCountNearby?: number;
  isPageFinished: boolean;
  isPaginating: boolean;
  isPaginationError: boolean;
  page: number;
  nextPage?: number;
  nearbyPage?: number;
  nextNearbyPage?: number;
  /** The search that the list answers; the listings beside one are asked for with it. */
  filterSelection?: ListBody;
  /** It may show a listing as it was before its own advertiser changed it. */
  isOutdated: boolean;
  /** Listings like the one that was opened, and under which row they show. */
  similarPropertyForSrpData: { properties?: ListingRecord[]; count?: number };
  propertyCardSrpIndex: number | null;
  similarPropertySRPcount: number;
  featureAgentData?: FeaturedAgents | null;
  masterPlanBannerListhData?: PlanBanner;
  /** Absent until an answer came. */
  nearbyList?: Place[];
  // The hint to use the business app.
  isModalfirst: number;
  hideSoftPrompt: boolean;
};

const initial: ResultsState = {
  isFetching: false,
  propertyListData: [],
  propertyListDataNearby: [],
  isPageFinished: false,
  isPaginating: false,
  isPaginationError: false,
  page: -1,
  isOutdated: false,
  similarPropertyForSrpData: {},
  propertyCardSrpIndex: null,
  similarPropertySRPcount: 0,
  isModalfirst: 1,
  hideSoftPrompt: false,
};

export const PAGE_SIZE = 16;

const idOf = ({ id }: ListingRecord) => id;
const pageFlags = {
  busy: 'isFetching',
  more: 'isPaginating',
  moreFail: 'isPaginationError',
  ended: 'isPageFinished',
} as const;

const matching = pagedCases(
  'PROPERTY_LIST',
  {
    ...pageFlags,
    rows: 'propertyListData',
    ok: 'propertyListSuccess',
    fail: 'propertyListFail',
    error: 'propertyListErrorData',
    total: 'propertyCount',
    page: 'page',
    next: 'nextPage',
  },
  ({ propertyListData: { data }, page }: { propertyListData: ListAnswer; page: number }) => ({
    rows: data?.properties,
    page,
    total: data?.count,
  }),
  {
    ends: 'total',
    unique: idOf,
    asked: ({ data }: { data: ListRequest }) => data.filterSelection.page,
    size: PAGE_SIZE,
  },
);
const nearby = pagedCases(
  'PROPERTY_NEARBY_LIST',
  {
    ...pageFlags,
    // Even the first page nearby continues a list: its failure shows in the list's foot.
    fail: 'isPaginationError',
    rows: 'propertyListDataNearby',
    total: 'propertyCountNearby',
    page: 'nearbyPage',
    next: 'nextNearbyPage',
  },
  ({ propertyListDataNearby: { data }, page }: { propertyListDataNearby: ListAnswer; page: number }) => ({
    rows: data?.properties,
    page,
    total: data?.count,
  }),
  {
    ends: 'total',
    unique: idOf,
    asked: ({ data }: { data: ListRequest }) => data.filterSelectionNearBy.page,
    size: NEARBY_PAGE_SIZE,
  },
);

const isThin = ({ data }: ListAnswer) => Number(data?.count) < consts.LRP_MIN_COUNT;
const noNearby = { propertyListDataNearby: [], propertyCountNearby: 0 };

const dataOf = <Data extends object>(body: Told<Data>) => (body.data ?? body) as Data;

export const propertyListReducer = slice(initial, {
  BUSINESS_PROMPT_SEEN: () => ({ isModalfirst: 0 }),
  BUSINESS_PROMPT_HIDDEN: () => ({ hideSoftPrompt: true }),
  OWN_LISTING_CHANGED: () => ({ isOutdated: true }),
  ...matching,
  PROPERTY_LIST_REQUEST: (payload, state) => {
    // A further page of nearby listings is no new search.
    if (payload.data.paginateNearby) return undefined;
    const { filterSelection } = payload.data;
    const started = matching.PROPERTY_LIST_REQUEST(payload, state);
    return {
      ...started,
      filterSelection,
      ...('propertyListData' in started && { ...noNearby, propertyCardSrpIndex: null }),
    };
  },
  PROPERTY_LIST_SUCCESS: (payload, state) => ({
    ...matching.PROPERTY_LIST_SUCCESS(payload, state),
    ...(payload.page === 0 && {
      isOutdated: false,
      // After a refresh the list may need no top-up any more.
      ...(!isThin(payload.propertyListData) && noNearby),
    }),
  }),
  ...nearby,
  PROPERTY_NEARBY_LIST_REQUEST: (payload, state) => ({
    ...nearby.PROPERTY_NEARBY_LIST_REQUEST(payload, state),
    isPageFinished: false,
  }),
  SIMILER_PROPERTY_SRP_SUCCESS: ({ similerPropertyForSrpInfo: { data }, similarPropIndex = null }) => {
    const properties = data?.properties ?? [];
    return {
      similarPropertyForSrpData: { ...data, properties },
      propertyCardSrpIndex: similarPropIndex,
      similarPropertySRPcount: data?.count ?? properties.length,
    };
  },
  FEATURED_AGENT_LIST: () => ({ featureAgentData: undefined }),
  FEATURE_AGENT_LIST_SUCCESS: body => ({ featureAgentData: dataOf(body) }),
  FEATURE_AGENT_LIST_ERROR: () => ({ featureAgentData: null }),
  MASTERPLAN_BANNER_SUCCESS: body => ({ masterPlanBannerListhData: dataOf(body) }),
  // The districts of another place are none of this one's.
  NEARBY_LIST_API_CALL_REQUEST: () => ({ nearbyList: undefined }),
  NEARBY_LIST_API_CALL_SUCCESS: ({ nearbyList: { data } }) => ({
    nearbyList: (Array.isArray(data) ? data : data?.allCities) ?? [],
  }),
});

/** Asks for a page of the results. */
export const fetchPropertyListData = (asked: ListArguments) =>
  ({ type: 'PROPERTY_LIST_REQUEST', payload: { data: listRequest(asked, PAGE_SIZE) } }) as const;
export const fetchNextPreviousProperty = dataAction('NEXT_PREVIOUS_PROPERTY_REQUEST');
export const fetchFeaturedAgents = dataAction('FEATURED_AGENT_LIST');
export const fetchMasterPlanBannerData = dataAction('MASTERPLAN_BANNER_REQUEST');
export const callNearbyListAPI = dataAction('NEARBY_LIST_API_CALL_REQUEST');

const centreIn = (cities: readonly City[], cityId: unknown) =>
  cities.find(city => same(city.cityId, cityId as Id) && city.center)?.center;

/** The centre of a chosen city, from whichever list of cities is held. */
function centreOf(state: AppState, cityId: unknown) {
  const search = selectPlaceSearch(state);
  const lists = selectPickers(state);
  const known = [
    selectTotalCities(state),
    search.searchCityAllList,
    lists.searchCityAllList,
    lists.allCitiesEnglishList,
    search.allCitiesEnglishList,
    search.allCitiesArabicList,
  ].flatMap(cities => cities ?? []);
  return centreIn(known, cityId) ?? largeCities.find(({ id }) => same(id, cityId as Id))?.center;
}

/** The first search may be answered before any list of cities has come. */
async function askForCentre(api: Api, cityId: unknown) {
  const { data } = await api.ask<CityAnswer>(SEARCH_CITY_LIST_URL, { propertyFor: consts.PROPERTY_BUY });
  return centreIn(data?.data?.allCities ?? [], cityId);
}

async function fetchNearbyPropertyList(
  api: Api,
  { payload: { data } }: ActionOf<'PROPERTY_NEARBY_LIST_REQUEST'>,
  state: AppState,
) {
  const { filterSelectionNearBy } = data;
  const { cityId, nearbySearch } = filterSelectionNearBy;
  const { propertyListData: held, propertyListDataNearby: shown } = state.propertyListReducer;
  const centre = cityId ? (centreOf(state, cityId) ?? (await askForCentre(api, cityId))) : undefined;
  return api.ask<ListAnswer>(PROPERTIES_NEARBY_FILTER_URL, {
    ...withAllShown(filterSelectionNearBy, shown),
    nearbySearch: {
      ...(nearbySearch as object),
      ...(centre && { location: [Number(centre.lon), Number(centre.lat)] }),
    },
    excludePropertiesId: held.length < consts.LRP_MIN_COUNT ? held.map(idOf) : [],
  });
}

const search = request<'PROPERTY_LIST_REQUEST', ListAnswer>({
  on: 'PROPERTY_LIST_REQUEST',
  headers: 'plain',
  about: ({ payload: { data } }) => questionOf(data),
  send: (api, { payload: { data } }, { propertyListReducer: { propertyListData: shown } }) => {
    const { filterSelection } = data;
    const url = isForProjects(filterSelection) ? PROPERTIES_FILTER_URL : PROPERTIES_FILTER_URL_V6;
    return postSearch(api, url, withAllShown(filterSelection, shown));
  },
  list: 'properties',
  success: (propertyListData, { payload }) => {
    // What already shows asks for its own pictures first.
    whenIdle(() => preloadPropertyImages(propertyListData.data));
    const page = payload.data.filterSelection.page ?? 0;
    return [
      { type: 'PROPERTY_LIST_SUCCESS', payload: { propertyListData, page } },
      ...(isThin(propertyListData) ? [{ type: 'PROPERTY_NEARBY_LIST_REQUEST', payload } as const] : []),
    ];
  },
  error: 'PROPERTY_LIST_ERROR',
});

/** The first page of a search is remembered among the person's searches. */
function* rememberSearch({ payload: { page } }: ActionOf<'PROPERTY_LIST_SUCCESS'>): Generator {
  if (page !== 0) return;
  const stored = toStored(readCopy((yield select()) as AppState, 'results'));
  if (stored) yield put(addRecentSearch(stored));
}

export const propertyListSaga = watch({
  every: {
    *PROPERTY_LIST_REQUEST(action) {
      const { payload } = action;
      if (payload.data.paginateNearby) yield put({ type: 'PROPERTY_NEARBY_LIST_REQUEST', payload });
      else yield* search(action);
    },
    PROPERTY_NEARBY_LIST_REQUEST: request<'PROPERTY_NEARBY_LIST_REQUEST', ListAnswer>({
      on: 'PROPERTY_NEARBY_LIST_REQUEST',
      headers: 'plain',
      continues: 'PROPERTY_LIST_REQUEST',
      about: ({ payload: { data } }) => questionOf(data),
      send: fetchNearbyPropertyList,
      list: 'properties',
      success: (propertyListDataNearby, { payload: { data } }) => ({
        type: 'PROPERTY_NEARBY_LIST_SUCCESS',
        payload: { propertyListDataNearby, page: data.filterSelectionNearBy.page ?? 0 },
      }),
      error: 'PROPERTY_NEARBY_LIST_ERROR',
    }),
    PROPERTY_LIST_SUCCESS: rememberSearch,
    NEXT_PREVIOUS_PROPERTY_REQUEST: request<'NEXT_PREVIOUS_PROPERTY_REQUEST', Neighbours>({
      on: 'NEXT_PREVIOUS_PROPERTY_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }, { propertyListReducer: { filterSelection = {} } }) =>
        postSearch(
          api,
          isForProjects(filterSelection) ? PROPERTIES_FILTER_URL : PROPERTIES_FILTER_URL_V5,
          {
            ...filterSelection,
            selectedIndex: data.selectedIndex,
            isNextPrevious: true,
            selectedEntityId: data.propertyId,
            page: data.page,
          },
          // The first listing has `null` before it, and the last one after it.
          { keepGaps: true },
        ),
    }),
    FEATURED_AGENT_LIST: request<'FEATURED_AGENT_LIST', Told<FeaturedAgents>>({
      on: 'FEATURED_AGENT_LIST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.filtersFeatureAgent,
      send: (api, { payload: { data } }) => api.ask(FEATURED_AGENT_URL, data.filtersFeatureAgent),
      success: payload => ({ type: 'FEATURE_AGENT_LIST_SUCCESS', payload }),
      error: 'FEATURE_AGENT_LIST_ERROR',
    }),
    MASTERPLAN_BANNER_REQUEST: request<'MASTERPLAN_BANNER_REQUEST', Told<PlanBanner>>({
      on: 'MASTERPLAN_BANNER_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.masterPlanParams,
      send: (api, { payload: { data } }) => api.ask(MASTERPLAN_BANNER_URL, data.masterPlanParams),
      success: payload => ({ type: 'MASTERPLAN_BANNER_SUCCESS', payload }),
    }),
  },
  latest: {
    NEARBY_LIST_API_CALL_REQUEST: request({
      on: 'NEARBY_LIST_API_CALL_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.searchData,
      send: (api, { payload: { data } }) =>
        api.ask<{ data?: { allCities?: Place[] } | Place[] }>(SEARCH_AUTO_SUGGEST, data.searchData),
      success: nearbyList => ({ type: 'NEARBY_LIST_API_CALL_SUCCESS', payload: { nearbyList } }),
    }),
  },
});

/** Tells the lists that the person has changed a listing of their own; of what was saved, only what they show is kept. */
export function ownListingChanged(id?: Id, saved: object = {}) {
  const { price, subuser, isRefreshed }: Partial<OwnListingNews> = saved;
  return {
    type: 'OWN_LISTING_CHANGED',
    payload: { id, at: Date.now(), price, subuser, isRefreshed },
  } as const;
}
export const markBusinessPromptSeen = plainAction('BUSINESS_PROMPT_SEEN');
export const hideBusinessPrompt = plainAction('BUSINESS_PROMPT_HIDDEN');
