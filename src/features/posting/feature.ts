import { joinReducers } from '#/state/slice';
import { assigneeSaga } from './state/assignee';
import { uploadImageDocSaga } from './state/documentUploads';
import { generatedTextSaga } from './state/generatedText';
import { listingReducer, listingSaga } from './state/listing';
import { lookupsSaga } from './state/lookups';
import { mastersReducer, mastersSaga } from './state/masters';
import { mediaReducer, mediaSaga } from './state/media';

const postPropertyReducer = [mastersReducer, listingReducer, mediaReducer].reduce(joinReducers);

export const posting = {
  slices: { postPropertyReducer },
  watchers: [
    mastersSaga,
    listingSaga,
    mediaSaga,
    lookupsSaga,
    generatedTextSaga,
    assigneeSaga,
    uploadImageDocSaga,
  ],
};
