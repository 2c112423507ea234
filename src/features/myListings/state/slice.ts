import type { MyListing, SubUserRow } from '#/domain/myListings/records';
import type { OwnListingNews } from '#/features/results/state/results';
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
  /** The filter that the counts were asked for last, and the one that they are for. */
  countsAsked: '',
  countsHeld: '',

  subUserList: [] as SubUserRow[],
  subUserPage: -1,
  isSubUserFetching: false,
  isPaginatingSubUser: false,
  isPageFinishedSubUser: false,
  isSubUserPaginationError: false,
  subUserDataFail: false,
  StatusListingSuccessData: null as Expiring['data'] | null,
  /** What is known of changed listings, oldest first. The list tells it seconds later. */
  news: [] as OwnListingNews[],
};
/** These concern all pages: the home page shows how many listings expire soon, and the form changes one. */
const SHARED: readonly string[] = ['StatusListingSuccessData', 'news'] satisfies (keyof typeof initial)[];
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

    PROPERTY_LIST_COUNT_REQUEST: payload => ({
      ...counts.PROPERTY_LIST_COUNT_REQUEST(payload),
      countsAsked: JSON.stringify(payload.data.param),
    }),
    PROPERTY_LIST_COUNT_SUCCESS: (body, { countsAsked }) => ({
      ...counts.PROPERTY_LIST_COUNT_SUCCESS(body),
      propertyListCountSuccessData: body,
      countsHeld: countsAsked,
    }),
    // After a failed refresh the statuses stay. The counts of another filter would be wrong.
    PROPERTY_LIST_COUNT_ERROR: (failure, { countsAsked, countsHeld }) => ({
      ...counts.PROPERTY_LIST_COUNT_ERROR(failure),
      ...(countsAsked !== countsHeld && { propertyListCountSuccessData: null }),
    }),

    ...outcome('LISTING_STATUS_NOTIFICATION', {
      data: 'StatusListingSuccessData',
      from: 'data',
      // Its notice stands above the listings: they would move up and down again with each visit.
      keep: true,
    }),

    OWN_LISTING_CHANGED: (latest, { news }) => (latest.id ? { news: [...news, latest] } : undefined),
  },
  {
    personal: FIELDS,
    perSubject: FIELDS.filter(field => !SHARED.includes(field)),
  },
);
