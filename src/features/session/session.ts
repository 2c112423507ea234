import { StackActions } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { showBanner } from '#/components/notices/Banner';
import { useForeground } from '#/platform/life';
import { ask } from '#/platform/phone';
import { alone, isShared } from '#/platform/storage';
import { openTabs } from '#/platform/tabs';
import { clearTraces } from '#/platform/traces';
import { signOutOfAnalytics, trackEventName } from '#/services/analytics';
import { emit, useBus } from '#/services/bus';
import { ACCESS_TOKEN_URL, LOGOUT_API_URL } from '#/services/endpoints/session';
import { flags } from '#/services/flags';
import { generateHeaders, type Headers } from '#/services/headers';
import { recordErrorToSentry } from '#/services/monitoring';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { leaveAll, type RootNavigation } from '#/services/navigation';
import { isUndecided, makeNetworkCall } from '#/services/network';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { newerTokens, type Tokens } from './record';
import { allowRenewal, noteSuccessor, type Renewed, renewed, renewWith } from './renewal';
import type { NewTokens } from './state/login';
import { moengageUserLogout } from './state/push';
import type { SessionState } from './state/user';

/**
 * The tokens of the session that runs. Those of a code that was accepted but not yet acted on, as while a new account
 * gets its name, are no session.
 */
export const tokensOf = ({ userInfoReducer: { isLoginDone, authToken, refreshToken } }: AppState) =>
  isLoginDone && refreshToken
    ? { access: authToken ?? '', refresh: refreshToken }
    : { access: '', refresh: '' };

/** Exchanges a refresh token. A refusal brings no tokens. */
async function fetchTokenAndRefreshToken(refreshToken: string) {
  const { status, data } = await makeNetworkCall<NewTokens>({
    url: ACCESS_TOKEN_URL,
    method: 'POST',
    headers: generateHeaders(),
    data: { refreshToken },
  });
  // The page of a hotspot is no answer of the back end.
  if (!data || isUndecided(status)) throw new Error('Unanswered');
  return status === 200 && data.status === true ? data.data : undefined;
}

/**
 * What tabs tell each other of a person's session: its new tokens, that those of that time were refused, or that the person
 * `hasLeft`.
 */
type News = Pick<SessionState, 'userId'> & Pick<Tokens, 'tokensAt'> & Partial<Tokens> & { hasLeft?: true };

/** Reaches them once the app has started. */
let tell = (_: News) => {};

/** Now, and in any case later than `before`: tabs compare the times, and a clock may be set back. */
const timeAfter = (before = 0) => Math.max(Date.now(), isShared ? before + 1 : 0);

function put({ dispatch, getState }: AppStore, data: Tokens) {
  const { access: before } = tokensOf(getState());
  dispatch({ type: 'UPDATE_USER_INFO', payload: { data } });
  dispatch({ type: 'UPDATE_USER_INFO_AUTH_TOKEN', payload: { data } });
  noteSuccessor(before, tokensOf(getState()).access);
}

/** Another tab has news: it was quicker, lacks the tokens that this one has, or was signed out. */
function hear(store: AppStore, { userId, tokensAt, accessToken, refreshToken, hasLeft }: News) {
  const { access, refresh } = tokensOf(store.getState());
  const { userId: own, tokensAt: ownAt = 0 } = store.getState().userInfoReducer;
  if (!refresh || userId !== own) return;
  const isLater = tokensAt > ownAt;
  // A busy tab may have stored the session again, and its tokens may be newer than those that were signed out.
  if (hasLeft) isLater && signOut(store, refresh, access, true);
  else if (accessToken && refreshToken) isLater && put(store, { accessToken, refreshToken, tokensAt });
  else if (tokensAt < ownAt) tell({ userId, accessToken: access, refreshToken: refresh, tokensAt: ownAt });
}

/** How long another tab may take to answer. */
const ARRIVAL = 1000;

/**
 * Puts new tokens in place of those in force: the ones that another tab has got meanwhile, else, if `isDue`, those that the
 * back end gives. A refusal may mean that another tab was quicker, which then tells its own.
 */
async function renew(store: AppStore, isDue: boolean): Promise<Renewed> {
  const { getState } = store;
  const { userId, tokensAt = 0 } = getState().userInfoReducer;
  const { refresh } = tokensOf(getState());
  if (!refresh) return undefined;
  const isOver = () => tokensOf(getState()).refresh !== refresh;
  const takeTheirs = async () => {
    const tokens = await newerTokens();
    if (tokens && !isOver()) put(store, tokens);
  };

  const outcome = await alone('renewal', async (): Promise<Renewed> => {
    if (!isOver()) await takeTheirs();
    if (isOver() || !isDue) return undefined;
    // Not the time of the answer: who signs out in another tab before that ends these tokens too.
    const renewedAt = timeAfter(tokensAt);
    const begun = await fetchTokenAndRefreshToken(refresh).catch(() => 'unanswered' as const);
    // Without an answer the session goes on with the tokens that it has.
    if (!begun || begun === 'unanswered') return begun;
    if (isOver()) {
      // Signing out meanwhile named the token that was used up, and ended nothing.
      logoutUserFromApp({ refreshToken: begun.refreshToken, headers: generateHeaders(begun.accessToken) });
      return undefined;
    }
    const tokens = { ...begun, tokensAt: renewedAt };
    put(store, tokens);
    tell({ userId, ...tokens });
    return 'own';
  });
  if (outcome === 'own' || (outcome && !isOver())) return outcome;
  if (isShared && !isOver()) {
    tell({ userId, tokensAt });
    await new Promise<void>(done => {
      const timer = setTimeout(end, ARRIVAL);
      const unfollow = store.subscribe(() => isOver() && end());
      function end() {
        clearTimeout(timer);
        unfollow();
        done();
      }
    });
    if (!isOver()) await takeTheirs();
  }
  return isOver() ? 'taken' : undefined;
}

