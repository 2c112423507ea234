import type { Id } from '#/domain/listing/listingRecord';
import { videoLookupHost } from '#/services/address';
import { GET_AUTO_DESCRIPTION, YOUTUBE_URL } from '#/services/endpoints/posting';
import { DEFAULT_ERROR_STRING, EXPIRED, makeNetworkCall } from '#/services/network';
import type { PostPropertyState } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { dataAction, plainAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { OK, request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { Body, Failure } from './bodies';

export type Video = { title?: string; author_name?: string; thumbnail_url?: string; message?: string };
export type AutoDescription = { title?: string; description?: string };

declare module '#/state/actions' {
  interface AppActions {
    PP_YOUTUBE_CONTENT_REQUEST: { data: { bodyData: { videoId: string } } };
    PP_YOUTUBE_CONTENT_SUCCESS: { resData: Video };
    PP_YOUTUBE_CONTENT_ERROR: Failure;
    PP_YOUTUBE_CONTENT_RESET: undefined;
    GET_AUTO_DESCRIPTION_REQUEST: { data: { bodyData: { postPropertyId?: Id } } };
    GET_AUTO_DESCRIPTION_SUCCESS: Body<AutoDescription>;
    GET_AUTO_DESCRIPTION_ERROR: Failure;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    fetchingYoutubeData?: boolean;
    youtubeDataSuccess?: boolean;
    youtubeDataFail?: boolean;
    youtubeDataErrorData?: unknown;
    youtubeVideoData?: Video | null;
    isGetAutoDescriptionFetching?: boolean;
    isGetAutoDescriptionSuccess?: boolean;
    isGetAutoDescriptionError?: boolean;
    GetAutoDescriptionData?: Body<AutoDescription> | null;
  }
}

const description = outcome('GET_AUTO_DESCRIPTION', {
  busy: 'isGetAutoDescriptionFetching',
  ok: 'isGetAutoDescriptionSuccess',
  fail: 'isGetAutoDescriptionError',
  data: 'GetAutoDescriptionData',
});

export const lookupsReducer = slice({} as PostPropertyState, {
  ...outcome('PP_YOUTUBE_CONTENT', {
    busy: 'fetchingYoutubeData',
    ok: 'youtubeDataSuccess',
    fail: 'youtubeDataFail',
    error: 'youtubeDataErrorData',
    data: 'youtubeVideoData',
    from: 'resData',
  }),
  PP_YOUTUBE_CONTENT_RESET: () => ({
    fetchingYoutubeData: false,
    youtubeDataSuccess: false,
    youtubeDataFail: false,
    youtubeDataErrorData: null,
  }),
  ...description,
  GET_AUTO_DESCRIPTION_SUCCESS: body => ({
    ...description.GET_AUTO_DESCRIPTION_SUCCESS(body),
    GetAutoDescriptionData: body,
  }),
});

export const fetchYoutubeVideoData = dataAction('PP_YOUTUBE_CONTENT_REQUEST');
export const resetYtData = plainAction('PP_YOUTUBE_CONTENT_RESET');
export const getAutoDescription = dataAction('GET_AUTO_DESCRIPTION_REQUEST');

/** Every failure comes back as a body with its message. A 401 means that the video is private. */
async function fetchYoutubeData(videoId: string): Promise<ApiResponse<Video>> {
  try {
    const { status, data } = await makeNetworkCall<Video>({
      method: 'GET',
      baseUrl: videoLookupHost(),
      url: YOUTUBE_URL.replace('videoId', encodeURIComponent(videoId)),
      isExternalAPICall: true,
    });
    if (status === OK) return { status, data };
    const message = status === EXPIRED ? strings('postProperty.common.ytError') : data?.message;
    return { status, data: { message: message || DEFAULT_ERROR_STRING } };
  } catch (thrown) {
    return { status: 0, data: { message: (thrown as Error).message } };
  }
}

export const lookupsSaga = watch({
  every: {
    PP_YOUTUBE_CONTENT_REQUEST: request({
      on: 'PP_YOUTUBE_CONTENT_REQUEST',
      about: ({ payload: { data } }) => data.bodyData.videoId,
      send: (_, { payload: { data } }) => fetchYoutubeData(data.bodyData.videoId),
      success: resData => ({ type: 'PP_YOUTUBE_CONTENT_SUCCESS', payload: { resData } }),
      error: 'PP_YOUTUBE_CONTENT_ERROR',
    }),
    GET_AUTO_DESCRIPTION_REQUEST: request({
      on: 'GET_AUTO_DESCRIPTION_REQUEST',
      headers: 'listing',
      about: ({ payload: { data } }) => String(data.bodyData.postPropertyId),
      send: (api, { payload: { data } }) =>
        api.get<Body<AutoDescription>>(
          GET_AUTO_DESCRIPTION + encodeURIComponent(data.bodyData.postPropertyId ?? ''),
        ),
      success: payload => ({ type: 'GET_AUTO_DESCRIPTION_SUCCESS', payload }),
      error: 'GET_AUTO_DESCRIPTION_ERROR',
      personal: true,
    }),
  },
});
