import { put } from 'redux-saga/effects';
import type { StoredFile } from '#/domain/files/address';
import { sendFiles, type UploadResponse } from '#/services/files';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import {
  afterDelete,
  type Deleted,
  deleteFlags,
  entriesOf,
  type UploadFlags,
  uploadFlags,
} from './uploadCases';

export const POST_PROJECT_LITE_DOC = 'postProjectLiteDoc';
/** Each document widget has a field of its own, which holds the names of its last upload. */
export type UploadKey = typeof POST_PROJECT_LITE_DOC | 'brokerAuthUpload';

export type UploadImageDocState = UploadFlags & { [Key in UploadKey | 'propertyImages']?: StoredFile[] };

declare module '#/state/actions' {
  interface AppActions {
    UPLOAD_IMAGE_REQUEST: { data: { bodyData: FormData; restData: { key: UploadKey; uploadUrl: string } } };
    UPLOAD_IMAGE_SUCCESS: { resData: UploadResponse; key: UploadKey };
    UPLOAD_IMAGE_ERROR: { error: unknown } | undefined;
    DELETE_IMAGE_REQUEST: { data: { bodyData: { image: StoredFile } } };
    DELETE_IMAGE_SUCCESS: Deleted;
    DELETE_IMAGE_ERROR: { error: unknown } | undefined;
    CLEAR_UPLOAD_IMAGES_DATA: { data: { key: UploadKey } };
  }
  interface AppState {
    uploadImageDocReducer: UploadImageDocState;
  }
}

const under = (key: UploadKey, entries: StoredFile[]): UploadImageDocState => ({ [key]: entries });

export const uploadImageDocReducer = slice(
  {} as UploadImageDocState,
  {
    UPLOAD_IMAGE_REQUEST: uploadFlags.request,
    UPLOAD_IMAGE_SUCCESS: ({ resData, key }) => ({
      ...uploadFlags.success(),
      ...under(key, entriesOf(resData)),
    }),
    UPLOAD_IMAGE_ERROR: uploadFlags.error,
    DELETE_IMAGE_REQUEST: deleteFlags.request,
    DELETE_IMAGE_SUCCESS: afterDelete,
    DELETE_IMAGE_ERROR: deleteFlags.error,
    CLEAR_UPLOAD_IMAGES_DATA: ({ data }) => under(data.key, []),
  },
  { personal: [POST_PROJECT_LITE_DOC, 'brokerAuthUpload', 'isImageUploading'] },
);

export const uploadImages = dataAction('UPLOAD_IMAGE_REQUEST');
export const deleteImages = dataAction('DELETE_IMAGE_REQUEST');
export const clearUploadImagesData = dataAction('CLEAR_UPLOAD_IMAGES_DATA');

export const uploadImageDocSaga = watch({
  every: {
    UPLOAD_IMAGE_REQUEST: request({
      on: 'UPLOAD_IMAGE_REQUEST',
      headers: 'upload',
      send: (api, { payload: { data } }) =>
        sendFiles(api, data.restData.uploadUrl, data.bodyData, { 'include-name': 'true' }),
      success: (resData, { payload }) => ({
        type: 'UPLOAD_IMAGE_SUCCESS',
        payload: { resData: resData ?? {}, key: payload.data.restData.key },
      }),
      error: 'UPLOAD_IMAGE_ERROR',
      personal: true,
    }),
    *DELETE_IMAGE_REQUEST({ payload }) {
      const image = payload.data.bodyData?.image;
      yield put(
        image
          ? { type: 'DELETE_IMAGE_SUCCESS', payload: { deletedImage: image } }
          : { type: 'DELETE_IMAGE_ERROR' },
      );
    },
  },
});
