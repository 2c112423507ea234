import type { MyListing, SubUserRow } from '#/domain/myListings/records';
import type { AppActions } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { outcome, slice } from '#/state/slice';
import type { Counts, Expiring } from './actions';

const initial = {
  ppItem: null as MyListing[] | null,
  /** The page requested last. */
  page: -1,
  isFetching: false,
  isPaginating: false,
  isPageFinished: false,
  isPaginationError: false,
  myPropertyDataFail: false,
  myPropertyDataErrorData: null as unknown,
  propertyListCountFail: false,
  propertyListCountSuccessData: null as Counts | null,

  subUserList: [] as SubUserRow[],
  subUserPage: -1,
  isSubUserFetching: false,
  isPaginatingSubUser: false,
  isPageFinishedSubUser: false,
  isSubUserPaginationError: false,
  subUserDataFail: false,
  StatusListingSuccessData: null as Expiring['data'] | null,
};
export type MyListingsState = typeof initial;
const FIELDS = Object.keys(initial) as (keyof MyListingsState)[];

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
    fail: 'myPropertyDataFail',
    error: 'myPropertyDataErrorData',
    more: 'isPaginating',
    moreFail: 'isPaginationError',
    ended: 'isPageFinished',
  },
  ({ myPostedData, page }: AppActions['MY_PP_LIST_SUCCESS']) => ({
    rows: myPostedData.data?.properties,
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
    fail: 'subUserDataFail',
    more: 'isPaginatingSubUser',
    moreFail: 'isSubUserPaginationError',
    ended: 'isPageFinishedSubUser',
  },
  ({ subUserList, page }: AppActions['PP_SUBUSER_LIST_SUCCESS']) => ({
    rows: subUserList.data?.rows,
    page,
  }),
  { asked },
);

const counts = outcome('PROPERTY_LIST_COUNT', { fail: 'propertyListCountFail' });

export const myPostedPropertyDataReducer = slice(
  initial,
  {
    // A first page always empties its list: it follows an action, and the old cards would offer outdated ones.
    ...listings,
    MY_PP_LIST_REQUEST: (payload, state) => ({
      ...listings.MY_PP_LIST_REQUEST(payload, state),
      ...(asked(payload) === 0 && { ppItem: [] }),
    }),
    ...subUsers,
    PP_SUBUSER_LIST_REQUEST: (payload, state) => ({
      ...subUsers.PP_SUBUSER_LIST_REQUEST(payload, state),
      ...(asked(payload) === 0 && { subUserList: [] }),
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

    ...outcome('LISTING_STATUS_NOTIFICATION', {
      data: 'StatusListingSuccessData',
      from: 'data',
    }),
  },
  {
    personal: FIELDS,
    // The home page shows the number of listings that expire soon.
    perSubject: FIELDS.filter(field => field !== 'StatusListingSuccessData'),
  },
);
