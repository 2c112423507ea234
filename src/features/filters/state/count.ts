import { listingBody, type SearchFilters } from '#/domain/search/listingBody';
import { type ListAnswer, type ListBody, type Problem, postSearch } from '#/features/listings/state/lists';
import { searchUrl } from '#/features/search/state/projects';
import { PROPERTIES_FILTER_URL_V5 } from '#/services/endpoints/listings';
import { consts } from '#/services/names/consts';
import { type AppState, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

declare module '#/state/actions' {
  interface AppActions {
    /** Asks how many listings a choice that is not applied yet would find. */
    PROPERTY_FILTER_REQUEST: { data: { filterSelection: ListBody } };
    PROPERTY_FILTER_SUCCESS: { filterData: ListAnswer; isVerifiedSrp: boolean };
    PROPERTY_FILTER_ERROR: Problem;
    PROPERTY_FILTER_NETWORK_ERROR: Problem;
    VERIFIED_PROPERTY_FLAG: VerifiedAlone;
  }
  interface AppState {
    filterReducer: CountState;
  }
}

/** Only verified listings are wanted: among the results, and among the projects. */
type VerifiedAlone = { isVerifiedSRP?: boolean | null; isVerifiedProjectSRP?: boolean | null };
export type CountState = VerifiedAlone & {
  isFetching: boolean;
  /** How many listings the choice finds. */
  propertiesCount?: number;
};

const count = outcome(
  {
    request: 'PROPERTY_FILTER_REQUEST',
    success: 'PROPERTY_FILTER_SUCCESS',
    error: 'PROPERTY_FILTER_ERROR',
    network: 'PROPERTY_FILTER_NETWORK_ERROR',
  },
  { busy: 'isFetching' },
);

export const filterReducer = slice(
  { isFetching: false } as CountState,
  {
    ...count,
    PROPERTY_FILTER_SUCCESS: payload => ({
      ...count.PROPERTY_FILTER_SUCCESS(payload),
      propertiesCount: payload.filterData.data?.count,
    }),
    VERIFIED_PROPERTY_FLAG: payload => payload,
    USER_FILTER_RESET: () => ({ isVerifiedProjectSRP: null }),
    SRP_USER_FILTER_RESET: () => ({ isVerifiedSRP: null }),
  },
  { transient: ['isFetching', 'propertiesCount'] },
);

export const fetchFilterProperties = ({ filters = {} }: { filters?: SearchFilters & { type?: string } }) => {
  const { isVerified, project, type } = filters;
  const view = consts.LIST_VIEW_MOBILE;
  const tail = { view, includeSelectedDistrictIdCount: true, isVerified, project, type };
  const filterSelection: ListBody = listingBody(filters, tail);
  return { type: 'PROPERTY_FILTER_REQUEST', payload: { data: { filterSelection } } } as const;
};
export const setVerifiedFilterAction = plainAction('VERIFIED_PROPERTY_FLAG');

const VERIFIED = { results: 'isVerifiedSRP', projects: 'isVerifiedProjectSRP' } as const;
export const setVerified = (copy: keyof typeof VERIFIED, isVerified: boolean | null) =>
  setVerifiedFilterAction({ [VERIFIED[copy]]: isVerified });
/** Whether a search is for verified listings alone; null, which is not sent, where any will do. */
export const verifiedIn = (state: AppState, copy: keyof typeof VERIFIED) =>
  state.filterReducer[VERIFIED[copy]] || null;

export const filterSaga = watch({
  every: {
    PROPERTY_FILTER_REQUEST: request<'PROPERTY_FILTER_REQUEST', ListAnswer>({
      on: 'PROPERTY_FILTER_REQUEST',
      headers: 'plain',
      about: ({ payload: { data } }) => data.filterSelection,
      send: (api, { payload: { data } }) =>
        postSearch(api, searchUrl(data.filterSelection, PROPERTIES_FILTER_URL_V5), data.filterSelection),
      success: (filterData, { payload: { data } }) => ({
        type: 'PROPERTY_FILTER_SUCCESS',
        payload: { filterData, isVerifiedSrp: Boolean(data.filterSelection.isVerified) },
      }),
      error: 'PROPERTY_FILTER_ERROR',
      network: 'PROPERTY_FILTER_NETWORK_ERROR',
    }),
  },
});
