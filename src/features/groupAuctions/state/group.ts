import {
  type AssetBid,
  type AssetExtension,
  type ClosedAsset,
  type GroupEdit,
  type GroupRecord,
  type GroupStatus,
  type GroupTimes,
  getStateForGdpAssetCount,
  getStateForGdpAssetExtended,
  getStateForGdpAuctionStatus,
  getStateForGdpEdit,
  getStateForGdpExtension,
  getStateForGdpStatus,
  getStateForUpdatedGDPAsset,
  groupAsListing,
  named,
  type OpenGroup,
} from '#/domain/auction/groups';
import { type BiddingId, type GroupAsset, type GroupNumber, holdRejected } from '#/domain/auction/records';
import type { Answered } from '#/features/auctions/state/open';
import { detailReceived, fetchPropertyDetail } from '#/features/listings/state/detail/actions';
import { GROUP_AUCTION_PROPERTIES_URL } from '#/services/endpoints/auctions';
import { AUCTION_GROUP_DETAIL_URL } from '#/services/endpoints/detail';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type Problem = { error: unknown } | undefined;
/** `pageSize` is larger than usual when all assets that are held load again at once. */
export type AssetQuery = { groupId: GroupNumber; page: number; pageSize: number };
type Assets = { properties?: GroupAsset[]; count?: number };

export type GroupState = OpenGroup & {
  groupPropertiesCount: number;
  isGroupFetching: boolean;
  groupPropertieslFail: boolean;
  isPaginating: boolean;
  isPaginationError: boolean;
  isPageFinished: boolean;
  page: number;
};

declare module '#/state/actions' {
  interface AppActions {
    GROUP_AUCTION_DETAIL_REQUEST: { data: { auctionId: GroupNumber } };
    GROUP_AUCTION_DETAIL_SUCCESS: { groupAuctionDetailData: GroupRecord };
    GROUP_PROPERTIES_REQUEST: { data: { param: AssetQuery } };
    GROUP_PROPERTIES_SUCCESS: { groupProperties: Assets; page: number };
    GROUP_PROPERTIES_ERROR: Problem;

    // Told by the group's room.
    UPDATE_GDP_STATUS: GroupStatus;
    UPDATE_GDP_DATA_ON_EXTENSION: GroupTimes;
    UPDATE_GDP_AUCTION_STATUS: readonly ClosedAsset[];
    UPDATE_GROUP_ASSET_EDIT_STATUS: GroupEdit;
    UPDATE_EXTENDED_ASSET: AssetExtension;
    UPDATE_BID_DETAILS: AssetBid;
    /** The person has followed an asset, or does so no longer; `isFollowing` tells what was before. */
    UPDATE_GDP_ASSET_COUNT: { auctionId: BiddingId; isFollowing: boolean };
  }
  interface AppState {
    groupAuctionDetailReducer: GroupState;
  }
}

const initial: GroupState = {
  groupAuctionDetailData: null,
  groupPropertiesData: [],
  groupPropertiesCount: 0,
  isGroupFetching: false,
  groupPropertieslFail: false,
  isPaginating: false,
  isPaginationError: false,
  isPageFinished: false,
  page: 0,
};

const pages = pagedCases(
  'GROUP_PROPERTIES',
  {
    rows: 'groupPropertiesData',
    total: 'groupPropertiesCount',
    busy: 'isGroupFetching',
    fail: 'groupPropertieslFail',
    more: 'isPaginating',
    moreFail: 'isPaginationError',
    ended: 'isPageFinished',
    page: 'page',
  },
  ({ groupProperties: { properties, count }, page }: { groupProperties: Assets; page: number }) => ({
    rows: properties?.map(holdRejected),
    total: count,
    page,
  }),
  {
    unique: ({ auctionId }: GroupAsset) => auctionId,
    asked: ({ data }: { data: { param: Partial<AssetQuery> } }) => data.param.page,
  },
);

