import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { userProfileReducer, userProfileSaga } from './state/profile';
import { lastViewReducer } from './state/view';

export const account = {
  slices: { userProfileReducer, userInfoReducer: lastViewReducer },
  watchers: [userProfileSaga],
  screens: {
    [routes.MORE_PAGE_SCREEN]: later(() => import('./screens/MorePage'), 'MorePage'),
    [routes.NEW_MORE_PROFILE]: later(() => import('./screens/MoreInfo'), 'MoreInfo'),
    [routes.ACCOUNT_HOME_PAGE_ROUTE]: later(() => import('./screens/AccountHomePage'), 'AccountHomePage'),
    [routes.ACCOUNT_SETTING_PAGE_ROUTE]: later(() => import('./screens/AccountSetting'), 'AccountSetting'),
    [routes.DELETE_ACCOUNT_PAGE_ROUTE]: later(() => import('./screens/DeleteAccount'), 'DeleteAccount'),
  },
};
