/*
 * Sample visits for the identity checks, with an account signed in for each. Two pages share the
 * same user type parameter, whatever the account.
 */
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

const asOwner = { userTypeVerificationId: consts.PROPERTY_ADD_BY_OWNER };

export const identity = {
  [routes.EWALLET_IAM_VERIFICATION]: { person: 'plain' },
  [routes.NID_VERIFICATION]: { person: 'plain' },
  [routes.EWALLET_I_AM_VERIFICATION_ROUTE]: {
    person: 'plain',
    // The return address can stand in the query unencoded because an origin and this path contain
    // no `&` or `#`.
    params: ({ address, language }) => ({
      url: `${address}/pages/identity/${language}?back=${address}/web/return`,
      incognito: true,
    }),
  },
  [routes.PP_TYPE_SELECTION_PAGE_ROUTE]: { person: 'individualBroker' },
  [routes.INDIVIDUAL_VERIFICATION_PAGE_ROUTE]: { person: 'owner', params: asOwner },
  [routes.ABSHER_ERROR_PAGE_ROUTE]: { person: 'plain', params: asOwner },
} satisfies FeatureVisits;
