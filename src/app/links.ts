import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { isRefusal } from '#/components/notices/outcomes';
import { moduleTypes } from '#/domain/links/modules';
import type { LinkRecord } from '#/domain/links/record';
import { readSignInLink } from '#/features/links/signIn/readLink';
import {
  type DeepLinkData,
  fetchResolveDeeplinkURL,
  type ResolvedLink,
} from '#/features/search/state/deeplink';
import { selectSession } from '#/features/session/selectors';
import { fcmConfiguration } from '#/features/session/state/push';
import { updateCheckOutOnBoarding } from '#/features/session/state/user';
import { onMessage } from '#/platform/messages';
import { ask, launchLink, onLink } from '#/platform/phone';
import { read, write } from '#/platform/storage';
import { trackEventName } from '#/services/analytics';
import { emit, useBus } from '#/services/bus';
import { log, withoutToken } from '#/services/log';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { makeCall, openWhastApp } from '#/services/phone';
import { beforeRestart } from '#/services/restart';
import { strings } from '#/services/texts';
import type { ActionOf } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';

declare module '#/services/bus' {
  interface BusEvents {
    /** A link that carries a sign-in, for a guest; it is neither logged nor resolved. */
    SIGN_IN_LINK: string;
  }
}

/** What this run of the app has opened: after a restart the phone names one of these as the link that started the app. */
const followed = new Set<string>();
const FOLLOWED = 'handleDeeplink';
/** The page that a restart comes back to. */
const LEFT_OPEN = 'restartLink';
beforeRestart(comesBackTo =>
  Promise.all([write(FOLLOWED, [...followed].join(' ')), write(LEFT_OPEN, comesBackTo)]),
);

/** The link that started the app, unless the run before a restart has opened it: then the page that it left open. */
async function freshLaunchLink() {
  const [url, earlier, leftOpen] = await Promise.all([launchLink(), read(FOLLOWED), read(LEFT_OPEN)]);
  write(FOLLOWED, null);
  write(LEFT_OPEN, null);
  if (url && !earlier?.split(' ').includes(withoutToken(url))) return url;
  // The next restart brings it once more.
  if (url) followed.add(withoutToken(url));
  return leftOpen;
}

/** Links are numbered as they come, so that a late response opens none over a newer one. */
let [newest, opened] = [0, 0];

type Options = { isLogin?: boolean; phoneNumber?: string };

function openLink(
  store: AppStore,
  hold: (link: ResolvedLink) => void,
  resolve: (question: ActionOf<'RESOLVE_DEEPLINK_REQUEST'>['payload']) => void,
  url: string,
  { isLogin = false, phoneNumber = '' }: Options = {},
) {
  const { getState, dispatch } = store;
  if (!url) return;
  if (url.includes('auth_token')) {
    followed.add(withoutToken(url));
    const { listing } = readSignInLink(url);
    // Whoever is signed in stays who they are, and sees what the link is about.
    if (listing && selectSession(getState()).isLoginDone) openLink(store, hold, resolve, listing.address);
    else emit('SIGN_IN_LINK', url);
    return;
  }
  const order = ++newest;
  if (!selectSession(getState()).isOnBoardingCheckout) {
    dispatch(updateCheckOutOnBoarding({ isOnBoardingCheckout: true }));
  }
  if (isLogin) {
    opened = order;
    const data = { locale: consts.EN, module: moduleTypes.login, parameters: { phoneNumber } };
    hold({ deepLinkData: { data }, deepLinkUrlData: url });
  } else {
    const onSuccess = (deepLinkData: DeepLinkData) => {
      if (!deepLinkData?.data?.module || order < opened) return;
      opened = order;
      followed.add(withoutToken(url));
      hold({ deepLinkData, deepLinkUrlData: url });
      addTrackingEvent(deepLinkData.data, url);
      emit('APP_OPEN_VIA_DEEPLINK', {});
    };
    resolve({ data: { url, onSuccess } });
  }
  log(events.DEEPLINK_REDIRECTED_EVENT);
  log(url);
}

/** Takes in every link that can open a screen; holds the last one that was resolved, and the last that signs in. */
export function useLinks() {
  const store = useStore() as AppStore;
  const [link, setLink] = useState<ResolvedLink | null>(null);
  // A record of its own for each link: the same one may come twice.
  const [signInLink, setSignInLink] = useState<{ url: string }>();
  useBus('LINK_RESOLVED', resolved => {
    opened = ++newest;
    setLink(resolved);
  });
  useBus('SIGN_IN_LINK', url => setSignInLink({ url }));
  const resolution = useAnswer(fetchResolveDeeplinkURL.type, {
    failed(reason, { payload: { data } }, status) {
      if (isRefusal(reason, status)) return;
      // The phone has taken the tapped message away, so nobody could tap it again.
      ask(strings('app.somethingWentWrong'), undefined, [
        { text: strings('app.close'), style: 'cancel' },
        { text: strings('app.retry'), onPress: () => open(data.url) },
      ]);
    },
  });
  function open(url: string, options?: Options) {
    openLink(store, setLink, resolution.send, url, options);
  }
  const follow = useEffectEvent(open);
  useEffect(() => {
    const handleDeeplink = (url: string, options?: Options) => follow(url, options);
    freshLaunchLink().then(url => handleDeeplink(url ?? ''));
    const stops = [
      onLink(url => handleDeeplink(url)),
      fcmConfiguration(url => handleDeeplink(url)),
      onMessage({
        inAppCampaignCustomAction: ({ action }) =>
          answerCampaign(store, handleDeeplink, action?.keyValuePair),
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [store]);
  return { link, signInLink };
}

/** A campaign's own button: it calls, writes, or asks a guest to sign in with the number at hand. */
function answerCampaign(
  { getState }: AppStore,
  handleDeeplink: (url: string, options: Options) => void,
  { call, login, whatsapp, msg = '' }: Record<string, string> = {},
) {
  if (call && login && !selectSession(getState()).loginObject) {
    if (login.split('/').at(-1) === moduleTypes.login)
      handleDeeplink(login, { isLogin: true, phoneNumber: call });
  } else if (call) makeCall(call);
  else if (whatsapp) openWhastApp(whatsapp, msg);
}

const REQUIREMENT_MODULES: readonly string[] = [
  moduleTypes.mmLandingPage,
  moduleTypes.mmsuccesspage,
  moduleTypes.myRequirement,
];

/** Notes which screen a link opened, and for requirement links where the person came from. */
export function addTrackingEvent({ parameters = {}, ...link }: LinkRecord, url: string) {
  const texts = Object.fromEntries(Object.entries(parameters).map(([name, value]) => [name, String(value)]));
  trackEventName(events.DEEPLINK_REDIRECTED_EVENT, link, texts, {
    deeplink_url: withoutToken(url).slice(0, 99),
  });
  const { source = '', id = '', req_id = id } = texts;
  if (REQUIREMENT_MODULES.includes(link.module ?? ''))
    trackEventName('MM_deeplink_clicked', { source, req_id });
  else if (link.module === moduleTypes.postRequirement)
    trackEventName('MM_deeplink_clicked', { source, draft_id: id });
}
