import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import {
  listingBody,
  openRanges,
  pageOf,
  removeDefaultFilterInReq,
  type SearchFilters,
} from '#/domain/search/listingBody';
import type { Headers } from '#/services/headers';
import { consts } from '#/services/names/consts';
import { makeNetworkCall } from '#/services/network';

// What all lists of listings share: their question, their answer, and how it is asked.

/** The answer of every list of listings. */
export type ListAnswer = {
  status?: boolean;
  message?: string;
  data?: { properties?: ListingRecord[] | null; count?: number; contactDetails?: unknown };
};
export type Problem = { error: unknown } | undefined;

export type ListBody = Record<string, unknown> & { page?: number; project?: boolean | string };
/** What a request for a page carries. */
export type ListRequest = {
  headers: Headers;
  filterSelection: ListBody;
  filterSelectionNearBy: ListBody;
  /** Asks for a further page of nearby listings only. */
  paginateNearby: boolean;
  propertyCategory?: string;
};

export type ListArguments = {
  headers: Headers;
  filters?: SearchFilters;
  /** The first page is 0. */
  pageNumber?: number;
  paginateNearby?: boolean;
  /** Where nearby listings are looked for when no city is chosen. */
  locationCoordinate?: { lat?: Id; lon?: Id };
  propertyCategory?: string;
};

export const NEARBY_PAGE_SIZE = 10;

/** The two bodies of a list: the page itself, and the nearby listings that fill a thin one up. */
export function listRequest(
  { headers, filters = {}, pageNumber, paginateNearby = false, ...asked }: ListArguments,
  pageSize: number,
): ListRequest {
  const { isVerified, project, sortBy } = filters;
  const page = pageOf(pageNumber, pageSize, sortBy);
  const filterSelection = listingBody(filters, { ...page, isVerified, project });
  const { cityId, districtId, regionId }: ListBody = filterSelection;
  return {
    headers,
    filterSelection,
    filterSelectionNearBy: {
      ...listingBody({ ...filters, newSrpPage: true, selectedLocationList: undefined }),
      ...{ cityId, districtId, regionId, page: page.page, pageSize: NEARBY_PAGE_SIZE },
      nearbySearch: { distance: consts.NEARBY_SEARCH_RADIUS, location: asked.locationCoordinate },
    },
    paginateNearby,
    propertyCategory: asked.propertyCategory,
  };
}

/** What is asked, without the page: answers to an older question are dropped. */
export const questionOf = ({ filterSelection: { page: _, ...question }, propertyCategory }: ListRequest) => [
  propertyCategory,
  question,
];

export const post = <Body>(url: string, headers: Headers, data: unknown) =>
  makeNetworkCall<Body>({ url, method: 'POST', headers, data });

/** Sends a search, without ranges that leave nothing out. */
export const postSearch = <Body = ListAnswer>(url: string, headers: Headers, body: object) =>
  post<Body>(url, headers, removeDefaultFilterInReq(body as ListBody));
/** Sends a search with all its ranges. */
export const postWhole = <Body = ListAnswer>(url: string, headers: Headers, body: object) =>
  post<Body>(url, headers, openRanges(body as ListBody));
