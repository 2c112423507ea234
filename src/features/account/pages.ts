import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { AccountHomePage } from './screens/AccountHomePage';
import { AccountSetting } from './screens/AccountSetting';
import { DeleteAccount } from './screens/DeleteAccount';
import { MoreInfo } from './screens/MoreInfo';
import { MorePage } from './screens/MorePage';
import { ProfilePage } from './screens/ProfilePage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.MORE_PAGE_SCREEN]: undefined;
    [routes.ACCOUNT_HOME_PAGE_ROUTE]: undefined;
    [routes.ACCOUNT_SETTING_PAGE_ROUTE]: undefined;
    [routes.DELETE_ACCOUNT_PAGE_ROUTE]: undefined;
    [routes.PROFILE_PAGE_SCREEN]: undefined;
  }
}

export const accountPages = screenTable({
  [routes.MORE_PAGE_SCREEN]: () => MorePage,
  [routes.NEW_MORE_PROFILE]: () => MoreInfo,
  [routes.PROFILE_PAGE_SCREEN]: () => ProfilePage,
  [routes.ACCOUNT_HOME_PAGE_ROUTE]: () => AccountHomePage,
  [routes.ACCOUNT_SETTING_PAGE_ROUTE]: () => AccountSetting,
  [routes.DELETE_ACCOUNT_PAGE_ROUTE]: () => DeleteAccount,
});
