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
    /** A link that can sign a guest in. The app neither logs nor resolves it. */
    SIGN_IN_LINK: string;
  }
}

/** The links that were opened. After a restart, the phone names one of them again as the link that started the app. */
const followed = new Set<string>();
const FOLLOWED = 'handleDeeplink';
/** The stored link to the page that opens again after a restart. */
const LEFT_OPEN = 'restartLink';
beforeRestart(comesBackTo =>
  Promise.all([write(FOLLOWED, [...followed].join(' ')), write(LEFT_OPEN, comesBackTo)]),
);

/** The link that started the app. If it was opened before a restart, the link to the page that was open then. */
async function freshLaunchLink() {
  const [url, earlier, leftOpen] = await Promise.all([launchLink(), read(FOLLOWED), read(LEFT_OPEN)]);
  write(FOLLOWED, null);
  write(LEFT_OPEN, null);
  if (url && !earlier?.split(' ').includes(withoutToken(url))) return url;
  // After the next restart, the phone will name this link again.
  if (url) followed.add(withoutToken(url));
  return leftOpen;
}

/** Each link gets a number when it comes, so that a late response doesn't open an old link over a newer one. */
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
    // A user who is signed in keeps their account, and sees the listing that the link is about.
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

/** Receives all links. Returns the last one that was resolved, and the last one that can sign a guest in. */
export function useLinks() {
  const store = useStore() as AppStore;
  const [link, setLink] = useState<ResolvedLink | null>(null);
  // Each link gets a new record, because the same link may come twice.
  const [signInLink, setSignInLink] = useState<{ url: string }>();
  useBus('LINK_RESOLVED', resolved => {
    opened = ++newest;
    setLink(resolved);
  });
  useBus('SIGN_IN_LINK', url => setSignInLink({ url }));
  const resolution = useAnswer(fetchResolveDeeplinkURL.type, {
    failed(reason, { payload: { data } }, status) {
      if (isRefusal(reason, status)) return;
      // The phone removes a message that was tapped, so the user can't tap it again.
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

/** Does what a button in a campaign's message asks for: a call, a chat, or a guest's sign-in with the given number. */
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

/** Tells analytics which page a link opened, and for links to requirements also which campaign they came from. */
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
