import { userProfileReducer, userProfileSaga } from './state/profile';
import { lastViewReducer } from './state/view';

export const account = {
  slices: { userProfileReducer, userInfoReducer: lastViewReducer },
  watchers: [userProfileSaga],
};
