import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { loginReducer, loginUserSaga } from './state/login';
import { firebaseReducer, firebaseSaga } from './state/push';
import { userInfoReducer } from './state/user';

export const session = {
  slices: { loginReducer, userInfoReducer, firebaseReducer },
  watchers: [loginUserSaga, firebaseSaga],
  screens: {
    [routes.LOGIN_PAGE_ROUTE]: later(() => import('./screens/LoginPage'), 'LoginPage'),
    [routes.OTP_VERIFICATION_PAGE_ROUTE]: later(
      () => import('./screens/OTPVerificationPage'),
      'OTPVerificationPage',
    ),
    [routes.EDIT_ACCOUNT_PAGE_ROUTE]: later(
      () => import('./screens/CreateOrEditAccountPage'),
      'CreateOrEditAccountPage',
    ),
  },
};
