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
 * The steps are rows of `domain/posting/steps.ts`, and `domain/posting/fields.ts` decides which fields a property
 * type shows and requires. Each step is `useStep` and a `StepFrame`: it reads its stored section before it can be
 * saved, and moves on only after its own response. Where nothing was changed in a posted listing, it saves nothing. A
 * posting has two ids, `id` on the market and `postPropertyId` in the form. Uploads are multipart requests through
 * `services/files`.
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
