import { StackActions } from '@react-navigation/native';
import { BACK_AT } from '#/domain/auction/steps';
import type { User } from '#/domain/people/people';
import { insights } from '#/services/names/insights';
import { type Destination, routes } from '#/services/names/routes';
import { type Navigation, useAppNavigation } from '#/services/navigation';
import { type ContactRecord, handleContactClick } from '#/services/phone';
import { useOnFocus } from '#/state/useOnFocus';
import { trackContact } from './events';
import type { CodeParams } from './signIn';

/** Where a sign-in came from, and who it turned out to be. */
type Trip = Omit<CodeParams, 'loginData'> & { user?: User };
type Way = (main: Navigation, trip: Trip) => void;

/** To the page that lies under the sign-in. */
const back: Way = main => main.goBack();

/** To another page, which takes the place of the sign-in. Where it is open below for the same record, it learns more. */
const open =
  (find: (trip: Trip) => Destination): Way =>
  (main, trip) => {
    const { route, params } = find(trip);
    main.dispatch(StackActions.popTo(route, params, { merge: true }));
  };

const more: Way = main =>
  main.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });

const reservation = open(
  ({ passingData, isUnitReserved }): Destination => ({
    route: routes.MUHAKATAT_RESERVATION_PAGE,
    params: {
      passingData,
      isUnitReserved,
    },
  }),
);
const onboarding = open(
  (): Destination => ({
    route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE,
    params: { navigateBackSource: routes.OTP_VERIFICATION_PAGE_ROUTE },
  }),
);

type Return = {
  /** Once the person is signed in; without it, back to the page that lies under the sign-in. */
  to?: Way;
  /** Once a new account has got its name; false where the person is in the middle of something and none is asked for. */
  named?: Way | false;
};

/** Where each thing that asks for a sign-in has the person go afterwards; all others take them back. */
const RETURNS: Record<string, Return> = {
  [routes.HOME_PAGE_ROUTE]: { named: false },
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: { named: false },
  [routes.POST_SHARE_REQUIREMENT]: { named: false },
  [routes.AUCTION_DETAILS_FOLLOW_STATUS]: { named: false },
  [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: { to: onboarding, named: false },
  [routes.AUCTION_DETAILS_PAGE_ROUTE]: {
    to: open(
      ({ user, defaultParams }): Destination => ({
        route: routes.AUCTION_DETAILS_PAGE_ROUTE,
        params: {
          auctionBidStep: user?.isWallet
            ? BACK_AT.registration
            : user?.absher_id
              ? BACK_AT.deposit
              : BACK_AT.identity,
          params: defaultParams,
        },
      }),
    ),
    named: open(
      ({ defaultParams }): Destination => ({
        route: routes.AUCTION_DETAILS_PAGE_ROUTE,
        params: {
          auctionBidStep: BACK_AT.identity,
          params: defaultParams,
        },
      }),
    ),
  },
  [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]: {
    to: open(
      ({ defaultParams }): Destination => ({
        route: routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE,
        params: { ...defaultParams, confirmPayment: true },
      }),
    ),
    named: open(
      ({ defaultParams }): Destination => ({
        route: routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE,
        params: { ...defaultParams, auctionBidStep: BACK_AT.identity },
      }),
    ),
  },
  [routes.RESERVATION_MASTERPLAN_SHEET]: { to: reservation, named: reservation },
  [routes.WALLET_WITHDRAW_REQUEST_PAGE]: { named: false },
  [routes.MORE_PAGE_SCREEN]: { to: more },
  [insights.PROPERTY_INSIGHTS_FLAG]: { named: back },
};

const returnOf = ({ LoginRequestSourceRoute: from = '' }: Trip) => RETURNS[from] ?? {};
/** Whether a guest signs in for a call or a chat. */
export const isContact = ({ openWhatsApp, openCallDailer }: Trip) => Boolean(openWhatsApp || openCallDailer);

/** Whether the person of an accepted code names a new account before anything else. */
export const asksForName = (trip: Trip) =>
  !trip.user?.absher_id && !trip.user?.fullName && !isContact(trip) && returnOf(trip).named !== false;

/** Leaves the pages of the sign-in, and goes on with what waited for it. */
export function leaveSignIn(navigation: Navigation, trip: Trip, hasJustNamed = false) {
  const main = navigation.getParent<Navigation>() ?? navigation;
  const { to = back, named = trip.then ? back : more } = returnOf(trip);
  const way = isContact(trip) ? back : (hasJustNamed && named) || to;
  way(main, trip);
  trip.then?.(trip.user?.token ?? '');
  if (isContact(trip)) contact(trip, main);
}

/** A chat opens over the page that the person came back to, so that page is given time to show. */
const CHAT_PAUSE = 2000;

function contact(trip: Trip, main: Navigation) {
  trackContact(trip);
  const goOn = () => handleContactClick(true, trip as ContactRecord, main);
  if (trip.openCallDailer) goOn();
  else setTimeout(goOn, CHAT_PAUSE);
}

/**
 * For a page of the sign-in that has lost its purpose beneath others: it leads on to what it was opened from. What waited
 * for it there doesn't follow so late.
 */
export function useStepAside(isOver: boolean) {
  const navigation = useAppNavigation();
  useOnFocus(() => {
    if (isOver) navigation.getParent<Navigation>()?.goBack();
  });
}