const PATIENCE = 10_000;
const HOUR = 3_600_000;

/**
 * Renews the stored session when the app starts; true as soon as nobody need wait for it any longer. The old refresh token
 * has lost its force before the answer is here, and if the app ends in between, the session is gone. So whoever starts again
 * within the hour keeps the tokens, until the back end rejects them.
 */
export function useRefreshToken(initialDone = false) {
  const store = useStore() as AppStore;
  const [done, setDone] = useState(initialDone);
  useForeground(allowRenewal);
  useEffect(() => {
    const tabs = openTabs<News>(news => hear(store, news));
    tell = tabs.tell;
    renewWith(isDue => renew(store, isDue));
    return tabs.close;
  }, [store]);
  useEffect(() => {
    const { tokensAt = 0 } = store.getState().userInfoReducer;
    if (!tokensOf(store.getState()).refresh) return setDone(true);
    allowRenewal();
    // A clock that has been set back tells nothing.
    if (Math.abs(Date.now() - tokensAt) < HOUR) return setDone(true);
    const timer = setTimeout(() => setDone(true), PATIENCE);
    renewed().finally(() => {
      clearTimeout(timer);
      setDone(true);
    });
  }, [store]);
  return done;
}

/**
 * Signs out when the back end rejects the session. A rejection waits for the renewal, and says nothing about the session
 * while that gets no answer. Nor does one of a token that has been replaced since, or of what a guest asked.
 */
export function useEventRegisterListener(navigation: RootNavigation | undefined) {
  const store = useStore() as AppStore;
  const { doLogout } = useLogout();
  useBus('ACCESS_TOKEN_EXPIRE_ERROR', async ({ isFromLoginPage = false, token }) => {
    const rejected = tokensOf(store.getState());
    if (!rejected.refresh || (token !== undefined && token !== rejected.access)) return;
    if ((await renewed()) === 'unanswered' || tokensOf(store.getState()).access !== rejected.access) return;
    doLogout(isFromLoginPage, navigation, rejected.refresh, rejected.access, true);
  });
}

/** Asks whoever waited for a response when the session ended to sign in, once for all that was waited for. */
export function useSignInOffer(navigation: Pick<RootNavigation, 'dispatch'>) {
  const isAsking = useRef(false);
  useBus('SIGNED_OUT', () => {
    if (isAsking.current) return;
    isAsking.current = true;
    const close = () => {
      isAsking.current = false;
    };
    const signIn = () => {
      close();
      emit('SIGN_IN_AGAIN', {});
      // Over the open page in any case: the account form is one of the sign-in's own.
      const login = { screen: routes.LOGIN_PAGE_ROUTE, params: {} };
      navigation.dispatch(StackActions.push(routes.SIGNIN_SIGNUP_ROUTE, login));
    };
    ask(strings('login.signedOut'), strings('login.signedOutText'), [
      { text: strings('app.close'), style: 'cancel', onPress: close },
      { text: strings('login.signIn'), onPress: signIn },
    ]);
  });
}

/** Tells the back end that a session ended; whether it hears it changes nothing here. */
function logoutUserFromApp({ headers, refreshToken }: { headers: Headers; refreshToken: string }) {
  const secret = encodeURIComponent(refreshToken);
  makeNetworkCall({ url: LOGOUT_API_URL + secret, method: 'GET', headers, secret, once: true }).catch(
    () => undefined,
  );
}

/** Forgets who was signed in, here and at the third-party services; `event` is the last that is known as theirs. */
export function forgetPerson({ dispatch, getState }: AppStore, event: string, isExpired = false) {
  const { userId, tokensAt } = getState().userInfoReducer;
  const told = trackEventName(event);
  // Every slice forgets its personal fields.
  dispatch({ type: 'RESET_USER_DATA', payload: { isExpired } });
  // Whoever is signed out without having asked for it comes back to their news.
  if (!isExpired) {
    tell({ userId, tokensAt: timeAfter(tokensAt), hasLeft: true });
    clearTraces().catch(recordErrorToSentry);
  }
  told.finally(signOutOfAnalytics);
  dispatch({ type: 'RESET_USER_INFO' });
  if (flags.IS_MOEANGAGE_ENABLED) moengageUserLogout();
}

function signOut(store: AppStore, refreshToken: string, accessToken: string, isExpired: boolean) {
  forgetPerson(store, events.MYPROFILE_LOGOUT_CLICKED, isExpired);
  logoutUserFromApp({ refreshToken, headers: generateHeaders(accessToken) });
}

export function useLogout() {
  const store = useStore() as AppStore;
  /** The one way to sign out. With `isFromLoginPage` it ends on the More tab and says so. */
  const doLogout = (
    isFromLoginPage: boolean,
    navigation: RootNavigation | undefined,
    refreshToken: string,
    accessToken: string,
    isExpired = false,
  ) => {
    signOut(store, refreshToken, accessToken, isExpired);
    if (isFromLoginPage) {
      if (navigation) leaveAll(navigation, routes.MORE_PAGE_SCREEN);
      showBanner({
        title: strings('accountHome.logoutSuccessMsg'),
        kind: 'success',
        autoHide: true,
      });
    }
  };
  return { doLogout };
}
