import {
  type AuctionItem,
  type AuctionStatus,
  holdRejected,
  isGroup,
  ownItem,
} from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { type AuctionTabState, selectAuctionEntry } from '#/features/auctions/state/entry';
import type { Answered } from '#/features/auctions/state/open';
import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_FILTER_LIST_URL,
  AUCTION_LIST_URL,
  AUCTION_TAB_URL,
} from '#/services/endpoints/auctions';
import { same, told } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { pagedCases, pagedFields } from '#/state/pages';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { ANY } from './filters';

export const AUCTION_PAGE_SIZE = 10;

export type AuctionTab = { id: Id; name: string; slug?: string };
type Tabs = Answered<AuctionTab[]>;

/** What a list is asked for, without its page. */
export type AuctionQuery = {
  /** Slugs of statuses; for the person's own auctions, the id of a tab. */
  type?: readonly string[] | Id;
  /** '' is the whole country. */
  cityId?: Id;
  seller?: string;
};
type ListParams = AuctionQuery & { page: number; pageSize: number };
type ListRequest = {
  params: ListParams;
  /** The auctions that the person registered for, in place of everybody's. */
  onRegister: boolean;
};
type ListBody = Answered<{ auctions?: AuctionItem[]; count?: number }>;
type ListAnswer = Pick<ListRequest, 'onRegister'> & { auctionListData: ListBody; page: number };

/** News of one entry of the list: what they don't tell stays. An auction and a group may have the same number. */
export type AuctionNews = Partial<Omit<AuctionItem, 'id'>> & { id?: Id; isGroup: boolean };

type ListState = {
  auctionTabData?: Tabs | null;
  auctionTabFail?: boolean;

  /** The first page is loading, or has failed. */
  isListFetching: boolean;
  auctionListFail?: boolean;
  /** Why it failed, in the server's words if it has any. */
  auctionListErrorData?: string | null;
  auctionListData: readonly AuctionItem[];
  /** Whose answer the entries are, as `listKey` gives it. */
  listQuery?: string;
  /** The statuses asked for; without any, all. */
  listStatuses: readonly AuctionStatus[];
  auctionsCount?: number;
  /** The page requested last. */
  page: number;
  isPaginating: boolean;
  isPaginationError: boolean;
  isPageFinished: boolean;
  /** Entries have left since the last answer, so what the server lists behind them has moved up. */
  hasShrunk: boolean;
};

declare module '#/features/auctions/state/entry' {
  interface AuctionTabState extends ListState {}
}

declare module '#/state/actions' {
  interface AppActions {
    AUCTION_TAB_REQUEST: { data: { cityId: Id } };
    AUCTION_TAB_SUCCESS: { auctionTabData: Tabs };
    AUCTION_TAB_ERROR: { error: unknown } | undefined;
    AUCTION_LIST_REQUEST: { data: ListRequest };
    AUCTION_LIST_SUCCESS: ListAnswer;
    AUCTION_LIST_ERROR: { error: unknown } | undefined;
    /** Entries have left the list, or have changed in it. */
    AUCTION_TAB_SET_FILTERED_DATA: readonly AuctionItem[];
    EMPTY_AUCTION_LIST: undefined;

    /** How an auction has ended. The list's room tells neither its last bids nor where a deposit has gone. */
    AUCTION_RESULT_REQUEST: { id: Id };

    // Told by the list's room. An entry leaves the list with a status that was not asked for.
    UPDATE_AUCTION_STATUS_FOR_SRP: AuctionNews;
    UPDATE_REMOVE_AUCTION_FOR_SRP: AuctionNews;
    UPDATE_AUCTION_EDIT_STATUS: AuctionNews;
  }
}

const initial: ListState = {
  isListFetching: false,
  auctionListData: [],
  listStatuses: [],
  page: -1,
  isPaginating: false,
  isPaginationError: false,
  isPageFinished: false,
  hasShrunk: false,
};

