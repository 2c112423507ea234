import { joinReducers } from '#/state/slice';
import { assigneeSaga } from './state/assignee';
import { uploadImageDocSaga } from './state/documentUploads';
import { generatedTextSaga } from './state/generatedText';
import { listingReducer, listingSaga } from './state/listing';
import { lookupsSaga } from './state/lookups';
import { mastersReducer, mastersSaga } from './state/masters';
import { mediaReducer, mediaSaga } from './state/media';
import { purposeSaga } from './state/purpose';
import { typedStepsReducer } from './state/typed';

const postPropertyReducer = [mastersReducer, listingReducer, mediaReducer].reduce(joinReducers);

/**
 * The steps are rows of `domain/posting/steps.ts`, and `domain/posting/fields.ts` decides which fields a
 * property type shows and requires. Each step uses `useStep` and draws a `StepFrame`. It loads its stored
 * section before the user can save it, and moves on only after the response to its own request. If the user
 * has changed nothing in a posted listing, the step saves nothing. A posting has two ids, `id` on the market
 * and `postPropertyId` in the form. Uploads are multipart requests through `services/files`.
 */
export const posting = {
  slices: { postPropertyReducer, typedStepsReducer },
  watchers: [
    mastersSaga,
    listingSaga,
    mediaSaga,
    lookupsSaga,
    generatedTextSaga,
    purposeSaga,
    assigneeSaga,
    uploadImageDocSaga,
  ],
};
