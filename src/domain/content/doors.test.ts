import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { DOORS } from './doors';

const broker = { roleId: consts.PROPERTY_ADD_BY_BROKER };
const owner = { roleId: String(consts.PROPERTY_ADD_BY_OWNER) };

test.each([
  ['wallet, without one', DOORS.wallet({}, { user: owner }), routes.INTRO_EWALLET_PAGE_ROUTE],
  ['wallet', DOORS.wallet({}, { user: { isWallet: true } }), routes.WALLET_DESIGN],
  ['requirements, without one', DOORS.requirements({}, {}), routes.MM_ONBOARDING_SCREEN],
  ['requirements', DOORS.requirements({}, { requirements: 1 }), routes.MY_REQUIREMENTS_PAGE_ROUTE],
  ['listings', DOORS.myListings({}, { user: broker }), routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE],
  [
    'listings, as an owner beside the business app',
    DOORS.myListings({}, { user: owner, forcesBusinessApp: true }),
    routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
  ],
  [
    'listings, as a broker who has to use the business app',
    DOORS.myListings({}, { user: broker, forcesBusinessApp: true }),
    routes.SOFT_PROMPT_VIEW,
  ],
])('where a person’s own %s are', (_, { route }, expected) => {
  expect(route).toBe(expected);
});
