import type { Id } from '#/domain/listing/listingRecord';
import { videoLookupHost } from '#/services/address';
import { GET_AUTO_DESCRIPTION, YOUTUBE_URL } from '#/services/endpoints/posting';
import { DEFAULT_ERROR_STRING, EXPIRED, makeNetworkCall } from '#/services/network';
import { strings } from '#/services/texts';
import { dataAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { OK, request, watch } from '#/state/request';
import type { Body } from './bodies';

export type Video = { title?: string; author_name?: string; thumbnail_url?: string; message?: string };
export type AutoDescription = { title?: string; description?: string };

declare module '#/state/actions' {
  interface AppActions {
    PP_YOUTUBE_CONTENT_REQUEST: { data: { bodyData: { videoId: string } } };
    GET_AUTO_DESCRIPTION_REQUEST: { data: { bodyData: { postPropertyId?: Id } } };
  }
  interface AppAnswers {
    PP_YOUTUBE_CONTENT_REQUEST: Video;
    GET_AUTO_DESCRIPTION_REQUEST: Body<AutoDescription>;
  }
}

export const fetchYoutubeVideoData = dataAction('PP_YOUTUBE_CONTENT_REQUEST');
export const getAutoDescription = dataAction('GET_AUTO_DESCRIPTION_REQUEST');

/** Every refusal comes back as a body with its message. A 401 means that the video is private. */
async function fetchYoutubeData(videoId: string): Promise<ApiResponse<Video>> {
  const { status, data } = await makeNetworkCall<Video>({
    method: 'GET',
    baseUrl: videoLookupHost(),
    url: YOUTUBE_URL.replace('videoId', encodeURIComponent(videoId)),
    isExternalAPICall: true,
  });
  if (status === OK) return { status, data };
  const message = status === EXPIRED ? strings('postProperty.common.ytError') : data?.message;
  return { status, data: { message: message || DEFAULT_ERROR_STRING } };
}

export const lookupsSaga = watch({
  every: {
    PP_YOUTUBE_CONTENT_REQUEST: request({
      on: 'PP_YOUTUBE_CONTENT_REQUEST',
      send: (_, { payload: { data } }) => fetchYoutubeData(data.bodyData.videoId),
    }),
    GET_AUTO_DESCRIPTION_REQUEST: request({
      on: 'GET_AUTO_DESCRIPTION_REQUEST',
      send: (api, { payload: { data } }) =>
        api.get<Body<AutoDescription>>(
          GET_AUTO_DESCRIPTION + encodeURIComponent(data.bodyData.postPropertyId ?? ''),
        ),
      personal: true,
    }),
  },
});
