import { useRef } from 'react';
import { useStore } from 'react-redux';
import { hideBanner } from '#/components/notices/Banner';
import { showFailure } from '#/components/notices/outcomes';
import type { PassingData } from '#/domain/reservation/reservation';
import { createApi } from '#/services/api';
import { emit } from '#/services/bus';
import { SAVE_LEAD_CONTACTED } from '#/services/endpoints/saved';
import { consts } from '#/services/names/consts';
import { type NestedParams, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ContactRecord } from '#/services/phone';
import type { ActionType } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { autoLogin, type OtpInfo } from './state/login';
import { updateUserInfo } from './state/user';

/** The advertiser whom a guest wanted to call or write to. */
type Contact = Partial<Omit<ContactRecord, 'navigateTo' | 'screen'>> & {
  openCallDailer?: boolean;
  entityId?: number | string;
  entityType?: number | string;
  sourcePg?: number | string;
  contactType?: string;
  /** The texts that describe the contact, such as those of a call-back request. */
  leadContactInfo?: object | null;
  is_premium?: boolean;
  loginType?: string;
};

/** What a sign-in is opened with: its pages hand it on, and the person comes back by it. */
export type SignInParams = Contact & {
  /** What asked for the sign-in, by its route or mark: it decides where the person goes afterwards. */
  LoginRequestSourceRoute?: string;
  /** What waited for the sign-in; it runs once the person is back, and never when they give up. */
  then?: (token: string) => void;

  // For the page that is opened afterwards.
  passingData?: PassingData;
  isUnitReserved?: boolean;
  fromCDP?: boolean;
  defaultParams?: object;
  /** The campaign of the link that led here. */
  myReqData?: { source?: string };

  // For events.
  login_type?: string;
  lead_type?: string;
  login_initiation_screen?: string;
  screenType?: string;
  redirected_from?: string;
  /** Where in an auction it began, and what kind of home is sold there. */
  placement?: string;
  auction?: { property?: { propertyInfo?: { propertySubType?: string } } } | null;

  /** A sign-in by link has failed, and whether that began in a gallery. */
  isAuthVerificationFailed?: boolean;
  isFromGalleryCTA?: boolean;
};

/** What the code page is opened with. */
export type CodeParams = SignInParams & {
  /** Where the code was sent to. */
  loginData?: { phoneNumber?: string };
  /**
   * The code confirms a step of somebody who is signed in, which is `then`: another feature checks it with a request
   * of its own.
   */
  check?: { type: ActionType; payload: (code: string) => object };
  /** What the code is for, when it is not for a sign-in. */
  isWithdrawTxt?: string;
  isWalleCreated?: boolean;
  /** A requirement form asked for the sign-in. */
  isSYR?: boolean;
  source?: string;
  deeplink_url?: string;
};

/** What the account form is opened with: nothing, or all that a new account's code page had, with the accepted code. */
export type AccountParams = Omit<CodeParams, 'loginData'> & { loginData?: OtpInfo };

declare module '#/services/names/routes' {
  interface RouteParams {
    SIGNIN_SIGNUP_ROUTE: NestedParams<'LOGIN_PAGE_ROUTE' | 'OTPVerificationPage' | 'CreateEditAccountPage'>;
    LOGIN_PAGE_ROUTE: SignInParams | undefined;
    OTPVerificationPage: CodeParams | undefined;
    CreateEditAccountPage: AccountParams | undefined;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    'saveInsightsReducer/setOriginScreen': boolean;
  }
}

declare module '#/services/bus' {
  interface BusEvents {
    /** A link has signed a guest in. */
    SIGNED_IN_BY_LINK: undefined;
  }
}

/** True tells the price insights that the sign-in begun at their lock has created an account. */
export const setOriginScreen = (payload: boolean) =>
  ({ type: 'saveInsightsReducer/setOriginScreen', payload }) as const;

