import { withBid } from '#/domain/auction/bids';
import type { AuctionProperty } from '#/domain/auction/property';
import {
  type AuctionNumber,
  type AuctionRecord,
  type Bid,
  type BidCounts,
  type BiddingId,
  type GroupNumber,
  holdRejected,
  isAuctionTypeZaruva,
} from '#/domain/auction/records';
import type { Gallery } from '#/domain/listing/detailRecord';
import type { SurroundingsEntry } from '#/features/maps/state/surroundings';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction, plainAction, useApp } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { slice } from '#/state/slice';

type Problem = { error: unknown } | undefined;
type Time = { leftOverMs?: number; leftOverServerMs?: number };
type History = BidCounts & { bids?: Bid[] };
type AuctionAnswer = AuctionRecord & { auctionUUID?: BiddingId };
export type Answered<Data> = { status?: boolean; message?: string; data?: Data };

/** A bid that was just placed, as the auction's room tells it. */
export type BidEvent = BidCounts &
  Time & { bid: Bid; extendedTimeInMills?: number; serverTimeOnExtension?: number };
export type ExtensionEvent = Time & { end_date?: string; serverTime?: number | string };
/** `id` is the auction's number. */
export type BidDetailsEvent = BidCounts & { id?: number | string; bid: Bid; noOfFollowers?: number };

/** A page of the bid history; `lastKey` is the `bidId` of the last bid held. */
export type HistoryQuery = {
  auctionId: BiddingId;
  /** From 1. It is not sent. */
  page: number;
  limit: number;
  lastKey?: Bid['bidId'] | null;
};
export type BidBody = {
  amount: number;
  auctionId?: BiddingId;
  tempAuctionId?: AuctionNumber;
  groupId: GroupNumber | null;
};

export type AuctionDetailState = {
  /** The auction that all these data belong to. */
  openAuction: AuctionNumber | null;
  /** Each response and each event overwrites only the fields that it brings. */
  auctionDetailData: { data: AuctionRecord } | null;
  /** What the room has told since the app last asked for the auction. The response may be older. */
  heard: Partial<AuctionRecord>;
  /** The app can't reach the auction's room. The price, asked for every ten seconds, may be out of date. */
  isCutOff: boolean;
  isAuctionDataFetching: boolean;
  /** The back end knows no such auction. */
  auctionApiCallStatusFailed: boolean;
  auctionSpecificProperties: AuctionProperty | null;
  auctionGallery: Gallery | null;
  /** The highest bids, for the page itself. */
  auctionHistoryData: { data: History } | null;
  placedBidDetails: { placeBidAmount?: number };
  socketDataBid: BidEvent | null;
  /** The page's nearby places. */
  buttonList: readonly SurroundingsEntry[];

  // The whole bid history of this auction, or of the asset whose sheet is open.
  auctionHistoryListData: readonly Bid[];
  isDataFetching: boolean;
  isPaginating: boolean;
  isPageFinished: boolean;
  /** The page requested last. */
  historyPage: number;
  auctionHistoryFailed: boolean;
  historyCounts: BidCounts;
  /** Bids that the room has told since the app asked for the first page. The response may lack them. */
  pushedBids: readonly Bid[];
};

declare module '#/state/actions' {
  interface AppActions {
    /** A page shows this auction from now on; `record` is what the card that opened it knew. */
    AUCTION_OPENED: { auctionId: AuctionNumber; record?: AuctionRecord };
    /** Fields that the app itself knows to have changed, such as a registration. */
    UPDATE_AUCTION_OBJECT_KEY: Partial<AuctionRecord>;

