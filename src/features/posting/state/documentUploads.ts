import { PP_FILE_UPLOAD_URL } from '#/services/endpoints/files';
import { type FileUpload, sendFile, type UploadResponse } from '#/services/files';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

declare module '#/state/actions' {
  interface AppActions {
    UPLOAD_IMAGE_REQUEST: { data: FileUpload & { uploadUrl?: string } };
  }
  interface AppAnswers {
    UPLOAD_IMAGE_REQUEST: UploadResponse;
  }
}

export const uploadDocuments = dataAction('UPLOAD_IMAGE_REQUEST');

export const uploadImageDocSaga = watch({
  every: {
    UPLOAD_IMAGE_REQUEST: request({
      on: 'UPLOAD_IMAGE_REQUEST',
      headers: 'upload',
      send: (api, { payload: { data } }) =>
        sendFile(api, data.uploadUrl ?? PP_FILE_UPLOAD_URL, data, { 'include-name': 'true' }),
      personal: true,
    }),
  },
});
