import { sendFiles } from '#/services/files';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

declare module '#/state/actions' {
  interface AppActions {
    UPLOAD_IMAGE_REQUEST: { data: { bodyData: FormData; restData: { uploadUrl: string } } };
  }
}

export const uploadDocuments = dataAction('UPLOAD_IMAGE_REQUEST');

export const uploadImageDocSaga = watch({
  every: {
    UPLOAD_IMAGE_REQUEST: request({
      on: 'UPLOAD_IMAGE_REQUEST',
      headers: 'upload',
      send: (api, { payload: { data } }) =>
        sendFiles(api, data.restData.uploadUrl, data.bodyData, { 'include-name': 'true' }),
      personal: true,
    }),
  },
});