    GET_AUCTION_DETAILS: { auctionId: AuctionNumber };
    GET_AUCTION_DETAILS_SUCCESS: { auctionDetailsData: AuctionAnswer; gallery: Gallery };
    GET_AUCTION_DETAILS_ERROR: { error: unknown; auctionApiCallStatusFailed?: boolean } | undefined;
    GET_AUCTION_BIDDING_PANEL_DATA: { auctionId: AuctionNumber };
    GET_AUCTION_BIDDING_PANEL_DATA_SUCCESS: { biddingPanelData: AuctionAnswer };
    GET_AUCTION_BIDDING_PANEL_DATA_ERROR: Problem;
    GET_AUCTION_SPECIFIC_PROPERTIES: { auctionId: AuctionNumber };
    GET_AUCTION_SPECIFIC_PROPERTIES_SUCCESS: { auctionSpecificProperties: AuctionProperty };
    GET_AUCTION_SPECIFIC_PROPERTIES_ERROR: Problem;
    AUCTION_SPECIFIC_DATA_REQUEST: { data: { auctionId: AuctionNumber } };
    AUCTION_SPECIFIC_DATA_SUCCESS: { resData: AuctionAnswer };
    AUCTION_SPECIFIC_DATA_ERROR: { error: unknown; auctionApiCallStatusFailed?: boolean } | undefined;
    AUCTION_HISTORY_REQUEST: { data: { paramsData: HistoryQuery } };
    AUCTION_HISTORY_SUCCESS: { auctionHistoryData: { data: History } };
    AUCTION_HISTORY_LIST_REQUEST: { data: { paramsData: HistoryQuery } };
    AUCTION_HISTORY_LIST_SUCCESS: { auctionHistoryListData: History; page: number };
    AUCTION_HISTORY_LIST_ERROR: Problem;
    AUCTION_NOTIFY_REQUEST: { data: { auctionNotifyData: object } };
    AUCTION_NOTIFY_SUCCESS: { auctionNotifyData: unknown };
    AUNCTION_PLACE_BID_REQUEST: { data: { paramsData: BidBody } };
    AUNCTION_PLACE_BID_SUCCESS: { resData: { placeBidAmount: number } };
    AUNCTION_PLACE_BID_FAIL: Problem;

    /** Whether the auction's room is out of reach. */
    AUCTION_CUT_OFF: boolean;

    // Told by the auction's room.
    ADD_ITEM_TO_AUCTION_HISTORY_DETAIL: { data: BidEvent };
    UPDATE_BIDDING_TIME_EXTENDED: { data: ExtensionEvent };
    PRIVATE_AUCTION_START: { data: Partial<AuctionRecord> };
    /** The countdown has reached the start, or the group's room has told it. */
    ADP_AUCTION_START: undefined;
    /** A bid on any asset of the group whose room a bid history follows. */
    AUCTION_HISTORY_BID_SUCCESS: BidDetailsEvent;
  }
  interface AppAnswers {
    AUCTION_SPECIFIC_DATA_REQUEST: Answered<AuctionRecord>;
    AUCTION_HISTORY_REQUEST: Answered<{ bids?: Bid[] }>;
  }
  interface AppState {
    auctionDetailReducer: AuctionDetailState;
  }
}

const PAGE_SIZE = 10;
/** How many of the highest bids an auction's page asks for. */
export const BIDS_SHOWN = 10;

const initial: AuctionDetailState = {
  openAuction: null,
  auctionDetailData: null,
  heard: {},
  isCutOff: false,
  isAuctionDataFetching: false,
  auctionApiCallStatusFailed: false,
  auctionSpecificProperties: null,
  auctionGallery: null,
  auctionHistoryData: null,
  placedBidDetails: {},
  socketDataBid: null,
  buttonList: [],
  auctionHistoryListData: [],
  isDataFetching: false,
  isPaginating: false,
  isPageFinished: false,
  historyPage: 0,
  auctionHistoryFailed: false,
  historyCounts: {},
  pushedBids: [],
};

