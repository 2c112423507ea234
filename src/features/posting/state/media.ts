import type { Id } from '#/domain/listing/listingRecord';
import {
  type ListingImage,
  type MediaSection,
  PROPERTY_BROKER_AUTH,
  type RunningListing,
  type SectionKey,
} from '#/domain/posting/sections';
import { PP_IMAGE_UPLOAD_URL } from '#/services/endpoints/files';
import { PP_MEDIA_URL } from '#/services/endpoints/posting';
import { type FileUpload, sendFile, type UploadResponse } from '#/services/files';
import type { PostPropertyState } from '#/services/screenTrail';
import type { Failure } from '#/state/actions';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { entriesOf } from '../files/entries';
import type { Body } from './bodies';
import { inTurn } from './inTurn';
import { withVideo } from './lookups';

declare module '#/state/actions' {
  interface AppActions {
    PP_UPLOAD_IMAGE_REQUEST: { data: FileUpload & { restData?: { key?: SectionKey } } };
    PP_UPLOAD_IMAGE_SUCCESS: { resData: Body<string[]>; key?: SectionKey };
    /** Removes the image from the store. The back end learns of this from the next save of the media. */
    PP_DELETE_IMAGE_REQUEST: { data: { bodyData: { image: ListingImage } } };
    PP_MEDIA_POST_REQUEST: { data: { bodyData: MediaSection & { id: Id } } };
    PP_MEDIA_POST_SUCCESS: undefined;
    PP_MEDIA_POST_ERROR: Failure;
  }
  interface AppAnswers {
    PP_UPLOAD_IMAGE_REQUEST: UploadResponse;
    PP_MEDIA_POST_REQUEST: Body<RunningListing>;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    propertyImages?: ListingImage[];
    postingPropMedia?: boolean;
  }
}

export const mediaReducer = slice(
  {} as PostPropertyState,
  {
    PP_UPLOAD_IMAGE_SUCCESS: ({ resData, key }, { propertyImages = [] }) => ({
      propertyImages: [...(key === PROPERTY_BROKER_AUTH ? [] : propertyImages), ...entriesOf(resData)],
    }),
    // Removes that very entry, not an equal one.
    PP_DELETE_IMAGE_REQUEST: ({ data }, { propertyImages = [] }) => {
      const position = propertyImages.indexOf(data.bodyData.image);
      return { propertyImages: propertyImages.filter((_, index) => index !== position) };
    },
    ...outcome('PP_MEDIA_POST', { busy: 'postingPropMedia' }),
  },
  {
    personal: ['postingPropMedia'],
    unfinished: ['propertyImages'],
    perSubject: ['postingPropMedia', 'propertyImages'],
  },
);

export const uploadImages = dataAction('PP_UPLOAD_IMAGE_REQUEST');
export const deleteImages = dataAction('PP_DELETE_IMAGE_REQUEST');
export const postPropertyMediaData = dataAction('PP_MEDIA_POST_REQUEST');

export const mediaSaga = watch({
  every: {
    PP_UPLOAD_IMAGE_REQUEST: request({
      on: 'PP_UPLOAD_IMAGE_REQUEST',
      headers: 'upload',
      send: (api, { payload: { data } }) => sendFile(api, PP_IMAGE_UPLOAD_URL, data),
      list: 'data',
      success: (resData, { payload: { data } }) => ({
        type: 'PP_UPLOAD_IMAGE_SUCCESS',
        payload: { resData, key: data.restData?.key },
      }),
      perSubject: true,
      personal: true,
    }),
    PP_MEDIA_POST_REQUEST: request({
      on: 'PP_MEDIA_POST_REQUEST',
      send: (api, { payload: { data } }, state) =>
        inTurn(PP_MEDIA_URL, data.bodyData.id, () =>
          withVideo(data.bodyData.videoURL, state, () =>
            api.put<Body<RunningListing>>(PP_MEDIA_URL, data.bodyData),
          ),
        ),
      accept: 'both',
      success: () => ({ type: 'PP_MEDIA_POST_SUCCESS' }),
      error: 'PP_MEDIA_POST_ERROR',
      perSubject: true,
      personal: true,
    }),
  },
});
