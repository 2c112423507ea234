import { put } from 'redux-saga/effects';
import { failureText } from '#/components/notices/outcomes';
import { isAuctionNotComplete } from '#/domain/auction/auction';
import { emit } from '#/services/bus';
import { AUCTION_LIST_URL } from '#/services/endpoints/auctions';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V5 } from '#/services/endpoints/listings';
import {
  SAVE_ALL_SERVER_FAV_URL,
  SAVE_FAV_URL,
  SAVE_LEAD_CONTACTED,
  UN_SAVE_FAV_URL,
} from '#/services/endpoints/saved';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { EXPIRED, SOON } from '#/services/network';
import type { AppAction } from '#/state/actions';
import type { Api, ApiResponse } from '#/state/api';
import { OK, request, watch } from '#/state/request';
import * as act from './actions';
import { heldIn, isAboutAuction } from './marks';
import { syncMarks } from './sync';

type Asking = { payload: { data: { requestParam: act.PersonalizeRequest } } };
type Send = (api: Api, asking: Asking) => Promise<ApiResponse<act.MarksBody>>;
/** To mark something twice does no harm, and whoever marks doesn't wait. */
const send =
  (url: string): Send =>
  (api, { payload: { data } }) =>
    api.post(url, data.requestParam, SOON);

/** The lists of marks, whatever they are about. */
const getAllFavPropFromServer: Send = (api, { payload: { data } }) =>
  api.ask(SAVE_ALL_SERVER_FAV_URL, data.requestParam);

const turns = new Map<string | undefined, Promise<unknown>>();
/**
 * Requests about the same type of marks leave one after the other: the back end ends where the person did, and an
 * answer with ids knows of all that was told before.
 */
const inTurn = (ask: Send) => (api: Api, action: Asking) => {
  const { requestParam } = action.payload.data;
  const type = requestParam.allUserActions ? consts.FOLLOWED_AUCTION : requestParam.type;
  const answer = (turns.get(type) ?? Promise.resolve()).then(() => ask(api, action));
  turns.set(
    type,
    answer.catch(() => undefined),
  );
  return answer;
};

/** Tells the account, and whoever waits when there is no verdict. */
const tell =
  (url: string) =>
  async (api: Api, action: { payload: act.Tell }): Promise<ApiResponse<act.MarksBody>> => {
    const { unanswered } = action.payload.data;
    try {
      const response = await inTurn(send(url))(api, action);
      if (unanswered && response.status === EXPIRED) emit('SIGNED_OUT', {});
      else if (response.status !== OK) unanswered?.();
      return response;
    } catch (thrown) {
      unanswered?.();
      throw thrown;
    }
  };

/**
 * What an answer to a save or a removal brings about. An auction that refuses is being edited, was rejected or
 * has come to an end, and the open one is told so.
 */
const followOutcome = (body: act.MarksBody, { payload: { data } }: { payload: act.Tell }): AppAction[] => {
  const { requestParam, callbackFunc } = data;
  const { type } = requestParam;
  const { status, message, data: auction = {} } = body ?? {};
  if (status) {
    callbackFunc?.();
    return type === consts.FOLLOWED_AUCTION
      ? [act.fetchAllFollowAuctionFromServer({ requestParam: { allUserActions: true } })]
      : [];
  }
  const { isAuctionEditing, isAuctionReject, isAuctionGroupEditing, isAuctionGroupReject, cancelDate } =
    auction;
  // A refusal without a word is one all the same.
  callbackFunc?.(failureText(message), auction);
  if (!isAboutAuction(requestParam)) return [];
  if (!isAuctionNotComplete(auction)) {
    // Without a date the refusal has another reason, and the auction goes on.
    if (!cancelDate) return [];
    return [{ type: 'AUCTION_CLOSED_SOCKET', payload: { data: { isAuctionCanceled: true, cancelDate } } }];
  }
  const payload = {
    isAuctionEditModeOn: Boolean(isAuctionEditing || isAuctionReject),
    isRejected: Boolean(isAuctionReject),
    isAuctionGroupEditModeOn: Boolean(isAuctionGroupEditing),
    isGroupRejected: Boolean(isAuctionGroupReject),
    ...((isAuctionReject || isAuctionGroupReject) && { status: consts.UPCOMING }),
  };
  return [{ type: 'UPDATE_AUCTION_STATUS', payload }];
};

function* sync() {
  yield put({ type: 'ACTION_SYNC_USER_DATA' } satisfies AppAction);
}

