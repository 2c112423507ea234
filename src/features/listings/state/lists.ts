import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import {
  listingBody,
  pageOf,
  removeDefaultFilterInReq,
  type SearchFilters,
} from '#/domain/search/listingBody';
import { consts } from '#/services/names/consts';
import type { Api, CallOptions } from '#/state/api';

// What all lists of listings share: their question, their answer, and how it is asked.

/** The answer of every list of listings. */
export type ListAnswer = {
  status?: boolean;
  message?: string;
  data?: { properties?: ListingRecord[] | null; count?: number; contactDetails?: unknown };
};
export type Problem = { error: unknown } | undefined;

export type ListBody = Record<string, unknown> & {
  page?: number;
  pageSize?: number;
  project?: boolean | string;
};
/** What a request for a page carries. */
export type ListRequest = {
  filterSelection: ListBody;
  filterSelectionNearBy: ListBody;
  /** Asks for a further page of nearby listings only. */
  paginateNearby: boolean;
};

export type ListArguments = {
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
  { filters = {}, pageNumber, paginateNearby = false, ...asked }: ListArguments,
  pageSize: number,
): ListRequest {
  const { isVerified, project, sortBy } = filters;
  const page = pageOf(pageNumber, pageSize, sortBy);
  const type = asked.propertyCategory || consts.RESIDENTIAL;
  const filterSelection = listingBody(filters, { ...page, isVerified, project, type });
  const { cityId, districtId, regionId }: ListBody = filterSelection;
  return {
    filterSelection,
    filterSelectionNearBy: {
      ...listingBody({ ...filters, newSrpPage: true, selectedLocationList: undefined }),
      cityId,
      districtId,
      regionId,
      page: page.page,
      pageSize: NEARBY_PAGE_SIZE,
      nearbySearch: { distance: consts.NEARBY_SEARCH_RADIUS, location: asked.locationCoordinate },
      ...(isVerified && { isVerified }),
      type,
    },
    paginateNearby,
  };
}

/** What is asked, without the page: answers to an older question are dropped. */
export const questionOf = ({ filterSelection: { page: _, ...question } }: ListRequest) => question;

/** Sends a search, without ranges that leave nothing out. */
export const postSearch = <Body = ListAnswer>(api: Api, url: string, body: object, options?: CallOptions) =>
  api.ask<Body>(url, removeDefaultFilterInReq(body as ListBody), options);
