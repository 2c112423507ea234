import { routes } from '#/services/names/routes';
import { AccountHomePage } from './screens/AccountHomePage';
import { AccountSetting } from './screens/AccountSetting';
import { DeleteAccount } from './screens/DeleteAccount';
import { MoreInfo } from './screens/MoreInfo';
import { MorePage } from './screens/MorePage';
import { userProfileReducer, userProfileSaga } from './state/profile';
import { lastViewReducer } from './state/view';

export const account = {
  slices: { userProfileReducer, userInfoReducer: lastViewReducer },
  watchers: [userProfileSaga],
  screens: {
    [routes.MORE_PAGE_SCREEN]: MorePage,
    [routes.NEW_MORE_PROFILE]: MoreInfo,
    [routes.ACCOUNT_HOME_PAGE_ROUTE]: AccountHomePage,
    [routes.ACCOUNT_SETTING_PAGE_ROUTE]: AccountSetting,
    [routes.DELETE_ACCOUNT_PAGE_ROUTE]: DeleteAccount,
  },
};
