import { ADD_AN_AUCTION, ADD_MUHAKATAT_LITE, ADD_PROJECT_LITE } from '#/services/endpoints/shortForms';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** `data.id` is the number of the posted request. */
export type ShortFormResponse = { status?: boolean; message?: string; data?: { id?: string | number } };

type Post = { data: { bodyData: object } };
type Failure = { error: unknown } | undefined;

declare module '#/state/actions' {
  interface AppActions {
    ADD_AN_AUCTION_LITE_REQUEST: Post;
    ADD_AN_AUCTION_LITE_SUCCESS: { auctionLiteResponseData: ShortFormResponse };
    ADD_AN_AUCTION_LITE_ERROR: Failure;
    POST_PROJECT_LITE_REQUEST: Post;
    POST_PROJECT_LITE_SUCCESS: { postProjectLiteReponse: ShortFormResponse };
    POST_PROJECT_LITE_ERROR: Failure;
    POST_MUHAKATAT_LITE_REQUEST: Post;
    POST_MUHAKATAT_LITE_SUCCESS: { postMuhakatatLiteResponse: ShortFormResponse };
    POST_MUHAKATAT_LITE_ERROR: Failure;
    CLEAR_DATA: undefined;
  }
}

declare module '#/features/banners/state/matchNotice' {
  interface MatchState {
    isFetching?: boolean;
    auctionLiteSuccess?: boolean;
    auctionLiteFail?: boolean;
    auctionLiteErrorData?: unknown;
    auctionLiteResponseData?: ShortFormResponse | null;
    projectLiteSuccess?: boolean;
    projectLiteFail?: boolean;
    projectLiteErrorData?: unknown;
    projectLiteResponse?: ShortFormResponse;
    muhakatatLiteSuccess?: boolean;
    muhakatatLiteFail?: boolean;
    muhakatatLiteErrorData?: unknown;
    muhakatatLiteResponse?: ShortFormResponse;
  }
}

export const shortFormsReducer = slice(
  {} as AppState['postLiteReducer'],
  {
    ...outcome('ADD_AN_AUCTION_LITE', {
      busy: 'isFetching',
      ok: 'auctionLiteSuccess',
      fail: 'auctionLiteFail',
      error: 'auctionLiteErrorData',
      data: 'auctionLiteResponseData',
    }),
    ...outcome('POST_PROJECT_LITE', {
      busy: 'isFetching',
      ok: 'projectLiteSuccess',
      fail: 'projectLiteFail',
      error: 'projectLiteErrorData',
      data: 'projectLiteResponse',
      from: 'postProjectLiteReponse',
      keep: true,
    }),
    ...outcome('POST_MUHAKATAT_LITE', {
      busy: 'isFetching',
      ok: 'muhakatatLiteSuccess',
      fail: 'muhakatatLiteFail',
      error: 'muhakatatLiteErrorData',
      data: 'muhakatatLiteResponse',
      from: 'postMuhakatatLiteResponse',
      keep: true,
    }),
    CLEAR_DATA: () => ({
      isFetching: false,
      projectLiteSuccess: false,
      projectLiteFail: false,
      projectLiteErrorData: null,
      muhakatatLiteSuccess: false,
      muhakatatLiteFail: false,
      muhakatatLiteErrorData: null,
    }),
  },
  { personal: ['isFetching', 'auctionLiteResponseData', 'projectLiteResponse', 'muhakatatLiteResponse'] },
);

export const submitAuctionLite = dataAction('ADD_AN_AUCTION_LITE_REQUEST');
export const submitProjectLite = dataAction('POST_PROJECT_LITE_REQUEST');
export const submitMuhakatatLite = dataAction('POST_MUHAKATAT_LITE_REQUEST');
export const clearLiteData = plainAction('CLEAR_DATA');

const postTo = (endpoint: string) =>
  ({
    send: (api: Api, { payload }: { payload: Post }) =>
      api.post<ShortFormResponse>(endpoint, payload.data.bodyData),
    accept: 'both',
    errorText: 'envelope',
    personal: true,
  }) as const;

export const shortFormsSaga = watch({
  every: {
    ADD_AN_AUCTION_LITE_REQUEST: request({
      on: 'ADD_AN_AUCTION_LITE_REQUEST',
      ...postTo(ADD_AN_AUCTION),
      success: auctionLiteResponseData => ({
        type: 'ADD_AN_AUCTION_LITE_SUCCESS',
        payload: { auctionLiteResponseData },
      }),
      error: 'ADD_AN_AUCTION_LITE_ERROR',
    }),
    POST_PROJECT_LITE_REQUEST: request({
      on: 'POST_PROJECT_LITE_REQUEST',
      ...postTo(ADD_PROJECT_LITE),
      success: postProjectLiteReponse => ({
        type: 'POST_PROJECT_LITE_SUCCESS',
        payload: { postProjectLiteReponse },
      }),
      error: 'POST_PROJECT_LITE_ERROR',
    }),
    POST_MUHAKATAT_LITE_REQUEST: request({
      on: 'POST_MUHAKATAT_LITE_REQUEST',
      ...postTo(ADD_MUHAKATAT_LITE),
      success: postMuhakatatLiteResponse => ({
        type: 'POST_MUHAKATAT_LITE_SUCCESS',
        payload: { postMuhakatatLiteResponse },
      }),
      error: 'POST_MUHAKATAT_LITE_ERROR',
    }),
  },
});
