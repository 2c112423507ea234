import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CreateOrEditAccountPage } from './screens/CreateOrEditAccountPage';
import { LoginPage } from './screens/LoginPage';
import { OTPVerificationPage } from './screens/OTPVerificationPage';

export const sessionPages = screenTable({
  [routes.LOGIN_PAGE_ROUTE]: () => LoginPage,
  [routes.OTP_VERIFICATION_PAGE_ROUTE]: () => OTPVerificationPage,
  [routes.EDIT_ACCOUNT_PAGE_ROUTE]: () => CreateOrEditAccountPage,
});
