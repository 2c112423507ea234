import type {
  Assignment,
  ListingFilter,
  ListingQuery,
  MyListing,
  StatusChange,
  SubUserQuery,
  SubUserRow,
  TabHeaderEntry,
} from '#/domain/myListings/records';
import type { Failure } from '#/state/actions';
import { dataAction, plainAction } from '#/state/actions';

export type Body<Data = unknown> = { status?: boolean; message?: string; data?: Data };
export type ListingPage = Body<{ properties?: MyListing[] }>;
export type SubUserPage = Body<{ rows?: SubUserRow[] }>;
export type Counts = Body<TabHeaderEntry[]>;
export type Expiring = Body<{ count?: number }>;
/** `isExpired`: the listing could not be refreshed. */
export type Refreshed = Body<{ isExpired?: boolean }>;

type Sent<Param> = { data: { param: Param } };

declare module '#/state/actions' {
  interface AppActions {
    MY_PP_LIST_REQUEST: Sent<ListingQuery>;
    MY_PP_LIST_SUCCESS: { myPostedData: ListingPage; page: number };
    MY_PP_LIST_ERROR: Failure;
    PROPERTY_LIST_COUNT_REQUEST: Sent<ListingFilter>;
    PROPERTY_LIST_COUNT_SUCCESS: Counts;
    PROPERTY_LIST_COUNT_ERROR: Failure;
    PP_SUBUSER_LIST_REQUEST: Sent<SubUserQuery>;
    PP_SUBUSER_LIST_SUCCESS: { subUserList: SubUserPage; page: number };
    PP_SUBUSER_LIST_ERROR: Failure;
    PP_ASSIGN_SUBUSER_LIST_REQUEST: Sent<Assignment>;
    PP_ACTIVE_DEACTIVE_PROPERTY_REQUEST: Sent<StatusChange>;
    PP_MARK_PROPERTY_SOLD_RENTED_REQUEST: Sent<{ id: string }>;
    LISTING_STATUS_NOTIFICATION_REQUEST: undefined;
    LISTING_STATUS_NOTIFICATION_SUCCESS: Expiring;
    LISTING_STATUS_NOTIFICATION_ERROR: Failure;
    LISTING_REFRESH_PROPERTY_REQUEST: Sent<{ postPropertyId: string }>;
  }
  interface AppAnswers {
    PP_ACTIVE_DEACTIVE_PROPERTY_REQUEST: Body;
    LISTING_REFRESH_PROPERTY_REQUEST: Refreshed;
  }
}

export const fetchMyPostedProperties = dataAction('MY_PP_LIST_REQUEST');
export const fetchMyPostedPropertiesCount = dataAction('PROPERTY_LIST_COUNT_REQUEST');
export const fetchSubuserList = dataAction('PP_SUBUSER_LIST_REQUEST');
export const assignPropertyToSubUser = dataAction('PP_ASSIGN_SUBUSER_LIST_REQUEST');
export const activateDetactivateProperty = dataAction('PP_ACTIVE_DEACTIVE_PROPERTY_REQUEST');
export const markPropertySoldOrRented = dataAction('PP_MARK_PROPERTY_SOLD_RENTED_REQUEST');
/** Asks how many listings expire soon. */
export const statusListingDashBoard = plainAction('LISTING_STATUS_NOTIFICATION_REQUEST');
export const listingRefreshProperty = dataAction('LISTING_REFRESH_PROPERTY_REQUEST');
