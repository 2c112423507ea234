/*
 * Gathers the leads reducers and sagas in one object; typedContactReducer is registered under the
 * key userInfoReducer.
 */
import { requestCallBackReducer, requestCallbackSuccessSaga } from './state/callBack';
import { schedulePropertySaga } from './state/viewing';
import { typedContactReducer, userContactSaga } from './state/whatsAppLead';

export const leads = {
  slices: {
    requestCallBackReducer,
    userInfoReducer: typedContactReducer,
  },
  watchers: [schedulePropertySaga, userContactSaga, requestCallbackSuccessSaga],
};
