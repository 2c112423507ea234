import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { StoredSearch } from '#/domain/search/recentSearches';
import type { ListAnswer, Problem } from '#/features/listings/state/lists';
import type { HomeState } from '#/features/search/state/cities';
import { GET_INSIGHT_DATA, POST_POPULAR_SEARCH } from '#/services/endpoints/home';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The person's own searches, newest first, and what many look for. */
export type PopularSearches = {
  recentSearches?: readonly StoredSearch[];
  popularSearches?: { buy?: readonly StoredSearch[] };
  /** The language of the names in it. */
  locale?: string;
};
export type Article = { id?: string | number; logo?: string; title?: string; cta_link?: string };
export type Articles = { banners?: readonly Article[]; seeAllBlog?: string };
export type RailData = { properties?: readonly ListingRecord[] | null; count?: number };

type Popular = { data?: PopularSearches };

declare module '#/features/search/state/cities' {
  interface HomeState {
    popularSearchData?: PopularSearches;
    popularSearchFail?: boolean;
    insightsList?: Articles;
    /** The card of the whole country was pressed; the search field takes it up. */
    ksaPropertyEnable?: boolean;

    // The rails, for somebody who is new and for somebody who comes back.
    newPropData?: RailData;
    newPropFetching?: boolean;
    newPropFail?: boolean;
    newProjData?: RailData;
    newProjFetching?: boolean;
    newProjFail?: boolean;
    returnPropData?: RailData;
    returnPropShowLoader?: boolean;
    returnPropFail?: boolean;
    returnProjData?: RailData;
    returnProjShowLoader?: boolean;
    returnProjFail?: boolean;
    /** Somebody has just signed in: the rails change over to what is theirs. */
    speCaseShowLoader?: boolean;
    /** The language that the rails were last fetched in. */
    dataLang?: string;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    POPULAR_SEARCH_REQUEST: { data: { param?: readonly StoredSearch[] } };
    POPULAR_SEARCH_SUCCESS: Popular;
    POPULAR_SEARCH_ERROR: Problem;
    INSIGHTES_DATA_REQUEST: undefined;
    INSIGHTES_DATA_SUCCESS: { insightsData: { data?: Articles } };
    INSIGHTES_DATA_ERROR: Problem;
    KSA_PROPERTIS: { data: { ksaPropertyEnable?: boolean } };
  }
}

const timeOf = ({ searchTimestamp }: StoredSearch) => Number(searchTimestamp ?? 0);

const language = () => (isRTL() ? consts.AR : consts.EN);

type Ask = { data: { isResetData: boolean } };
type Rail = 'newProp' | 'newProj' | 'returnProp' | 'returnProj';

/**
 * What a rail's request, answer and failure change. A new visitor's rail shows that it loads only while it is empty; a
 * returning one's only without a list, as after a failure or for another search.
 */
function rail(name: Rail) {
  const isReturning = name.startsWith('return');
  const loader = `${name}${isReturning ? 'ShowLoader' : 'Fetching'}`;
  const change = (data: RailData | undefined, isLoading: boolean, isFailed: boolean) =>
    ({ [`${name}Data`]: data, [loader]: isLoading, [`${name}Fail`]: isFailed }) as Partial<HomeState>;
  const changedOver = isReturning && { speCaseShowLoader: false };
  return {
    asked({ data: { isResetData } }: Ask, { [`${name}Data` as const]: held }: HomeState) {
      const kept = isResetData ? undefined : held;
      return change(kept, !kept || !isReturning, false);
    },
    came: (list: ListAnswer) => ({
      ...change(list.data, false, false),
      ...changedOver,
      ...(name !== 'newProj' && { dataLang: language() }),
    }),
    failed(_: Problem, { [`${name}Data` as const]: held }: HomeState) {
      // Homes that came before are better than none.
      return { ...change(held, false, !held), ...changedOver };
    },
  };
}
const newProp = rail('newProp');
const newProj = rail('newProj');
const returnProp = rail('returnProp');
const returnProj = rail('returnProj');

/** The home page's part of the slice; the list of cities stands in the other one. */
export const homePageReducer = slice(
  {} as HomeState,
  {
    POPULAR_SEARCH_REQUEST: () => ({ popularSearchFail: false }),
    POPULAR_SEARCH_SUCCESS: ({ data }) => ({
      popularSearchData: {
        ...data,
        recentSearches: [...(data?.recentSearches ?? [])].sort((a, b) => timeOf(b) - timeOf(a)),
      },
    }),
    POPULAR_SEARCH_ERROR: (_, { popularSearchData }) => ({ popularSearchFail: !popularSearchData }),
    INSIGHTES_DATA_SUCCESS: ({ insightsData }) => ({ insightsList: insightsData.data }),
    KSA_PROPERTIS: ({ data }) => ({ ksaPropertyEnable: data.ksaPropertyEnable ?? false }),

    PROP_NEW_HOME_LIST_REQUEST: newProp.asked,
    PROP_NEW_HOME_LIST_SUCCESS: ({ propListData }) => newProp.came(propListData),
    PROP_NEW_HOME_LIST_ERROR: newProp.failed,
    PROJ_NEW_LIST_REQUEST: newProj.asked,
    PROJ_NEW_LIST_SUCCESS: ({ projectListData }) => newProj.came(projectListData),
    PROJ_NEW_LIST_ERROR: newProj.failed,
    PROP_RETURN_HOME_LIST_REQUEST: returnProp.asked,
    PROP_RETURN_HOME_LIST_SUCCESS: ({ propListData }) => returnProp.came(propListData),
    PROP_RETURN_HOME_LIST_ERROR: returnProp.failed,
    PROJ_RETURN_LIST_REQUEST: returnProj.asked,
    PROJ_RETURN_LIST_SUCCESS: ({ projectListData }) => returnProj.came(projectListData),
    PROJ_RETURN_LIST_ERROR: returnProj.failed,

    UPDATE_USER_LOGIN: ({ data }) => (data?.data ? { speCaseShowLoader: true } : undefined),
  },
  {
    personal: [
      'popularSearchData',
      'returnPropData',
      'returnPropShowLoader',
      'returnProjData',
      'returnProjShowLoader',
      'speCaseShowLoader',
    ],
  },
);

export const popularSearch = dataAction('POPULAR_SEARCH_REQUEST');
export const insightes = plainAction('INSIGHTES_DATA_REQUEST');
/** True opens a search over the whole country from the home page's search field. */
export const ksaProperties = dataAction('KSA_PROPERTIS');

export const selectHome = (state: AppState) => state.homeRevampReducer;

export const homePageSaga = watch({
  every: {
    POPULAR_SEARCH_REQUEST: request({
      on: 'POPULAR_SEARCH_REQUEST',
      headers: 'plain',
      personal: true,
      // Names and ids are parallel lists.
      send: (api, { payload: { data } }) =>
        api.ask<Popular>(POST_POPULAR_SEARCH, data.param ?? [], { keepGaps: true }),
      // Somebody new may have no searches, and many may look for nothing.
      list: ({ data }) => data?.recentSearches ?? [],
      success: payload => ({ type: 'POPULAR_SEARCH_SUCCESS', payload }),
      error: 'POPULAR_SEARCH_ERROR',
    }),
    INSIGHTES_DATA_REQUEST: request({
      on: 'INSIGHTES_DATA_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data?: Articles }>(GET_INSIGHT_DATA),
      success: insightsData => ({ type: 'INSIGHTES_DATA_SUCCESS', payload: { insightsData } }),
      error: 'INSIGHTES_DATA_ERROR',
    }),
  },
});