type Held = Pick<AuctionDetailState, 'auctionDetailData' | 'heard'>;
const overlay = ({ auctionDetailData: held }: Held, fields: Partial<AuctionRecord>) => ({
  auctionDetailData: { data: { ...held?.data, ...fields } },
});
/** For events: they change the auction that is held, and do nothing while there is none. */
const change = (state: Held, fields: Partial<AuctionRecord>) =>
  state.auctionDetailData ? overlay(state, fields) : {};
/** For news from the room: a response that is still on its way must not undo it. */
const hear = (state: Held, fields: Partial<AuctionRecord>) =>
  state.auctionDetailData ? { ...overlay(state, fields), heard: { ...state.heard, ...fields } } : {};
const answered = (state: AuctionDetailState, answer: AuctionAnswer) => {
  // Only `auctionUUID` is surely the bidding id: an answer's `auctionId` may be the number.
  const { auctionId: _, auctionUUID: auctionId, ...fields } = answer;
  const { highestBid: told = 0, ...heard } = state.heard;
  const { highestBid: held = 0, leftOverMs = 0, isRejected } = state.auctionDetailData?.data ?? {};
  // The older of two answers may come last: `leftOverMs` is the server's time when it answered.
  const highestBid = Number(fields.leftOverMs) < leftOverMs ? Math.max(told, held) : told;
  return overlay(state, {
    ...(isRejected && fields.status && { isRejected: false, isEditing: false }),
    ...holdRejected(fields),
    ...(auctionId && { auctionId }),
    ...(fields.sellerSlug && { isZaruvaAuction: isAuctionTypeZaruva(fields.sellerSlug) }),
    // Requests name the auction by its number.
    ...(state.openAuction && { id: state.openAuction }),
    ...heard,
    ...(highestBid > (fields.highestBid ?? 0) && { highestBid }),
  });
};

const pages = pagedCases(
  'AUCTION_HISTORY_LIST',
  {
    rows: 'auctionHistoryListData',
    busy: 'isDataFetching',
    fail: 'auctionHistoryFailed',
    more: 'isPaginating',
    moreFail: 'auctionHistoryFailed',
    page: 'historyPage',
    ended: 'isPageFinished',
  },
  ({ auctionHistoryListData, page }: { auctionHistoryListData: History; page: number }) => ({
    rows: auctionHistoryListData.bids,
    page,
  }),
  {
    first: 1,
    ends: 'short',
    size: PAGE_SIZE,
    unique: ({ bidId }: Bid) => bidId,
    asked: ({ data }: { data: { paramsData: HistoryQuery } }) => data.paramsData.page,
    about: ({ data }: { data: { paramsData: HistoryQuery } }) => data.paramsData.auctionId,
  },
);
const countsOf = ({ noOfPlacedBids, activeBidder, totalBidder }: BidCounts): BidCounts => ({
  noOfPlacedBids,
  activeBidder,
  totalBidder,
});