const STATUSES: readonly AuctionStatus[] = [consts.LIVE, consts.UPCOMING, consts.PAST, consts.CANCEL];

/** What a list was asked for, apart from its page. */
export const listKey = ({ params, onRegister }: { params: AuctionQuery; onRegister: boolean }) =>
  JSON.stringify([onRegister, params.type, params.cityId, params.seller]);

const LIST = {
  rows: 'auctionListData',
  busy: 'isListFetching',
  fail: 'auctionListFail',
  error: 'auctionListErrorData',
  more: 'isPaginating',
  moreFail: 'isPaginationError',
  ended: 'isPageFinished',
  total: 'auctionsCount',
  page: 'page',
} as const;

const pages = pagedCases(
  'AUCTION_LIST',
  LIST,
  ({ auctionListData: { data }, page, onRegister }: ListAnswer) => ({
    rows: data?.auctions?.map(item => holdRejected(onRegister ? ownItem(item) : item)),
    total: data?.count,
    page,
  }),
  {
    unique: (item: AuctionItem) => `${isGroup(item)} ${item.id}`,
    asked: ({ data }: { data: ListRequest }) => data.params.page,
    // A refresh may ask for several pages as one: it is still the same list.
    about: ({ data }: { data: ListRequest }) => listKey(data),
  },
);

/** The room names an auction by its number, its bidding id or both. */
const isAbout = (item: AuctionItem, { id, auctionId, ...news }: AuctionNews) =>
  (same(item.id, id) || same(item.auctionId, auctionId)) && isGroup(item) === news.isGroup;
const withNews = (items: readonly AuctionItem[], news: AuctionNews) => {
  const { isGroup: _isGroup, id: _id, auctionId: _auctionId, ...fields } = news;
  return items.map(item => (isAbout(item, news) ? { ...item, ...told(fields) } : item));
};
const without = (items: readonly AuctionItem[], news: AuctionNews) =>
  items.filter(item => !isAbout(item, news));
const changed = (state: AuctionTabState, auctionListData: readonly AuctionItem[]) => ({
  auctionListData,
  hasShrunk: state.hasShrunk || auctionListData.length < state.auctionListData.length,
});

/** Joins the fields that tell where a registration began. */
export const auctionListReducer = slice(
  initial as AuctionTabState,
  {
    ...outcome('AUCTION_TAB', {
      data: 'auctionTabData',
      fail: 'auctionTabFail',
      keep: true,
    }),
    ...pages,
    AUCTION_LIST_REQUEST: ({ data }, state) => ({
      ...pages.AUCTION_LIST_REQUEST({ data }, state),
      listQuery: listKey(data),
      listStatuses: STATUSES.filter(status => [data.params.type].flat().includes(status)),
    }),
    AUCTION_LIST_SUCCESS: (payload, state) => ({
      ...pages.AUCTION_LIST_SUCCESS(payload, state),
      hasShrunk: false,
    }),
    AUCTION_TAB_SET_FILTERED_DATA: (items, state) => changed(state, items),
    EMPTY_AUCTION_LIST: () => ({ auctionListData: [], isPageFinished: false }),

    UPDATE_AUCTION_STATUS_FOR_SRP: (news, state) => {
      const { status } = news;
      const isWanted = !status || !state.listStatuses.length || state.listStatuses.includes(status);
      return changed(state, (isWanted ? withNews : without)(state.auctionListData, news));
    },
    // A group that was refused stays in sight under any filter, so that people learn why it stands still.
    UPDATE_AUCTION_EDIT_STATUS: (news, { auctionListData }) => ({
      auctionListData: withNews(auctionListData, news),
    }),
    UPDATE_REMOVE_AUCTION_FOR_SRP: (news, state) => changed(state, without(state.auctionListData, news)),
  },
  {
    // Entries tell where the person's own deposit is.
    personal: ['auctionListData', 'auctionsCount', 'isPageFinished'],
    // The tab has one list, and each page of the person's own auctions another.
    perSubject: [...pagedFields(LIST), 'listQuery', 'listStatuses', 'hasShrunk'],
  },
);

