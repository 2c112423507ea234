import { type RouteName, routes } from '#/services/names/routes';

/** The pages behind the bar's entries. */
export const TABS: ReadonlySet<string> = new Set<RouteName>([
  routes.SRP_PAGE_ROUTE,
  routes.AUCTION_LIST_PAGE_ROUTE,
  routes.PROJECT_PAGE_ROUTE,
  routes.MORE_PAGE_SCREEN,
]);

/** The pages of the smaller stacks; each opens on its first. */
export const SIGN_IN = [
  routes.LOGIN_PAGE_ROUTE,
  routes.OTP_VERIFICATION_PAGE_ROUTE,
  routes.EDIT_ACCOUNT_PAGE_ROUTE,
];
export const POSTING = [routes.POST_PROPERTY_FORM_PAGE_ROUTE, routes.POST_PROPERTY_IMAGE_PAGE_ROUTE];

/** Routes that are no page of the main stack: pages of the tabs and of smaller stacks, and mere marks of a return. */
export const NESTED: ReadonlySet<RouteName> = new Set<RouteName>([
  routes.SRP_PAGE_ROUTE,
  routes.AUCTION_LIST_PAGE_ROUTE,
  routes.BOTTOM_PLUS_ICON,
  routes.PROJECT_PAGE_ROUTE,
  routes.MORE_PAGE_SCREEN,
  ...SIGN_IN,
  routes.AUCTION_DETAILS_FOLLOW_STATUS,
  routes.RESERVATION_MASTERPLAN_SHEET,
  routes.FOLLOWED_AUCTIONS_PAGE_ROUTE,
]);