export const auctionDetailReducer = slice(
  initial,
  {
    // A guest who signs in on the auction's page still sees the auction while the app loads it for them.
    AUCTION_OPENED: ({ auctionId, record }, { auctionDetailData }) => ({
      openAuction: auctionId,
      auctionDetailData: auctionDetailData ?? (record ? { data: record } : null),
    }),
    UPDATE_AUCTION_OBJECT_KEY: (fields, state) => change(state, fields),

    GET_AUCTION_DETAILS: () => ({ isAuctionDataFetching: true, heard: {} }),
    GET_AUCTION_DETAILS_SUCCESS: ({ auctionDetailsData, gallery }, state) => ({
      ...answered(state, auctionDetailsData),
      auctionGallery: gallery,
      isAuctionDataFetching: false,
      auctionApiCallStatusFailed: false,
    }),
    GET_AUCTION_DETAILS_ERROR: failure => ({
      isAuctionDataFetching: false,
      auctionApiCallStatusFailed: Boolean(failure?.auctionApiCallStatusFailed),
    }),
    GET_AUCTION_BIDDING_PANEL_DATA: () => ({ heard: {} }),
    GET_AUCTION_BIDDING_PANEL_DATA_SUCCESS: ({ biddingPanelData }, state) =>
      answered(state, biddingPanelData),
    AUCTION_SPECIFIC_DATA_REQUEST: () => ({ heard: {} }),
    AUCTION_SPECIFIC_DATA_SUCCESS: ({ resData }, state) => answered(state, resData),
    AUCTION_SPECIFIC_DATA_ERROR: failure =>
      failure?.auctionApiCallStatusFailed ? { auctionApiCallStatusFailed: true } : undefined,
    GET_AUCTION_SPECIFIC_PROPERTIES_SUCCESS: ({ auctionSpecificProperties }) => ({
      auctionSpecificProperties,
    }),
    AUCTION_HISTORY_SUCCESS: ({ auctionHistoryData: { data } }, { auctionHistoryData: held, heard }) => {
      const { bids = [] } = data;
      const top = Number(bids[0]?.amount ?? 0);
      // The room may have told higher bids since the app asked.
      const newer = held?.data.bids?.filter(({ amount }) => Number(amount) > top);
      const isOlder = held && newer?.length && top < (heard.highestBid ?? 0);
      return {
        auctionHistoryData: {
          data: isOlder ? { ...data, ...countsOf(held.data), bids: [...newer, ...bids] } : data,
        },
      };
    },
    AUCTION_NOTIFY_SUCCESS: (_, state) => change(state, { isAuctionNotified: true }),
    // The room tells of this bid too, unless the app can't reach the room.
    AUNCTION_PLACE_BID_SUCCESS: ({ resData }, state) => ({
      placedBidDetails: resData,
      ...hear(state, {
        highestBid: Math.max(state.auctionDetailData?.data.highestBid ?? 0, resData.placeBidAmount),
        isActiveBidder: true,
      }),
    }),

    ...pages,
    AUCTION_HISTORY_LIST_REQUEST(payload, state) {
      const begun = pages.AUCTION_HISTORY_LIST_REQUEST(payload, state);
      if (payload.data.paramsData.page > 1) return begun;
      // When the history of another auction is opened, the counts are emptied with the rows.
      const isOther = 'auctionHistoryListData' in begun;
      return { ...begun, pushedBids: [], ...(isOther && { historyCounts: {} }) };
    },
    AUCTION_HISTORY_LIST_SUCCESS({ auctionHistoryListData: history, page }, state) {
      const { bids = [] } = history;
      const isMissing = ({ bidId }: Bid) => !bids.some(bid => same(bid.bidId, bidId));
      const all = page === 1 ? [...state.pushedBids.filter(isMissing), ...bids] : bids;
      return {
        ...pages.AUCTION_HISTORY_LIST_SUCCESS({ auctionHistoryListData: { bids: all }, page }, state),
        historyCounts: countsOf(history),
      };
    },
    AUCTION_HISTORY_BID_SUCCESS: ({ bid, ...counts }, { auctionHistoryListData: held, pushedBids }) =>
      held.some(({ bidId }) => same(bidId, bid.bidId))
        ? undefined
        : {
            auctionHistoryListData: [bid, ...held],
            pushedBids: [bid, ...pushedBids],
            historyCounts: countsOf(counts),
          },

    AUCTION_CUT_OFF: isCutOff => ({ isCutOff }),
    ADD_ITEM_TO_AUCTION_HISTORY_DETAIL: ({ data }, state) => {
      const { bid, leftOverMs, leftOverServerMs } = data;
      const { auctionHistoryData: history, auctionDetailData: auction } = state;
      return {
        socketDataBid: data,
        ...hear(state, {
          // The room may tell the lower of two bids last.
          highestBid: Math.max(auction?.data.highestBid ?? 0, Number(bid.amount)),
          activeBidders: data.activeBidder ?? auction?.data.activeBidders,
          ...(auction?.data.status === consts.UPCOMING && { status: consts.LIVE }),
          ...(leftOverMs !== undefined && leftOverServerMs !== undefined && { leftOverMs, leftOverServerMs }),
        }),
        auctionHistoryData: history && {
          data: { ...history.data, ...countsOf(data), bids: withBid(history.data.bids ?? [], bid) },
        },
      };
    },
    UPDATE_BIDDING_TIME_EXTENDED: ({ data: { end_date: endDate, leftOverMs, leftOverServerMs } }, state) => ({
      ...(state.auctionDetailData?.data.endDate &&
        hear(state, { endDate, leftOverMs, leftOverServerMs, isExtended: true })),
    }),
    PRIVATE_AUCTION_START: ({ data }, state) => {
      const { status, serverTime, startDate, endDate, leftOverMs, leftOverServerMs } = data;
      return hear(state, { status, serverTime, startDate, endDate, leftOverMs, leftOverServerMs });
    },
    // The time until the start has run out. The next response brings the time until the end.
    ADP_AUCTION_START: (_, state) =>
      hear(state, { status: consts.LIVE, leftOverMs: undefined, leftOverServerMs: undefined }),
    UPDATE_AUCTION_STATUS: (marks, state) =>
      hear(state, {
        isEditing: marks.isAuctionEditModeOn || marks.isAuctionGroupEditModeOn,
        isRejected: marks.isRejected || marks.isGroupRejected,
        ...(marks.status && { status: marks.status }),
      }),
    AUCTION_CLOSED_SOCKET: ({ data: { isAuctionCanceled, cancelDate } }, state) =>
      hear(state, { status: isAuctionCanceled ? consts.CANCEL : consts.PAST, cancelDate }),
    SET_AUCTION_MAP_BUTTON_LIST: ({ buttonList }) => ({ buttonList }),
  },
  {
    perSubject: true,
    // These tell what the user has bid and whether they are registered, which the next user must not see.
    personal: ['openAuction', 'auctionDetailData', 'heard', 'auctionHistoryData', 'placedBidDetails'],
  },
);

