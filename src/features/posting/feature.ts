import { joinReducers } from '#/state/slice';
import { assigneeReducer, assigneeSaga } from './state/assignee';
import { uploadImageDocReducer, uploadImageDocSaga } from './state/documentUploads';
import { listingReducer, listingSaga } from './state/listing';
import { lookupsReducer, lookupsSaga } from './state/lookups';
import { mastersReducer, mastersSaga } from './state/masters';
import { mediaReducer, mediaSaga } from './state/media';

const postPropertyReducer = [
  mastersReducer,
  listingReducer,
  mediaReducer,
  lookupsReducer,
  assigneeReducer,
].reduce(joinReducers);

export const posting = {
  slices: { postPropertyReducer, uploadImageDocReducer },
  watchers: [mastersSaga, listingSaga, mediaSaga, lookupsSaga, assigneeSaga, uploadImageDocSaga],
};
