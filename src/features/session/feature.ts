import { routes } from '#/services/names/routes';
import { CreateOrEditAccountPage } from './screens/CreateOrEditAccountPage';
import { LoginPage } from './screens/LoginPage';
import { OTPVerificationPage } from './screens/OTPVerificationPage';
import { loginReducer, loginUserSaga } from './state/login';
import { firebaseReducer, firebaseSaga } from './state/push';
import { userInfoReducer } from './state/user';

export const session = {
  slices: { loginReducer, userInfoReducer, firebaseReducer },
  watchers: [loginUserSaga, firebaseSaga],
  screens: {
    [routes.LOGIN_PAGE_ROUTE]: LoginPage,
    [routes.OTP_VERIFICATION_PAGE_ROUTE]: OTPVerificationPage,
    [routes.EDIT_ACCOUNT_PAGE_ROUTE]: CreateOrEditAccountPage,
  },
};
