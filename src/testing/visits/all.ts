import type { BuiltRoute } from '#/app/features';
import { type RouteName, routes } from '#/services/names/routes';
import { abroad } from './abroad';
import { account } from './account';
import { auctionEntry } from './auctionEntry';
import { auctionHelp } from './auctionHelp';
import { auctionLists } from './auctionLists';
import { auctionPages } from './auctionPages';
import { deals } from './deals';
import { detail } from './detail';
import { financing } from './financing';
import { gallery } from './gallery';
import { groupAuctions } from './groupAuctions';
import { home } from './home';
import { identity } from './identity';
import { leads } from './leads';
import { maps } from './maps';
import { matching } from './matching';
import { myListings } from './myListings';
import { myRequirements } from './myRequirements';
import { payments } from './payments';
import { payouts } from './payouts';
import { places } from './places';
import { plans } from './plans';
import { plotsMap } from './plotsMap';
import { posting } from './posting';
import { projectPages } from './projectPages';
import { projects } from './projects';
import { requirementForm } from './requirementForm';
import { reservations } from './reservations';
import { results } from './results';
import { savedItems } from './savedItems';
import { session } from './session';
import { shell } from './shell';
import { shortForms } from './shortForms';
import { subUsers } from './subUsers';
import { units } from './units';
import { PEOPLE, type Scene, type Visit, type Visits } from './visit';
import { wallet } from './wallet';

/** A page that is built and has no visit does not compile. */
const TABLE: Visits<BuiltRoute> = {
  ...session,
  ...identity,
  ...maps,
  ...leads,
  ...gallery,
  ...financing,
  ...places,
  ...abroad,
  ...results,
  ...detail,
  ...posting,
  ...shortForms,
  ...myListings,
  ...subUsers,
  ...payments,
  ...wallet,
  ...payouts,
  ...plans,
  ...projects,
  ...units,
  ...plotsMap,
  ...projectPages,
  ...reservations,
  ...requirementForm,
  ...myRequirements,
  ...matching,
  ...auctionHelp,
  ...auctionEntry,
  ...auctionPages,
  ...groupAuctions,
  ...auctionLists,
  ...deals,
  ...savedItems,
  ...home,
  ...account,
  ...shell,
};

/** The navigator of each page that is not on the main stack. */
const PARENTS: { [R in RouteName]?: RouteName } = {
  [routes.SRP_PAGE_ROUTE]: routes.BOTTOMBAR_HOME_PAGE_ROUTE,
  [routes.AUCTION_LIST_PAGE_ROUTE]: routes.BOTTOMBAR_HOME_PAGE_ROUTE,
  [routes.PROJECT_PAGE_ROUTE]: routes.BOTTOMBAR_HOME_PAGE_ROUTE,
  [routes.MORE_PAGE_SCREEN]: routes.BOTTOMBAR_HOME_PAGE_ROUTE,
  [routes.LOGIN_PAGE_ROUTE]: routes.SIGNIN_SIGNUP_ROUTE,
  [routes.OTP_VERIFICATION_PAGE_ROUTE]: routes.SIGNIN_SIGNUP_ROUTE,
  [routes.EDIT_ACCOUNT_PAGE_ROUTE]: routes.SIGNIN_SIGNUP_ROUTE,
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: routes.POST_PROPERTY_PAGE_ROUTE,
};

function plan(route: RouteName, { name, person, given, params, forwardsTo = route }: Visit) {
  const parent = PARENTS[route];
  return {
    route: forwardsTo,
    title: name ? `${route} (${name})` : route,
    /** The phone number to sign in with; none for a guest. */
    phone: person && PEOPLE[person],
    /** The bar of the tabs leads on from here; the home page has it too. */
    hasTabs:
      PARENTS[forwardsTo] === routes.BOTTOMBAR_HOME_PAGE_ROUTE || forwardsTo === routes.HOME_PAGE_ROUTE,
    given,
    /** The arguments of `navigate` that open the page from anywhere. */
    target(scene: Scene): [route: RouteName, params?: object] {
      const own = typeof params === 'function' ? params(scene) : params;
      return parent ? [parent, { screen: route, params: own }] : [route, own];
    },
  };
}

export type PlannedVisit = ReturnType<typeof plan>;

/** Every visit to every page: what the phone walk and the browser sweeps go through. */
export const visits = (Object.entries(TABLE) as [RouteName, Visit | Visit[]][]).flatMap(([route, rows]) =>
  [rows].flat().map(visit => plan(route, visit)),
);
