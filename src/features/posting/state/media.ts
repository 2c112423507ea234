import { call, put, race, take } from 'redux-saga/effects';
import type { Id } from '#/domain/listing/listingRecord';
import {
  type ListingImage,
  type MediaSection,
  PROPERTY_BROKER_AUTH,
  type SectionKey,
} from '#/domain/posting/sections';
import { PP_IMAGE_UPLOAD_URL } from '#/services/endpoints/files';
import { PP_MEDIA_URL } from '#/services/endpoints/posting';
import { sendFiles } from '#/services/files';
import type { PostPropertyState } from '#/services/screenTrail';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { Body, Failure } from './bodies';
import { afterDelete, deleteFlags, entriesOf, type UploadFlags, uploadFlags } from './uploadCases';

declare module '#/state/actions' {
  interface AppActions {
    PP_UPLOAD_IMAGE_REQUEST: { data: { bodyData: FormData; restData?: { key?: SectionKey } } };
    PP_UPLOAD_IMAGE_SUCCESS: { resData: Body<string[]>; key?: SectionKey };
    PP_UPLOAD_IMAGE_ERROR: Failure;
    PP_DELETE_IMAGE_REQUEST: { data: { bodyData: { image: ListingImage } } };
    PP_DELETE_IMAGE_SUCCESS: { deletedImage: ListingImage };
    PP_DELETE_IMAGE_ERROR: Failure;
    PP_MEDIA_POST_REQUEST: { data: { bodyData: MediaSection & { id: Id } } };
    PP_MEDIA_POST_SUCCESS: { resData: Body<MediaSection> };
    PP_MEDIA_POST_ERROR: Failure;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState extends UploadFlags {
    propertyImages?: ListingImage[];
    isImageUploading?: boolean;
    postingPropMedia?: boolean;
    propMediaSuccess?: boolean;
    propMediaFail?: boolean;
    propMediaErrorData?: unknown;
    propMediaData?: Body<MediaSection>;
  }
}

export const mediaReducer = slice(
  {} as PostPropertyState,
  {
    PP_UPLOAD_IMAGE_REQUEST: uploadFlags.request,
    PP_UPLOAD_IMAGE_SUCCESS: ({ resData, key }, { propertyImages = [] }) => ({
      ...uploadFlags.success(),
      propertyImages: [...(key === PROPERTY_BROKER_AUTH ? [] : propertyImages), ...entriesOf(resData)],
    }),
    PP_UPLOAD_IMAGE_ERROR: uploadFlags.error,
    PP_DELETE_IMAGE_REQUEST: deleteFlags.request,
    PP_DELETE_IMAGE_SUCCESS: afterDelete,
    PP_DELETE_IMAGE_ERROR: deleteFlags.error,
    ...outcome('PP_MEDIA_POST', {
      busy: 'postingPropMedia',
      ok: 'propMediaSuccess',
      fail: 'propMediaFail',
      error: 'propMediaErrorData',
      data: 'propMediaData',
      from: 'resData',
      keep: true,
    }),
  },
  { personal: ['postingPropMedia'] },
);

export const uploadImages = dataAction('PP_UPLOAD_IMAGE_REQUEST');
export const deleteImages = dataAction('PP_DELETE_IMAGE_REQUEST');
export const postPropertyMediaData = dataAction('PP_MEDIA_POST_REQUEST');

const handleUploadImages = request({
  on: 'PP_UPLOAD_IMAGE_REQUEST',
  headers: 'upload',
  send: (api, { payload: { data } }) => sendFiles(api, PP_IMAGE_UPLOAD_URL, data.bodyData),
  list: ({ data }) => data,
  success: (resData, { payload: { data } }) => ({
    type: 'PP_UPLOAD_IMAGE_SUCCESS',
    payload: { resData, key: data.restData?.key },
  }),
  error: 'PP_UPLOAD_IMAGE_ERROR',
  personal: true,
});

export const mediaSaga = watch({
  every: {
    // A slow upload must not add its photos to the next listing that the form opens.
    *PP_UPLOAD_IMAGE_REQUEST(action) {
      yield race([call(handleUploadImages, action), take('CLEAR_LOCAL_PP_DATA')]);
    },
    // The back end learns of a removed photo from the next save of the media.
    *PP_DELETE_IMAGE_REQUEST({ payload: { data } }) {
      yield put({ type: 'PP_DELETE_IMAGE_SUCCESS', payload: { deletedImage: data.bodyData.image } });
    },
    PP_MEDIA_POST_REQUEST: request({
      on: 'PP_MEDIA_POST_REQUEST',
      send: (api, { payload: { data } }) => api.put<Body<MediaSection>>(PP_MEDIA_URL, data.bodyData),
      accept: 'both',
      success: resData => ({ type: 'PP_MEDIA_POST_SUCCESS', payload: { resData } }),
      error: 'PP_MEDIA_POST_ERROR',
      personal: true,
    }),
  },
});
