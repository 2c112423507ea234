import { isForProjects, listingBody, pageOf, type SearchFilters } from '#/domain/search/listingBody';
import { type ListAnswer, type ListBody, type Problem, postSearch } from '#/features/listings/state/lists';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6 } from '#/services/endpoints/listings';
import type { ActionOf, ActionType, AnswerOf, AppAction } from '#/state/actions';
import { type RequestRow, request, watch } from '#/state/request';

/** A list of the home page, for somebody who is new or who comes back. */
type Ask = {
  data: { filterSelection: ListBody; isReturningUser: boolean; isResetData: boolean };
};
type Projects = { projectListData: ListAnswer; isReturningUser: boolean };
type Homes = { propListData: ListAnswer; isReturningUser: boolean };

declare module '#/state/actions' {
  interface AppActions {
    PROJ_RETURN_LIST_REQUEST: Ask;
    PROJ_RETURN_LIST_SUCCESS: Projects;
    PROJ_RETURN_LIST_ERROR: Problem;
    PROJ_NEW_LIST_REQUEST: Ask;
    PROJ_NEW_LIST_SUCCESS: Projects;
    PROJ_NEW_LIST_ERROR: Problem;
    PROP_RETURN_HOME_LIST_REQUEST: Ask;
    PROP_RETURN_HOME_LIST_SUCCESS: Homes;
    PROP_RETURN_HOME_LIST_ERROR: Problem;
    PROP_NEW_HOME_LIST_REQUEST: Ask;
    PROP_NEW_HOME_LIST_SUCCESS: Homes;
    PROP_NEW_HOME_LIST_ERROR: Problem;
  }
}

type Arguments = {
  filters?: SearchFilters & { properties?: unknown; type?: string };
  pageNumber?: number;
  isReturningUser?: boolean;
  /** Empties the list before the answer arrives. */
  isResetData?: boolean;
};
const PAGE_SIZE = 10;

/** The request for one of the home page's lists; the city travels as text there. */
const homeRequest =
  <Back extends ActionType, New extends ActionType>(
    back: Back,
    fresh: New,
    tail: (filters: Arguments['filters']) => object,
  ) =>
  ({ filters = {}, pageNumber, isReturningUser = false, isResetData = false }: Arguments) => {
    const body: ListBody = listingBody(filters);
    const filterSelection = {
      ...body,
      ...(body.cityId !== undefined && { cityId: String(body.cityId) }),
      ...pageOf(pageNumber, PAGE_SIZE, filters.sortBy),
      isVerified: filters.isVerified,
      ...tail(filters),
    };
    return {
      type: isReturningUser ? back : fresh,
      payload: { data: { filterSelection, isReturningUser, isResetData } },
    } as unknown as ActionOf<Back | New>;
  };

export const fetchReturnPropHomeListData = homeRequest(
  'PROP_RETURN_HOME_LIST_REQUEST',
  'PROP_NEW_HOME_LIST_REQUEST',
  (filters = {}) => ({ properties: filters.properties }),
);
/** Projects are shown for the whole city, and asked for by category. */
export const fetchProjectListData = homeRequest(
  'PROJ_RETURN_LIST_REQUEST',
  'PROJ_NEW_LIST_REQUEST',
  ({ project, type } = {}) => ({ districtId: [], project, type }),
);

type List = 'PROJ_RETURN_LIST' | 'PROJ_NEW_LIST' | 'PROP_RETURN_HOME_LIST' | 'PROP_NEW_HOME_LIST';

/** The four lists differ in their names alone. */
const homeList = <L extends List>(list: L, key: keyof Projects | keyof Homes) => {
  const row: RequestRow<'PROJ_NEW_LIST_REQUEST', ListAnswer> = {
    on: `${list}_REQUEST` as never,
    headers: 'plain',
    // These follow the person's own searches.
    personal: list.includes('RETURN'),
    about: ({ payload: { data } }) => data.filterSelection,
    send: (api, { payload: { data } }) => {
      const url = isForProjects(data.filterSelection) ? PROPERTIES_FILTER_URL : PROPERTIES_FILTER_URL_V6;
      return postSearch(api, url, data.filterSelection);
    },
    list: 'properties',
    success: (answer, { payload: { data } }) =>
      ({
        type: `${list}_SUCCESS`,
        payload: { [key]: answer, isReturningUser: data.isReturningUser },
      }) as unknown as AppAction,
    error: `${list}_ERROR`,
  };
  return request(row as unknown as RequestRow<`${L}_REQUEST`, AnswerOf<`${L}_REQUEST`>>);
};

/** The home page keeps the answers; only the newest request of each list counts. */
export const homeListSaga = watch({
  latest: {
    PROJ_RETURN_LIST_REQUEST: homeList('PROJ_RETURN_LIST', 'projectListData'),
    PROJ_NEW_LIST_REQUEST: homeList('PROJ_NEW_LIST', 'projectListData'),
    PROP_RETURN_HOME_LIST_REQUEST: homeList('PROP_RETURN_HOME_LIST', 'propListData'),
    PROP_NEW_HOME_LIST_REQUEST: homeList('PROP_NEW_HOME_LIST', 'propListData'),
  },
});
