import { latestMoment } from '#/domain/auction/auction';
import { type AuctionItem, holdRejected, ownItem } from '#/domain/auction/records';
import type { BannerCard } from '#/domain/content/banners';
import type { Questions } from '#/features/wallet/state/content';
import {
  AUCTION_BANNER_STRAPI_URL,
  AUCTION_COUNT,
  AUCTION_FAQ_STRAPI_URL,
  AUCTION_TIME,
  AUCTION_URL,
  AUCTION_ZARUVA_CONTACT_US_URL,
  FOLLOWED_AUCTIONS,
  SOCKET_LOGGING,
} from '#/services/endpoints/auctions';
import { getUniqueIdInfo } from '#/services/headers';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { pagedCases, pagedFields } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import type { Answered } from './open';

type Problem = { error: unknown } | undefined;
/** An entry of managed content; what its fields mean depends on `entity_name`. */
export type AuctionEntry = {
  id?: string | number;
  entity_group?: string;
  entity_name?: string;
  entity_value?: string;
  entity_exfield1?: string;
  entity_exfield2?: string;
  is_active?: boolean;
};
type Entries = Answered<AuctionEntry[]>;
type FollowedQuery = { type?: string; subType?: string; page: number; pageSize: number };
/** What happened, and what was told along with it. */
export type SocketReport = { type: string; [fact: string]: unknown };
type Interest = { Name: string; Phone_no: string; Source: string };

type SupportState = {
  /** How far the device's clock is ahead of the server's, and how long the question for the time took. */
  auctionTimeDifference?: number;
  apiTime?: number | null;
  /** The most that it can be ahead, going by the countdowns received: each came after the moment that it names. */
  aheadAtMost?: number;
  auctionCountLive?: number;
  auctionCountUpcoming?: number;
  auctionBannerData?: readonly BannerCard[] | null;
  auctionFaQInfo?: Questions | null;
  /** The numbers of the government centre. */
  contactDetailsData?: Entries;

  /** The auctions that the person follows, of the tab that was opened last. */
  allFollowedData: readonly AuctionItem[];
  isAllServerFavPropFetching?: boolean;
  allServerFavPropFail?: boolean;
  isFollowedPageFinished?: boolean;
  /** The page requested last. */
  followedPage?: number;
};

declare module '#/state/actions' {
  interface AppActions {
    AUCTION_TIME_DIFFERENCE_REQUEST: undefined;
    AUCTION_TIME_DIFFERENCE_SUCCESS: { auctionTimeDifference: number; apiTime: number };
    AUCTION_COUNT_REQUEST: undefined;
    AUCTION_COUNT_SUCCESS: { auctionCount: Answered<{ liveCount?: number; upcomingCount?: number }> };
    AUCTION_BANNER_REQUEST: undefined;
    AUCTION_BANNER_SUCCESS: { auctionBannerData?: readonly BannerCard[] };
    AUCTION_FAQ_REQUEST: undefined;
    AUCTION_FAQ_SUCCESS: { auctionFaQInfo: Questions };
    GET_CONTACT_DETAIL_REQUEST: undefined;
    GET_CONTACT_DETAIL_SUCCESS: { contactData: Entries };
    /** Somebody wants to be told when auctions open. */
    AUCTION_USER_REQUEST: { data: { param: Interest } };
    /** What happened on an auction's socket; nobody waits for the answer. */
    SOCKET_LOGGING_REQUEST: { data: SocketReport };
    FOLLOWED_AUCTIONS_REQUEST: { data: { requestParam: FollowedQuery } };
    FOLLOWED_AUCTIONS_SUCCESS: { allFollowedData?: AuctionItem[]; page: number };
    FOLLOWED_AUCTIONS_ERROR: Problem;
    /** A card has left the followed list, or has changed in it. */
    FOLLOWED_AUCTIONS_CHANGED: readonly AuctionItem[];
  }
  interface AppAnswers {
    FOLLOWED_AUCTIONS_REQUEST: Answered<{ auctionResponse?: AuctionItem[] }>;
  }
  interface AppState {
    auctionReducer: SupportState;
  }
}

export const FOLLOWED_PAGE_SIZE = 10;

const FOLLOWED = {
  rows: 'allFollowedData',
  busy: 'isAllServerFavPropFetching',
  fail: 'allServerFavPropFail',
  ended: 'isFollowedPageFinished',
  page: 'followedPage',
} as const;

