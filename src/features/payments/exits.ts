import { CommonActions, StackActions } from '@react-navigation/native';
import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { type Destination, routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';

const CARD_PAGES: readonly string[] = [routes.PAYMENT_WEBVIEW, routes.PAYMENT_WEBVIEW_PAGE_ROUTE];
const PAYMENT_SCREENS: readonly string[] = [
  ...CARD_PAGES,
  routes.PLAN_SCREEN,
  routes.INSIGHTS_PAYMENT_SCREEN,
  routes.PAYMENT_PENDING_VIEW,
  routes.SUCCESS_SCREEN,
  routes.NEW_PAYMENT_FAILURE,
  routes.COMMISSION_PAGE_ROUTE,
  routes.COMMISSION_THANKS_PAGE_ROUTE,
  routes.PAYMENT_SECTION_SCREEN,
  routes.PAYMENT_RECEIPT_PAGE_ROUTE,
  routes.MUHAKATAT_RESERVATION_PAGE,
  routes.PAYMENT_FAILED,
  routes.FAILED_REGISTRATION,
];

/**
 * Closes those pages beneath for which `isOver` is true. A link can open the page of a payment a second time: once the
 * payment has ended on one page, the other must not offer it any longer.
 */
export function closeBeneath(navigation: Navigation, isOver: (name: string, params: object) => boolean) {
  for (const { key, name, params = {} } of navigation.getState().routes.slice(0, -1))
    if (isOver(name, params)) navigation.dispatch({ ...StackActions.pop(), source: key });
}

/** The pages below the payment that this page is part of. */
function pagesBeneath(navigation: Navigation, without = PAYMENT_SCREENS) {
  const { routes } = navigation.getState();
  return routes.slice(0, routes.findLastIndex(({ name }) => !without.includes(name)) + 1);
}

/**
 * Takes the payment's screens off the stack, so that Back can't lead to paying again. Then shows the page `last`, if given:
 * if that page is already open beneath, the user returns to it, and it gets the new parameters.
 */
export function endPayment(navigation: Navigation, last?: Destination, without = PAYMENT_SCREENS) {
  const state = navigation.getState();
  const stack = pagesBeneath(navigation, without);
  // The user has tapped twice, and the first tap has closed the payment.
  if (stack.length === state.routes.length) return;
  // `last` takes the place of this page. The card page may still lie over it.
  const own = state.routes.findLast(({ name }) => !CARD_PAGES.includes(name));
  if (last && own) stack.push(own);
  if (stack.length)
    navigation.dispatch(CommonActions.reset({ ...state, index: stack.length - 1, routes: stack }));
  if (last) navigation.dispatch(StackActions.popTo(last.route, last.params, { merge: true }));
}

/** Returns to the listing whose insights the payment was for. Opens it anew unless it lies right beneath. */
export function backToListing(navigation: Navigation, id?: Id) {
  const beneath = pagesBeneath(navigation).at(-1)?.params as { params?: { id?: Id } } | undefined;
  if (id === undefined || same(beneath?.params?.id, id)) endPayment(navigation);
  else endPayment(navigation, { route: routes.PROPERTY_DETAIL_PAGE_ROUTE, params: { params: { id } } });
}

/** After the premium plan is paid. A new requirement's confirmation closes too, because it still offers the plan. */
export function toUpgradedRequirement(navigation: Navigation, matchmakerReqId?: Id) {
  const params = { matchmakerReqId, isPaymentSuccess: true };
  endPayment(navigation, { route: routes.MY_REQUIREMENT_PAGE_DETAILS, params }, [
    ...PAYMENT_SCREENS,
    routes.MATCHMAKER_SUCCESS_REVAMP,
  ]);
}

export const toMyListings = (navigation: Navigation, params?: { isNavigation: true }) =>
  endPayment(navigation, { route: routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE, params });