export const fetchAuctionTab = dataAction('AUCTION_TAB_REQUEST');
export const fetchAuctionList = dataAction('AUCTION_LIST_REQUEST');
export const fetchAuctionResult = plainAction('AUCTION_RESULT_REQUEST');
export const setAuctionTabFilterData = plainAction('AUCTION_TAB_SET_FILTERED_DATA');
export const emptyAuctionList = plainAction('EMPTY_AUCTION_LIST');
export const updateAuctionStatusForSrp = plainAction('UPDATE_AUCTION_STATUS_FOR_SRP');
export const updateRemoveAuctionForSrp = plainAction('UPDATE_REMOVE_AUCTION_FOR_SRP');
export const updateAuctionEditStatus = plainAction('UPDATE_AUCTION_EDIT_STATUS');

export const selectAuctionList = (state: AppState) => selectAuctionEntry(state) as AuctionTabState;

/** The page that goes on where the list ends: the last one again, if it is no longer full. */
export const nextPage = ({ auctionListData, hasShrunk }: ListState) =>
  (hasShrunk ? Math.floor : Math.ceil)(auctionListData.length / AUCTION_PAGE_SIZE);

/** The query of everybody's auctions, as it follows the address. */
export function filterQuery({ seller = ANY, page, pageSize, cityId = '', type }: ListParams) {
  const text = encodeURIComponent;
  const statuses = Array.isArray(type) ? type.map(text).join(',') : '';
  return [
    `seller=${text(seller)}&page=${page}&pageSize=${pageSize}`,
    cityId !== '' && `cityId=${text(cityId)}`,
    statuses && `type=${statuses}`,
  ]
    .filter(Boolean)
    .join('&');
}

/** The person's own; an empty city is left out. */
const registeredBody = ({ cityId, ...params }: ListParams) =>
  cityId === undefined || cityId === '' ? params : { ...params, cityId };

export const auctionTABSaga = watch({
  latest: {
    AUCTION_LIST_REQUEST: request({
      on: 'AUCTION_LIST_REQUEST',
      perSubject: true,
      accept: 'both',
      about: ({ payload: { data } }) => listKey(data),
      send: (api, { payload: { data } }) =>
        data.onRegister
          ? api.ask<ListBody>(AUCTION_LIST_URL, registeredBody(data.params))
          : api.get<ListBody>(AUCTION_FILTER_LIST_URL + filterQuery(data.params)),
      list: 'auctions',
      success: (auctionListData, { payload: { data } }) => ({
        type: 'AUCTION_LIST_SUCCESS',
        payload: { auctionListData, page: data.params.page, onRegister: data.onRegister },
      }),
      error: 'AUCTION_LIST_ERROR',
    }),
  },
  every: {
    AUCTION_TAB_REQUEST: request({
      on: 'AUCTION_TAB_REQUEST',
      accept: 'both',
      about: ({ payload: { data } }) => data.cityId,
      send: (api, { payload: { data } }) => api.get<Tabs>(AUCTION_TAB_URL + encodeURIComponent(data.cityId)),
      list: 'data',
      success: auctionTabData => ({ type: 'AUCTION_TAB_SUCCESS', payload: { auctionTabData } }),
      error: 'AUCTION_TAB_ERROR',
    }),
    AUCTION_RESULT_REQUEST: request({
      on: 'AUCTION_RESULT_REQUEST',
      perSubject: true,
      personal: true,
      send: (api, { payload: { id } }) =>
        api.get<Answered<AuctionItem>>(AUCTION_BIDDING_PANEL_URL + encodeURIComponent(id), { noCache: true }),
      success: ({ data: { highestBid, transactionStatus, subStatusType } = {} }, { payload: { id } }) =>
        updateAuctionStatusForSrp({
          id,
          isGroup: false,
          currentHighestBid: highestBid,
          transactionStatus,
          subStatusType,
        }),
    }),
  },
});