export const auctionReducer = slice(
  { allFollowedData: [] } as SupportState,
  {
    AUCTION_TIME_DIFFERENCE_SUCCESS(clock, { auctionTimeDifference: most, apiTime }) {
      const { auctionTimeDifference: mostNow, apiTime: took } = clock;
      if (most === undefined || apiTime == null || took < apiTime) return clock;
      // The quickest answer tells it best, until one contradicts it: then the phone's clock has been changed.
      return most < mostNow - took || mostNow < most - apiTime ? clock : undefined;
    },
    // Auctions come in the responses to many requests, also to those of later features.
    ANSWERED({ body }, { aheadAtMost = Number.POSITIVE_INFINITY }) {
      const ahead = Date.now() - latestMoment((body as Answered<unknown> | undefined)?.data);
      return ahead < aheadAtMost ? { aheadAtMost: ahead } : undefined;
    },
    AUCTION_COUNT_SUCCESS: ({ auctionCount: { data } }) => ({
      auctionCountLive: data?.liveCount,
      auctionCountUpcoming: data?.upcomingCount,
    }),
    AUCTION_BANNER_SUCCESS: ({ auctionBannerData }) => ({ auctionBannerData }),
    // The help menu empties both lists of questions before it opens their page.
    WALLET_FAQ_RESET: () => ({ auctionFaQInfo: null }),
    AUCTION_FAQ_SUCCESS: ({ auctionFaQInfo }) => ({ auctionFaQInfo }),
    GET_CONTACT_DETAIL_SUCCESS: ({ contactData }) => ({ contactDetailsData: contactData }),
    ...pagedCases(
      'FOLLOWED_AUCTIONS',
      FOLLOWED,
      ({ allFollowedData, page }: { allFollowedData?: AuctionItem[]; page: number }) => ({
        rows: allFollowedData?.map(item => holdRejected(ownItem(item))),
        page,
      }),
      {
        ends: 'short',
        size: FOLLOWED_PAGE_SIZE,
        unique: ({ auctionId }: AuctionItem) => auctionId,
        asked: ({ data }: { data: { requestParam: FollowedQuery } }) => data.requestParam.page,
        about: ({ data }: { data: { requestParam: FollowedQuery } }) => data.requestParam.subType,
      },
    ),
    FOLLOWED_AUCTIONS_CHANGED: allFollowedData => ({ allFollowedData }),
  },
  {
    personal: ['allFollowedData', 'isAllServerFavPropFetching', 'isFollowedPageFinished'],
    perSubject: pagedFields(FOLLOWED),
  },
);

export const getAuctionTimeDifference = plainAction('AUCTION_TIME_DIFFERENCE_REQUEST');
export const getAuctionCount = plainAction('AUCTION_COUNT_REQUEST');
export const getAuctionBannerData = plainAction('AUCTION_BANNER_REQUEST');
export const auctionFaQ = plainAction('AUCTION_FAQ_REQUEST');
export const getContactDetails = plainAction('GET_CONTACT_DETAIL_REQUEST');
export const auctionUser = dataAction('AUCTION_USER_REQUEST');
export const socketLogging = dataAction('SOCKET_LOGGING_REQUEST');
export const followedAuctions = dataAction('FOLLOWED_AUCTIONS_REQUEST');
export const setFollowedAuctions = plainAction('FOLLOWED_AUCTIONS_CHANGED');

export const selectAuctionSupport = (state: AppState): SupportState => state.auctionReducer;
/**
 * How far the phone's clock is ahead of the server's. The server told its time halfway through the question; until it has,
 * the countdowns received tell it well enough.
 */
export const selectClockAhead = ({ auctionReducer: held }: AppState) => {
  const { auctionTimeDifference, apiTime, aheadAtMost = 0 } = held;
  return auctionTimeDifference === undefined ? aheadAtMost : auctionTimeDifference - (apiTime ?? 0) / 2;
};

type ServerTime = { serverTime?: string | number; startTime?: number };
const OUTDATED = 10_000;
/** The instant that a server's time names, as text or in milliseconds. */
const instant = (time?: string | number) => new Date(time ?? Number.NaN).getTime();

