import { CommonActions } from '@react-navigation/native';
import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { type Destination, routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';

const PAYMENT_SCREENS: readonly string[] = [
  routes.PLAN_SCREEN,
  routes.INSIGHTS_PAYMENT_SCREEN,
  routes.PAYMENT_WEBVIEW,
  routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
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

const screensBeneath = (navigation: Navigation, without = PAYMENT_SCREENS) =>
  navigation.getState().routes.filter(({ name }) => !without.includes(name));

/** Takes the payment's screens off the stack, so that Back cannot lead to paying again, and shows `last` if given. */
export function endPayment(navigation: Navigation, last?: Destination, without = PAYMENT_SCREENS) {
  const stack = [
    ...screensBeneath(navigation, without),
    ...(last ? [{ name: last.route, params: last.params }] : []),
  ];
  if (stack.length)
    navigation.dispatch(
      CommonActions.reset({ ...navigation.getState(), index: stack.length - 1, routes: stack }),
    );
}

/** Returns to the listing whose insights were to be bought; it is opened anew unless it lies right beneath. */
export function backToListing(navigation: Navigation, id?: Id) {
  const beneath = screensBeneath(navigation).at(-1)?.params as { params?: { id?: Id } } | undefined;
  if (id === undefined || same(beneath?.params?.id, id)) endPayment(navigation);
  else endPayment(navigation, { route: routes.PROPERTY_DETAIL_PAGE_ROUTE, params: { params: { id } } });
}

/** After the premium plan is paid. A new requirement's confirmation closes too, because it still offers the plan. */
export function toUpgradedRequirement(navigation: Navigation, matchmakerReqId?: Id) {
  endPayment(navigation, undefined, [...PAYMENT_SCREENS, routes.MATCHMAKER_SUCCESS_REVAMP]);
  navigation.navigate(routes.MY_REQUIREMENT_PAGE_DETAILS, { matchmakerReqId, isPaymentSuccess: true });
}

export function toMyListings(navigation: Navigation, params?: { isNavigation: true }) {
  const route = routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE;
  if (screensBeneath(navigation).some(({ name }) => name === route)) navigation.navigate(route, params);
  else endPayment(navigation, { route, params });
}
