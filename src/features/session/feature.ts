import { appConfigReducer, appConfigSaga } from './state/appConfig';
import { loginReducer, loginUserSaga } from './state/login';
import { userProfileReducer, userProfileSaga } from './state/profile';
import { firebaseReducer, firebaseSaga } from './state/push';
import { userInfoReducer } from './state/user';

export const session = {
  slices: { loginReducer, userInfoReducer, firebaseReducer, appConfigReducer, userProfileReducer },
  watchers: [loginUserSaga, firebaseSaga, appConfigSaga, userProfileSaga],
};
