import { put, select } from 'redux-saga/effects';
import type { AuctionProperty } from '#/domain/auction/property';
import type { AuctionRecord, Bid } from '#/domain/auction/records';
import type { Gallery } from '#/domain/listing/detailRecord';
import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_DETAILS_URL,
  AUCTION_HISTORY_URL,
  AUCTION_SPECIFIC_DATA_URL,
  AUCTION_SPECIFIC_PROPERTIES,
  NOTIFY_AUCTION__URL,
  PLACE_BID_URL,
} from '#/services/endpoints/auctions';
import { bare } from '#/services/names/words';
import { SOON } from '#/services/network';
import { request, watch } from '#/state/request';
import { type Answered, getAuctionSpecificData, selectOpenAuction } from './open';

/** How the back end says that it knows no such auction. */
const NOT_FOUND = ['Auction not found', 'المزاد غير موجود'].map(bare);

const path = (url: string, id: unknown) => url + encodeURIComponent(String(id));
const fresh = { noCache: true };
const ofThePage = { accept: 'both', perSubject: true } as const;
const notFound = (body?: Answered<unknown>) => ({
  auctionApiCallStatusFailed: NOT_FOUND.includes(bare(String(body?.message ?? ''))),
});

type Details = AuctionRecord & {
  gallery?: Pick<Gallery, 'images' | 'videos'>;
  zaruvaAuctionGroupInfo?: AuctionRecord['zaruvaAuctionInfo'];
};

export const auctionDetailSaga = watch({
  every: {
    GET_AUCTION_DETAILS: request({
      ...ofThePage,
      on: 'GET_AUCTION_DETAILS',
      send: (api, { payload }) =>
        api.get<Answered<Details>>(path(AUCTION_DETAILS_URL, payload.auctionId), fresh),
      success: ({ data = {} }) => {
        const { gallery = {}, zaruvaAuctionGroupInfo: zaruvaAuctionInfo, ...auction } = data;
        const brochure = zaruvaAuctionInfo?.groupGallery?.brochure;
        const media: Gallery = {
          images: gallery.images,
          ...(gallery.videos?.data?.length && { videos: gallery.videos }),
          ...(brochure && { brochure }),
        };
        return {
          type: 'GET_AUCTION_DETAILS_SUCCESS',
          payload: {
            auctionDetailsData: { ...auction, ...(zaruvaAuctionInfo && { zaruvaAuctionInfo }) },
            gallery: media,
          },
        };
      },
      error: 'GET_AUCTION_DETAILS_ERROR',
      errorFields: notFound,
    }),
    GET_AUCTION_BIDDING_PANEL_DATA: request({
      ...ofThePage,
      on: 'GET_AUCTION_BIDDING_PANEL_DATA',
      send: (api, { payload }) =>
        api.get<Answered<AuctionRecord>>(path(AUCTION_BIDDING_PANEL_URL, payload.auctionId), fresh),
      success: ({ data: biddingPanelData = {} }) => ({
        type: 'GET_AUCTION_BIDDING_PANEL_DATA_SUCCESS',
        payload: { biddingPanelData },
      }),
      error: 'GET_AUCTION_BIDDING_PANEL_DATA_ERROR',
    }),
    GET_AUCTION_SPECIFIC_PROPERTIES: request({
      ...ofThePage,
      on: 'GET_AUCTION_SPECIFIC_PROPERTIES',
      send: (api, { payload }) =>
        api.get<Answered<AuctionProperty>>(path(AUCTION_SPECIFIC_PROPERTIES, payload.auctionId), fresh),
      success: ({ data = {} as AuctionProperty }) => ({
        type: 'GET_AUCTION_SPECIFIC_PROPERTIES_SUCCESS',
        payload: { auctionSpecificProperties: data },
      }),
      error: 'GET_AUCTION_SPECIFIC_PROPERTIES_ERROR',
    }),

    AUCTION_SPECIFIC_DATA_REQUEST: request({
      ...ofThePage,
      on: 'AUCTION_SPECIFIC_DATA_REQUEST',
      send: (api, { payload }) =>
        api.get<Answered<AuctionRecord>>(path(AUCTION_SPECIFIC_DATA_URL, payload.data.auctionId), fresh),
      success: ({ data: resData = {} }) => ({ type: 'AUCTION_SPECIFIC_DATA_SUCCESS', payload: { resData } }),
      error: 'AUCTION_SPECIFIC_DATA_ERROR',
      errorFields: notFound,
    }),
    AUCTION_HISTORY_REQUEST: request({
      on: 'AUCTION_HISTORY_REQUEST',
      perSubject: true,
      send: (api, { payload }) =>
        api.ask<Answered<{ bids?: Bid[] }>>(AUCTION_HISTORY_URL, payload.data.paramsData, fresh),
      list: 'bids',
      success: ({ data = {} }) => ({
        type: 'AUCTION_HISTORY_SUCCESS',
        payload: { auctionHistoryData: { data } },
      }),
    }),
    AUCTION_HISTORY_LIST_REQUEST: request({
      on: 'AUCTION_HISTORY_LIST_REQUEST',
      perSubject: true,
      about: ({ payload }) => payload.data.paramsData.auctionId,
      send: (api, { payload }) => {
        const { page: _, ...query } = payload.data.paramsData;
        return api.ask<Answered<{ bids?: Bid[] }>>(AUCTION_HISTORY_URL, query, fresh);
      },
      list: 'bids',
      success: ({ data = {} }, { payload }) => ({
        type: 'AUCTION_HISTORY_LIST_SUCCESS',
        payload: { auctionHistoryListData: data, page: payload.data.paramsData.page },
      }),
      error: 'AUCTION_HISTORY_LIST_ERROR',
    }),
    AUCTION_NOTIFY_REQUEST: request({
      ...ofThePage,
      on: 'AUCTION_NOTIFY_REQUEST',
      personal: true,
      errorText: 'always',
      send: (api, { payload }) => api.post(NOTIFY_AUCTION__URL, payload.data.auctionNotifyData),
      success: auctionNotifyData => ({ type: 'AUCTION_NOTIFY_SUCCESS', payload: { auctionNotifyData } }),
    }),
    AUNCTION_PLACE_BID_REQUEST: request({
      ...ofThePage,
      on: 'AUNCTION_PLACE_BID_REQUEST',
      personal: true,
      // The auction goes on meanwhile, and tells whether a bid without an answer stands.
      send: (api, { payload }) =>
        api.post<Answered<object> | undefined>(PLACE_BID_URL, payload.data.paramsData, SOON),
      success: (body, { payload }) => ({
        type: 'AUNCTION_PLACE_BID_SUCCESS',
        payload: { resData: { ...body?.data, placeBidAmount: payload.data.paramsData.amount } },
      }),
      error: 'AUNCTION_PLACE_BID_FAIL',
    }),
    /** A refused bid means that the page was behind. */
    *AUNCTION_PLACE_BID_FAIL() {
      const { openAuction } = (yield select(selectOpenAuction)) as ReturnType<typeof selectOpenAuction>;
      if (openAuction !== null) yield put(getAuctionSpecificData({ auctionId: openAuction }));
    },
  },
});