const own = { accept: 'both', personal: true } as const;
/** A refusal is news for the auction's page that asked. */
const mark = { personal: true, perSubject: true, success: followOutcome } as const;

export const favoriteSaga = watch({
  every: {
    FAVORITE_HOME_REQUEST: request({
      on: 'FAVORITE_HOME_REQUEST',
      headers: 'plain',
      send: (api, { payload: { data } }) =>
        api.ask<act.MarksBody>(
          remote.getAppConfigRemoteValue().isFilterApiNewVersion
            ? PROPERTIES_FILTER_URL_V5
            : PROPERTIES_FILTER_URL,
          data.requestParam,
        ),
      accept: 'both',
      // The person may have switched to other marks meanwhile.
      about: ({ payload }) => payload,
      success: personalizeData => ({ type: 'FAVORITE_HOME_SUCCESS', payload: { personalizeData } }),
      error: 'FAVORITE_HOME_ERROR',
    }),

    FAV_API_REQUEST: request({ ...mark, on: 'FAV_API_REQUEST', send: tell(SAVE_FAV_URL) }),
    UNFAV_API_REQUEST: request({ ...mark, on: 'UNFAV_API_REQUEST', send: tell(UN_SAVE_FAV_URL) }),
    SAVE_CONTACTED_AND_SEEN_TO_SERVER_START: request({
      on: 'SAVE_CONTACTED_AND_SEEN_TO_SERVER_START',
      send: inTurn(send(SAVE_FAV_URL)),
      personal: true,
    }),
    SAVE_PROPERTY_VISITED_REQUEST: request({
      on: 'SAVE_PROPERTY_VISITED_REQUEST',
      send: (api, { payload: { data } }) => api.post(SAVE_LEAD_CONTACTED, data.leadData),
      accept: 'unrefused',
    }),
    FAV_ITEMS_ID_LIST_REQUEST: request({
      ...own,
      on: 'FAV_ITEMS_ID_LIST_REQUEST',
      send: inTurn(getAllFavPropFromServer),
      list: heldIn,
      lacking: 'failure',
      success: (personalizeData, { payload }) => ({
        type: 'FAV_ITEMS_ID_LIST_SUCCESS',
        payload: { personalizeData, itemType: payload.data.itemType },
      }),
    }),

    ALL_FAV_PROP_API_REQUEST: request({
      ...own,
      on: 'ALL_FAV_PROP_API_REQUEST',
      // Without an answer there must be something to say: an empty list would be a lie.
      send: (api, action) =>
        inTurn(getAllFavPropFromServer)(api, action).catch((): ApiResponse<act.MarksBody> => ({ status: 0 })),
      errorText: 'always',
      about: ({ payload }) => ({ ...payload.data.requestParam, page: undefined }),
      lane: ({ payload: { data } }) => `${data.requestParam.type} ${data.requestParam.onlyCount}`,
      list: 'properties',
      lacking: 'empty',
      success: (personalizeData, { payload }) => [
        {
          type: 'ALL_FAV_PROP_API_SUCCESS',
          payload: { personalizeData, requestParam: payload.data.requestParam },
        },
        { type: 'ACTION_SYNC_USER_DATA' },
      ],
    }),
    ALL_FOLLOW_AUCTION_API_REQUEST: request({
      ...own,
      on: 'ALL_FOLLOW_AUCTION_API_REQUEST',
      send: inTurn(getAllFavPropFromServer),
      success: personalizeData => ({ type: 'ALL_FOLLOW_AUCTION_API_SUCCESS', payload: { personalizeData } }),
    }),
    USER_ITEMS_COUNT_START: request({
      on: 'USER_ITEMS_COUNT_START',
      async send(api, { payload: { data } }) {
        const { type } = data.requestParams;
        const url = type ? SAVE_ALL_SERVER_FAV_URL : AUCTION_LIST_URL;
        // What has just been saved, or brought along into the account, counts too.
        await Promise.all(turns.values());
        return api.ask<act.MarksBody>(url, data.requestParams);
      },
      success: ({ data }) => ({ type: 'USER_ITEMS_COUNT_SUCCESS', payload: data }),
      personal: true,
    }),

    // Whoever signs in brings along what they marked as a guest.
    UPDATE_USER_LOGIN: sync,
    RECORD_FOUND: sync,
  },
  latest: { ACTION_SYNC_USER_DATA: syncMarks },
});
