import type { MyListing, SubUserRow } from '#/domain/myListings/records';
import type { AppActions } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { outcome, slice } from '#/state/slice';
import type { Counts, Expiring, Refreshed } from './actions';

const initial = {
  ppItem: null as MyListing[] | null,
  /** The page requested last. */
  page: -1,
  isFetching: false,
  isPaginating: false,
  isPageFinished: false,
  isPaginationError: false,
  myPropertyDataSuccess: false,
  myPropertyDataFail: false,
  myPropertyDataErrorData: null as unknown,

  propertyListCount: false,
  propertyListCountSuccess: false,
  propertyListCountFail: false,
  propertyListCountErrorData: null as unknown,
  propertyListCountSuccessData: null as Counts | null,

  subUserList: [] as SubUserRow[],
  subUserPage: -1,
  isSubUserFetching: false,
  isPaginatingSubUser: false,
  isPageFinishedSubUser: false,
  isSubUserPaginationError: false,
  subUserDataSuccess: false,
  subUserDataFail: false,
  subUserDataErrorData: null as unknown,

  isAssigningSubuser: false,
  assignSuccess: false,
  assignDataFail: false,
  assignErrorData: null as unknown,
  assignDataSuccess: null as unknown,

  ppStatusChanging: false,
  ppStatusChangedSuccess: false,
  ppStatusChangedFail: false,
  ppStatusChangedErrorData: null as unknown,
  ppStatusChangedSuccessData: null as unknown,

  ppMarkPropertyFetching: false,
  ppMarkPropertySuccess: false,
  ppMarkPropertyError: false,

  StatusListing: false,
  StatusListingSuccess: false,
  StatusListingFail: false,
  StatusListingErrorData: null as unknown,
  StatusListingSuccessData: null as Expiring['data'] | null,

  listingRefreshProperty: false,
  listingRefreshPropertySuccess: false,
  listingRefreshPropertyFail: false,
  listingRefreshPropertyErrorData: null as unknown,
  listingRefreshPropertySuccessData: null as Refreshed | null,
};
export type MyListingsState = typeof initial;

declare module '#/state/actions' {
  interface AppState {
    myPostedPropertyDataReducer: MyListingsState;
  }
}

const asked = ({ data }: { data: { param: { page: number } } }) => data.param.page;

const listings = pagedCases(
  'MY_PP_LIST',
  {
    rows: 'ppItem',
    page: 'page',
    busy: 'isFetching',
    ok: 'myPropertyDataSuccess',
    fail: 'myPropertyDataFail',
    error: 'myPropertyDataErrorData',
    more: 'isPaginating',
    moreFail: 'isPaginationError',
    ended: 'isPageFinished',
  },
  ({ myPostedData, page }: AppActions['MY_PP_LIST_SUCCESS']) => ({
    rows: myPostedData.data?.properties ?? [],
    page,
  }),
  { asked, unique: (listing: MyListing) => String(listing.id ?? JSON.stringify(listing)) },
);

const subUsers = pagedCases(
  'PP_SUBUSER_LIST',
  {
    rows: 'subUserList',
    page: 'subUserPage',
    busy: 'isSubUserFetching',
    ok: 'subUserDataSuccess',
    fail: 'subUserDataFail',
    error: 'subUserDataErrorData',
    more: 'isPaginatingSubUser',
    moreFail: 'isSubUserPaginationError',
    ended: 'isPageFinishedSubUser',
  },
  ({ subUserList, page }: AppActions['PP_SUBUSER_LIST_SUCCESS']) => ({
    rows: subUserList.data?.rows ?? [],
    page,
  }),
  { asked },
);

const counts = outcome('PROPERTY_LIST_COUNT', {
  busy: 'propertyListCount',
  ok: 'propertyListCountSuccess',
  fail: 'propertyListCountFail',
  error: 'propertyListCountErrorData',
});

export const myPostedPropertyDataReducer = slice(
  initial,
  {
    // A first page always empties its list: it follows an action, and the old cards would offer outdated ones.
    ...listings,
    MY_PP_LIST_REQUEST: (payload, state) => ({
      ...listings.MY_PP_LIST_REQUEST(payload, state),
      ...(asked(payload) === 0 && { ppItem: [], isPaginating: false, isPaginationError: false }),
    }),
    ...subUsers,
    PP_SUBUSER_LIST_REQUEST: (payload, state) => ({
      ...subUsers.PP_SUBUSER_LIST_REQUEST(payload, state),
      ...(asked(payload) === 0 && {
        subUserList: [],
        isPaginatingSubUser: false,
        isSubUserPaginationError: false,
      }),
    }),

    ...counts,
    PROPERTY_LIST_COUNT_SUCCESS: body => ({
      ...counts.PROPERTY_LIST_COUNT_SUCCESS(body),
      propertyListCountSuccessData: body,
    }),
    PROPERTY_LIST_COUNT_ERROR: failure => ({
      ...counts.PROPERTY_LIST_COUNT_ERROR(failure),
      propertyListCountSuccessData: null,
    }),

    ...outcome('PP_ASSIGN_SUBUSER_LIST', {
      busy: 'isAssigningSubuser',
      ok: 'assignSuccess',
      fail: 'assignDataFail',
      error: 'assignErrorData',
      data: 'assignDataSuccess',
      from: 'data',
    }),
    ...outcome('PP_ACTIVE_DEACTIVE_PROPERTY', {
      busy: 'ppStatusChanging',
      ok: 'ppStatusChangedSuccess',
      fail: 'ppStatusChangedFail',
      error: 'ppStatusChangedErrorData',
      data: 'ppStatusChangedSuccessData',
      from: 'data',
    }),
    MY_PP_LIST_RESET: () => ({ assignSuccess: false, ppStatusChangedSuccess: false }),

    ...outcome('PP_MARK_PROPERTY_SOLD_RENTED', {
      busy: 'ppMarkPropertyFetching',
      ok: 'ppMarkPropertySuccess',
      fail: 'ppMarkPropertyError',
    }),
    PP_MARK_PROPERTY_SOLD_RENTED_RESET: () => ({
      ppMarkPropertyFetching: false,
      ppMarkPropertySuccess: false,
      ppMarkPropertyError: false,
    }),

    ...outcome('LISTING_STATUS_NOTIFICATION', {
      busy: 'StatusListing',
      ok: 'StatusListingSuccess',
      fail: 'StatusListingFail',
      error: 'StatusListingErrorData',
      data: 'StatusListingSuccessData',
      from: 'data',
    }),

    ...outcome('LISTING_REFRESH_PROPERTY', {
      busy: 'listingRefreshProperty',
      ok: 'listingRefreshPropertySuccess',
      fail: 'listingRefreshPropertyFail',
      error: 'listingRefreshPropertyErrorData',
      data: 'listingRefreshPropertySuccessData',
      from: 'data',
    }),
  },
  { personal: Object.keys(initial) as (keyof MyListingsState)[] },
);
