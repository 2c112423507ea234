import type { Id } from '#/domain/listing/listingRecord';
import { getValidVideoId } from '#/domain/listing/media';
import { videoLookupHost } from '#/services/address';
import { GET_AUTO_DESCRIPTION, YOUTUBE_URL } from '#/services/endpoints/posting';
import { DEFAULT_ERROR_STRING, EXPIRED, isUndecided, makeNetworkCall } from '#/services/network';
import { strings } from '#/services/texts';
import { type AppState, dataAction } from '#/state/actions';
import { isHeld } from '#/state/answersSlice';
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

/** Returns every refusal with a message for the user. A 401 means that the video is private. */
async function fetchYoutubeData(videoId: string, timeout?: number): Promise<ApiResponse<Video>> {
  const { status, data } = await makeNetworkCall<Video>({
    method: 'GET',
    baseUrl: videoLookupHost(),
    url: YOUTUBE_URL.replace('videoId', encodeURIComponent(videoId)),
    isExternalAPICall: true,
    timeout,
  });
  if (status === OK) return { status, data };
  if (isUndecided(status)) return { status, data: { message: data?.message || DEFAULT_ERROR_STRING } };
  const text = status === EXPIRED ? 'ytError' : 'ytMissing';
  return { status, data: { message: strings(`postProperty.common.${text}`) } };
}

/** The longest time that a form waits for the lookup of its video, in milliseconds. */
const SHORTLY = 3000;

/** Sends a form, unless the lookup says that nobody can watch its video. A failed lookup stops nothing. */
export async function withVideo<Answer>(
  link: string | undefined,
  state: AppState,
  send: () => Promise<ApiResponse<Answer>>,
) {
  const videoId = getValidVideoId(link ?? '');
  if (!videoId || isHeld(state, fetchYoutubeVideoData.type, videoId)) return send();
  const found = await fetchYoutubeData(videoId, SHORTLY).catch(() => undefined);
  if (!found || found.status === OK || isUndecided(found.status)) return send();
  return { status: OK, data: { status: false, message: found.data?.message } as Answer };
}

export const lookupsSaga = watch({
  every: {
    PP_YOUTUBE_CONTENT_REQUEST: request({
      on: 'PP_YOUTUBE_CONTENT_REQUEST',
      about: ({ payload }) => payload.data.bodyData.videoId,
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