export const auctionUserSaga = watch({
  every: {
    AUCTION_TIME_DIFFERENCE_REQUEST: request({
      on: 'AUCTION_TIME_DIFFERENCE_REQUEST',
      // A time that cannot be read would stop every countdown, and one that has waited for the phone to go on would put
      // them off by half of that. So would a clock that was set back meanwhile.
      accept({ status, data }) {
        const took = Date.now() - (data?.startTime ?? 0);
        return status === 200 && !Number.isNaN(instant(data?.serverTime)) && took >= 0 && took < OUTDATED;
      },
      async send(api) {
        const startTime = Date.now();
        // How long the question took tells when the server looked at its clock: a second try would count in the first.
        const response = await api.get<ServerTime>(AUCTION_TIME, { once: true, timeout: OUTDATED });
        return { ...response, data: { ...response.data, startTime } };
      },
      success({ serverTime, startTime = 0 }: ServerTime) {
        const now = Date.now();
        return {
          type: 'AUCTION_TIME_DIFFERENCE_SUCCESS',
          payload: { auctionTimeDifference: now - instant(serverTime), apiTime: now - startTime },
        };
      },
    }),
    AUCTION_COUNT_REQUEST: request({
      on: 'AUCTION_COUNT_REQUEST',
      headers: 'none',
      send: api => api.get<Answered<{ liveCount?: number; upcomingCount?: number }>>(AUCTION_COUNT),
      success: (auctionCount = {}) => ({ type: 'AUCTION_COUNT_SUCCESS', payload: { auctionCount } }),
    }),
    AUCTION_BANNER_REQUEST: request({
      on: 'AUCTION_BANNER_REQUEST',
      send: api => api.content<Answered<BannerCard[]>>(AUCTION_BANNER_STRAPI_URL),
      list: 'data',
      success: body => ({ type: 'AUCTION_BANNER_SUCCESS', payload: { auctionBannerData: body?.data } }),
    }),
    AUCTION_FAQ_REQUEST: request({
      on: 'AUCTION_FAQ_REQUEST',
      headers: 'plain',
      send: api => api.content<Questions>(AUCTION_FAQ_STRAPI_URL),
      list: 'entity_value',
      lacking: 'failure',
      success: auctionFaQInfo => ({ type: 'AUCTION_FAQ_SUCCESS', payload: { auctionFaQInfo } }),
    }),
    GET_CONTACT_DETAIL_REQUEST: request({
      on: 'GET_CONTACT_DETAIL_REQUEST',
      accept: 'both',
      send: api => api.get<Entries>(AUCTION_ZARUVA_CONTACT_US_URL),
      list: 'data',
      success: contactData => ({ type: 'GET_CONTACT_DETAIL_SUCCESS', payload: { contactData } }),
    }),
    AUCTION_USER_REQUEST: request({
      on: 'AUCTION_USER_REQUEST',
      headers: 'plain',
      accept: 'both',
      errorText: 'always',
      send: (api, { payload }) => api.post<Answered<unknown>>(AUCTION_URL, payload.data.param),
    }),
    SOCKET_LOGGING_REQUEST: request({
      on: 'SOCKET_LOGGING_REQUEST',
      async send(api, { payload: { data } }) {
        const values = { TYPEDATA: data.type, UIDDATA: await getUniqueIdInfo(), SDATA: JSON.stringify(data) };
        const path = SOCKET_LOGGING.replace(/TYPEDATA|UIDDATA|SDATA/g, name =>
          encodeURIComponent(values[name as keyof typeof values]),
        );
        return api.get(path, { once: true });
      },
    }),
    FOLLOWED_AUCTIONS_REQUEST: request({
      on: 'FOLLOWED_AUCTIONS_REQUEST',
      perSubject: true,
      personal: true,
      about: ({ payload }) => payload.data.requestParam.subType,
      send: (api, { payload }) =>
        api.ask<Answered<{ auctionResponse?: AuctionItem[] }>>(FOLLOWED_AUCTIONS, payload.data.requestParam),
      list: 'auctionResponse',
      success: (body, { payload }) => ({
        type: 'FOLLOWED_AUCTIONS_SUCCESS',
        payload: { allFollowedData: body.data?.auctionResponse, page: payload.data.requestParam.page },
      }),
      error: 'FOLLOWED_AUCTIONS_ERROR',
    }),
  },
});