/** Records the call or the chat for which a guest signed in. Nobody waits for it. */
function saveLead(contact: Contact, token?: string) {
  const data = {
    entityId: contact.entityId,
    entityType: contact.entityType,
    sourcePg: contact.sourcePg,
    sourceDevice: 'ios',
    sourceModule: 'nearby',
    ctaType: contact.openWhatsApp ? consts.WHATSAPP : consts.CALL,
    contactType: contact.contactType ?? '',
  };
  createApi('user')
    .post(SAVE_LEAD_CONTACTED, data, { token })
    .catch(() => undefined);
}

/** Makes the person of an accepted answer the signed-in one; `lead` is the contact that they signed in for. */
export function finishSignIn({ dispatch }: AppStore, answer: OtpInfo, lead?: Contact) {
  if (lead) saveLead(lead, answer.data?.token);
  dispatch(updateUserInfo(answer));
}

/**
 * The same for a link, which may be somebody else's: the person learns whose account it is. Whoever is signed in by now
 * stays so, and the answer is false.
 */
export function finishLinkSignIn(...signedIn: Parameters<typeof finishSignIn>) {
  if (signedIn[0].getState().userInfoReducer.isLoginDone) return false;
  finishSignIn(...signedIn);
  emit('SIGNED_IN_BY_LINK', undefined);
  return true;
}

/** Signs a guest in with the ready sign-in that the answer to a link may bring, bare or as an answer of its own. */
export function signInFromLink(store: AppStore, brought?: object) {
  const { data = brought } = (brought ?? {}) as OtpInfo;
  const person = data as OtpInfo['data'];
  if (!person?.token) return;
  const answer = { status: true, data: person };
  if (finishLinkSignIn(store, answer)) store.dispatch(autoLogin(answer));
}

/** Tells what went wrong, with the server's sentence where it has one, until the person goes on. */
export function useProblem() {
  const shown = useRef(0);
  return {
    tell(reason?: unknown) {
      shown.current = showFailure(reason);
    },
    clear: () => hideBanner(shown.current),
  };
}

/**
 * Sends a code to a phone and opens the page that takes it: for the phone page, and for forms that have asked for the
 * number themselves. `params` say what goes on afterwards, as everywhere.
 */
export function useSignInCode(sent?: () => void) {
  const navigation = useAppNavigation();
  const { tell, clear } = useProblem();
  const opened = useRef<CodeParams>({});
  const { busy, send } = useAnswer('LOGIN_USER_REQUEST', {
    ok({ message }) {
      if (message !== 'OTP_SENT_FOR_LOGIN') return;
      sent?.();
      const screen = routes.OTP_VERIFICATION_PAGE_ROUTE;
      navigation.navigate(routes.SIGNIN_SIGNUP_ROUTE, { screen, params: opened.current });
    },
    failed: tell,
  });
  return {
    busy,
    sendCode(phoneNumber: string, params: CodeParams = {}, loginFields?: object) {
      clear();
      opened.current = { ...params, loginData: { phoneNumber } };
      const loginData = { phoneNumberCountryCode: consts.COUNTRY_CODE, phoneNumber, ...loginFields };
      send({ data: { loginData } });
    },
  };
}

type Gate = Omit<SignInParams, 'then' | 'LoginRequestSourceRoute'> & {
  /** What asked, where that decides which page follows; without it the person comes back to this one. */
  returnTo?: string;
};

/**
 * `whenSignedIn(then)` goes on at once for somebody who is signed in. A guest signs in first, comes back, and then it
 * goes on; whoever gives up causes nothing.
 */
export function useSignIn() {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  return function whenSignedIn(then: (token: string) => void, { returnTo, ...rest }: Gate = {}) {
    const { isLoginDone, authToken = '' } = store.getState().userInfoReducer;
    if (isLoginDone) return then(authToken);
    const params = { ...rest, then, LoginRequestSourceRoute: returnTo };
    navigation.navigate(routes.SIGNIN_SIGNUP_ROUTE, { screen: routes.LOGIN_PAGE_ROUTE, params });
  };
}
