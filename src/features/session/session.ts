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
 * The tokens of the running session. While the user still names a new account, the server has accepted their code and
 * sent tokens, but no session runs yet.
 */
export const tokensOf = ({ userInfoReducer: { isLoginDone, authToken, refreshToken } }: AppState) =>
  isLoginDone && refreshToken
    ? { access: authToken ?? '', refresh: refreshToken }
    : { access: '', refresh: '' };

/** Exchanges a refresh token for new tokens; undefined if the server refuses. */
async function fetchTokenAndRefreshToken(refreshToken: string) {
  const { status, data } = await makeNetworkCall<NewTokens>({
    url: ACCESS_TOKEN_URL,
    method: 'POST',
    headers: generateHeaders(),
    data: { refreshToken },
  });
  // A hotspot may answer with its own page, which says nothing about the session.
  if (!data || isUndecided(status)) throw new Error('Unanswered');
  return status === 200 && data.status === true ? data.data : undefined;
}

/**
 * What tabs tell each other about a person's session: its new tokens, that the server has refused the tokens of
 * `tokensAt`, or that the person `hasLeft`.
 */
type News = Pick<SessionState, 'userId'> & Pick<Tokens, 'tokensAt'> & Partial<Tokens> & { hasLeft?: true };

/** Tells the other tabs, once the app has started. */
let tell = (_: News) => {};

/** Now, and in any case later than `before`: tabs compare the times, and a clock may be set back. */
const timeAfter = (before = 0) => Math.max(Date.now(), isShared ? before + 1 : 0);

function put({ dispatch, getState }: AppStore, data: Tokens) {
  const { access: before } = tokensOf(getState());
  dispatch({ type: 'UPDATE_USER_INFO', payload: { data } });
  dispatch({ type: 'UPDATE_USER_INFO_AUTH_TOKEN', payload: { data } });
  noteSuccessor(before, tokensOf(getState()).access);
}

/** Another tab has news: it has newer tokens, lacks those of this tab, or the person has signed out there. */
function hear(store: AppStore, { userId, tokensAt, accessToken, refreshToken, hasLeft }: News) {
  const { access, refresh } = tokensOf(store.getState());
  const { userId: own, tokensAt: ownAt = 0 } = store.getState().userInfoReducer;
  if (!refresh || userId !== own) return;
  const isLater = tokensAt > ownAt;
  // This tab ends its own tokens too: if it was busy, they may be newer than those that the other tab has ended.
  if (hasLeft) isLater && signOut(store, refresh, access, true);
  else if (accessToken && refreshToken) isLater && put(store, { accessToken, refreshToken, tokensAt });
  else if (tokensAt < ownAt) tell({ userId, accessToken: access, refreshToken: refresh, tokensAt: ownAt });
}

/** How long another tab may take to answer. */
const ARRIVAL = 1000;

/**
 * Replaces the tokens. It takes those that another tab has got meanwhile; if there are none and `isDue`, it asks the
 * back end for new ones. If the back end refuses, another tab may have been quicker: that tab then tells its tokens.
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
    // The time before the request: a sign-out in another tab meanwhile is then later, and ends these tokens too.
    const renewedAt = timeAfter(tokensAt);
    const begun = await fetchTokenAndRefreshToken(refresh).catch(() => 'unanswered' as const);
    // Without an answer the session goes on with the tokens that it has.
    if (!begun || begun === 'unanswered') return begun;
    if (isOver()) {
      // The person has signed out meanwhile, but with the old refresh token: the new tokens are still valid.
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
 * Renews the stored session when the app starts; true as soon as the app need not wait for that any longer. The
 * server ends the old refresh token before its answer is here: if the app closes in between, the session is lost. So
 * an app that starts again within the hour keeps its tokens, until the back end rejects them.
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
    // If the clock was set back, `tokensAt` may lie in the future.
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
 * Signs out when the back end rejects the session. It first waits for the renewal: while that gets no answer, the
 * session goes on. A rejection is ignored if its token has been replaced since, or if a guest had asked.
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

/**
 * Asks people once to sign in, if their session ends while they wait for responses, or if a guest has sent what only an
 * account may.
 */
export function useSignInOffer(navigation: Pick<RootNavigation, 'dispatch'>) {
  const store = useStore<AppState>();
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
      // `push` opens the sign-in over the account form too, which is one of the sign-in's own pages.
      const login = { screen: routes.LOGIN_PAGE_ROUTE, params: {} };
      navigation.dispatch(StackActions.push(routes.SIGNIN_SIGNUP_ROUTE, login));
    };
    const [title, text] = store.getState().answers.isExpired
      ? (['login.signedOut', 'login.signedOutText'] as const)
      : (['signInTo.goOn', 'login.typedStays'] as const);
    ask(strings(title), strings(text), [
      { text: strings('app.close'), style: 'cancel', onPress: close },
      { text: strings('login.signIn'), onPress: signIn },
    ]);
  });
}

/** Tells the back end that a session has ended. The app doesn't wait for the answer. */
function logoutUserFromApp({ headers, refreshToken }: { headers: Headers; refreshToken: string }) {
  const secret = encodeURIComponent(refreshToken);
  makeNetworkCall({ url: LOGOUT_API_URL + secret, method: 'GET', headers, secret, once: true }).catch(
    () => undefined,
  );
}

/** Forgets who was signed in, here and at the third-party services. `event` is the last one sent in their name. */
export function forgetPerson({ dispatch, getState }: AppStore, event: string, isExpired = false) {
  const { userId, tokensAt } = getState().userInfoReducer;
  const told = trackEventName(event);
  // Every slice forgets its personal fields.
  dispatch({ type: 'RESET_USER_DATA', payload: { isExpired } });
  // After an expired session the same person usually comes back, so their files stay on the phone.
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
  /** The one way to sign out. With `isFromLoginPage` the app opens the More tab and says that it has signed out. */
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
