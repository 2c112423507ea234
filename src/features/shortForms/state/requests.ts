import { withVideo } from '#/features/posting/state/lookups';
import { ADD_AN_AUCTION, ADD_MUHAKATAT_LITE, ADD_PROJECT_LITE } from '#/services/endpoints/shortForms';
import { type AppState, dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';

/** `data.id` is the number of the posted request. */
type ShortFormResponse = { status?: boolean; message?: string; data?: { id?: string | number } };

type Post = { data: { bodyData: { multimedia?: { videoLink: string[] } } } };

declare module '#/state/actions' {
  interface AppActions {
    ADD_AN_AUCTION_LITE_REQUEST: Post;
    POST_PROJECT_LITE_REQUEST: Post;
    POST_MUHAKATAT_LITE_REQUEST: Post;
  }
  interface AppAnswers {
    ADD_AN_AUCTION_LITE_REQUEST: ShortFormResponse;
    POST_PROJECT_LITE_REQUEST: ShortFormResponse;
    POST_MUHAKATAT_LITE_REQUEST: ShortFormResponse;
  }
}

export const submitAuctionLite = dataAction('ADD_AN_AUCTION_LITE_REQUEST');
export const submitProjectLite = dataAction('POST_PROJECT_LITE_REQUEST');
export const submitMuhakatatLite = dataAction('POST_MUHAKATAT_LITE_REQUEST');

const postTo = (endpoint: string) =>
  ({
    send: (api: Api, { payload: { data } }: { payload: Post }, state: AppState) =>
      withVideo(data.bodyData.multimedia?.videoLink[0], state, () =>
        api.post<ShortFormResponse>(endpoint, data.bodyData),
      ),
    accept: 'both',
    errorText: 'envelope',
    personal: true,
  }) as const;

export const shortFormsSaga = watch({
  every: {
    ADD_AN_AUCTION_LITE_REQUEST: request({ on: 'ADD_AN_AUCTION_LITE_REQUEST', ...postTo(ADD_AN_AUCTION) }),
    POST_PROJECT_LITE_REQUEST: request({ on: 'POST_PROJECT_LITE_REQUEST', ...postTo(ADD_PROJECT_LITE) }),
    POST_MUHAKATAT_LITE_REQUEST: request({
      on: 'POST_MUHAKATAT_LITE_REQUEST',
      ...postTo(ADD_MUHAKATAT_LITE),
    }),
  },
});
