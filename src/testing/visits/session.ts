/*
 * Sample visits for login, code verification and account editing. Verification runs as a guest,
 * with the plain account's phone number.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const session = {
  [routes.LOGIN_PAGE_ROUTE]: {},
  [routes.OTP_VERIFICATION_PAGE_ROUTE]: { params: { loginData: { phoneNumber: '500000002' } } },
  [routes.EDIT_ACCOUNT_PAGE_ROUTE]: [
    { name: 'owner', person: 'owner' },
    { name: 'broker', person: 'broker' },
  ],
} satisfies FeatureVisits;
