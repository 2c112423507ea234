import { uploadImageDocReducer, uploadImageDocSaga } from './state/documentUploads';

export const posting = {
  slices: { uploadImageDocReducer },
  watchers: [uploadImageDocSaga],
};