export const groupAuctionDetailReducer = slice(
  initial,
  {
    GROUP_AUCTION_DETAIL_SUCCESS: ({ groupAuctionDetailData }) => ({
      groupAuctionDetailData: { data: holdRejected(groupAuctionDetailData) },
    }),

    ...pages,
    // The same assets again are a refresh, however many of them are asked for at once.
    GROUP_PROPERTIES_REQUEST: ({ data: { param } }, state) =>
      pages.GROUP_PROPERTIES_REQUEST({ data: { param: { ...param, pageSize: 0 } } }, state),
    GROUP_PROPERTIES_SUCCESS: (payload, state) => ({
      ...pages.GROUP_PROPERTIES_SUCCESS(payload, state),
      // The first page counts all assets; later ones need not.
      ...(payload.page > 0 && { groupPropertiesCount: state.groupPropertiesCount }),
    }),

    UPDATE_GDP_STATUS: (event, state) => getStateForGdpStatus(state, event),
    UPDATE_GDP_DATA_ON_EXTENSION: (event, state) => getStateForGdpExtension(state, event),
    UPDATE_GDP_AUCTION_STATUS: (closed, state) => getStateForGdpAuctionStatus(state, closed),
    UPDATE_GROUP_ASSET_EDIT_STATUS: (event, state) => getStateForGdpEdit(state, event),
    UPDATE_EXTENDED_ASSET: (event, state) => getStateForGdpAssetExtended(state, event),
    UPDATE_BID_DETAILS: (event, state) => getStateForUpdatedGDPAsset(state, event),
    UPDATE_GDP_ASSET_COUNT: (follow, state) => getStateForGdpAssetCount(state, follow),
  },
  // An asset tells whether the person is registered for it.
  { perSubject: true, personal: ['groupPropertiesData'] },
);

export const fetchAuctionGroupDetail = dataAction('GROUP_AUCTION_DETAIL_REQUEST');
export const fetchGroupProperties = dataAction('GROUP_PROPERTIES_REQUEST');
export const updateGDPStatus = plainAction('UPDATE_GDP_STATUS');
export const updateGDPDataOnExtension = plainAction('UPDATE_GDP_DATA_ON_EXTENSION');
export const updateGDPAuctionStatus = plainAction('UPDATE_GDP_AUCTION_STATUS');
export const updateGroupAssetEditStatus = plainAction('UPDATE_GROUP_ASSET_EDIT_STATUS');
export const updateExtendedAsset = plainAction('UPDATE_EXTENDED_ASSET');
export const updateGDPBidDetails = plainAction('UPDATE_BID_DETAILS');
export const updateGDPAssetCount = plainAction('UPDATE_GDP_ASSET_COUNT');

export const selectGroup = (state: AppState): GroupState => state.groupAuctionDetailReducer;

export const groupAuctionSaga = watch({
  every: {
    GROUP_AUCTION_DETAIL_REQUEST: request({
      on: 'GROUP_AUCTION_DETAIL_REQUEST',
      accept: 'unrefused',
      continues: fetchPropertyDetail.type,
      about: ({ payload }) => String(payload.data.auctionId),
      perSubject: true,
      send: (api, { payload }) =>
        api.get<Answered<GroupRecord>>(
          AUCTION_GROUP_DETAIL_URL + encodeURIComponent(String(payload.data.auctionId)),
          { noCache: true },
        ),
      success({ data }) {
        if (!data) return [];
        const group = named(data);
        return [
          { type: 'GROUP_AUCTION_DETAIL_SUCCESS', payload: { groupAuctionDetailData: group } },
          detailReceived({ propertyDetailData: { status: true, data: groupAsListing(group) } }),
        ];
      },
    }),
    GROUP_PROPERTIES_REQUEST: request({
      on: 'GROUP_PROPERTIES_REQUEST',
      about: ({ payload }) => payload.data.param.groupId,
      perSubject: true,
      send: (api, { payload }) => api.ask<Answered<Assets>>(GROUP_AUCTION_PROPERTIES_URL, payload.data.param),
      list: 'properties',
      success: ({ data = {} }, { payload }) => ({
        type: 'GROUP_PROPERTIES_SUCCESS',
        payload: { groupProperties: data, page: payload.data.param.page },
      }),
      error: 'GROUP_PROPERTIES_ERROR',
      personal: true,
    }),
  },
});
