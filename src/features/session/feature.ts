import { loginReducer, loginUserSaga } from './state/login';
import { firebaseReducer, firebaseSaga } from './state/push';
import { leadGenerationStatusSaga, userInfoReducer } from './state/user';

export const session = {
  slices: { loginReducer, userInfoReducer, firebaseReducer },
  watchers: [loginUserSaga, firebaseSaga, leadGenerationStatusSaga],
};