export const auctionOpened = plainAction('AUCTION_OPENED');
export const updateAuctionObjectKey = plainAction('UPDATE_AUCTION_OBJECT_KEY');
export const getAuctionDetails = plainAction('GET_AUCTION_DETAILS');
export const getAuctionBiddingPanelData = plainAction('GET_AUCTION_BIDDING_PANEL_DATA');
export const getAuctionSpecificProperties = plainAction('GET_AUCTION_SPECIFIC_PROPERTIES');
/** Asks for the whole auction as one record, which also tells whether the user is registered. */
export const getAuctionSpecificData = dataAction('AUCTION_SPECIFIC_DATA_REQUEST');
export const fetchAuctionHistory = dataAction('AUCTION_HISTORY_REQUEST');
export const fetchAuctionHistoryList = dataAction('AUCTION_HISTORY_LIST_REQUEST');
export const notifyOfAuction = dataAction('AUCTION_NOTIFY_REQUEST');
export const placeBid = dataAction('AUNCTION_PLACE_BID_REQUEST');

export const auctionCutOff = plainAction('AUCTION_CUT_OFF');
export const addItemToAuctionHistoryDetail = dataAction('ADD_ITEM_TO_AUCTION_HISTORY_DETAIL');
export const updateBiddingTimeExtended = dataAction('UPDATE_BIDDING_TIME_EXTENDED');
export const privateAuctionStartSocket = dataAction('PRIVATE_AUCTION_START');
export const auctionStarted = plainAction('ADP_AUCTION_START');
export const updateADPBidHistory = plainAction('AUCTION_HISTORY_BID_SUCCESS');

/** Everything about the open auction; a screen selects the fields that it draws. */
export const selectOpenAuction = (state: AppState): AuctionDetailState => state.auctionDetailReducer;
export const selectAuction = (state: AppState): AuctionRecord | undefined =>
  state.auctionDetailReducer.auctionDetailData?.data;
export const useAuction = () => useApp(selectAuction);
