import { requestCallBackReducer, requestCallbackSuccessSaga } from './state/callBack';
import { propertyScheduleReducer, schedulePropertySaga } from './state/viewing';
import { typedContactReducer, userContactReducer, userContactSaga } from './state/whatsAppLead';

export const leads = {
  slices: {
    propertyScheduleReducer,
    userContactReducer,
    requestCallBackReducer,
    userInfoReducer: typedContactReducer,
  },
  watchers: [schedulePropertySaga, userContactSaga, requestCallbackSuccessSaga],
};
