/*
 * Follows a link that brings a guest back: it checks the link's one-time token, signs the person
 * in and loads the listing that the link names. A trip is kept in a ref from just before the token
 * is sent until end clears it, and goOn continues it with either the answer or the reason of the
 * failure. With a listing at hand, success opens the advertiser's page, and failure opens the
 * phone sign-in, which gets that same last step as a callback.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Live } from '#/components/notices/Live';
import { showFailure } from '#/components/notices/outcomes';
import { Dialog } from '#/components/sheets/Dialog';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { updateSuccessScreenPropertyItem } from '#/features/leads/state/callBack';
import { viewOf } from '#/features/listings/place';
import { markContacted } from '#/features/listings/useContact';
import { selectAppConfig, selectSession } from '#/features/session/selectors';
import { finishLinkSignIn } from '#/features/session/signIn';
import { type OtpInfo, verifyToken } from '#/features/session/state/login';
import { trackEventName } from '#/services/analytics';
import { emit } from '#/services/bus';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { type RootNavigation, useRootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { type Found, findListing } from './findListing';
import { type Linked, readSignInLink } from './readLink';

/** A link that is being followed. */
type Trip = { url: string; listing?: Linked };

const login_type = events.WA_AUTHENTICATION;

/**
 * The id is that of the listing shown, while type and page stay those of the link: unit 7 of
 * project 50 on page 923 gives entityId 50 with entityType 96.
 */
const paramsOf = ({ type, page }: Linked, { id }: Found) => ({
  entityId: id,
  entityType: type,
  srcPageValue: page,
  isRCB: false,
});

/** Shows the advertiser of the listing that the person signed in for. */
function showAdvertiser(store: AppStore, navigation: RootNavigation, linked: Linked, found: Found) {
  // The record reaches the page through the store, since the route carries only ids and codes.
  store.dispatch(updateSuccessScreenPropertyItem(found.record));
  markContacted(store, viewOf(found.record));
  const route = routes.REQUEST_CALLBACK_SUCCESS_SCREEN;
  const params = paramsOf(linked, found);
  emit('LINK_OPENS', undefined);
  // An open sign-in has served its purpose.
  if (isSigningIn(navigation)) navigation.dispatch(StackActions.replace(route, { params }));
  else navigation.navigate(route, { params });
}

/** Lets the person sign in by phone number instead, for the same listing: `then` follows. */
function failedNavigation(
  navigation: RootNavigation,
  linked: Linked,
  { record }: Found,
  reason: unknown,
  then: () => void,
) {
  // Here the id is the link's own: for unit 7 of project 50 it is 7, beside the contact details of
  // the project.
  const params = {
    isAuthVerificationFailed: true,
    leadContactInfo: record.leadContactInfo,
    entityId: linked.id,
    entityType: linked.type,
    srcPageValue: linked.page,
    redirtUrl: linked.address,
  };
  // Tracked before `then` is added, so the event does not carry the callback.
  trackEventName(events.LOGIN_FAILED, { ...params, failed_reason: String(reason ?? ''), login_type });
  const screen = routes.LOGIN_PAGE_ROUTE;
  emit('LINK_OPENS', undefined);
  navigation.navigate(routes.SIGNIN_SIGNUP_ROUTE, { screen, params: { ...params, then } });
}

/**
 * Looks at the last root route alone; without a root state the answer is false.
 */
const isSigningIn = (navigation: RootNavigation) =>
  navigation.getRootState()?.routes.at(-1)?.name === routes.SIGNIN_SIGNUP_ROUTE;

/**
 * Signs a guest in whom an advertiser's message brought back, and opens the listing that they asked about. Whoever is
 * signed in already stays who they are. What cannot be loaded leaves the person where they were.
 */
export function SignInLink({ link }: { link: { url: string } }) {
  const store = useStore() as AppStore;
  const navigation = useRootNavigation();
  // A ref, since goOn must see a change made while it waits. Each trip is a new object, so
  // identity tells two trips apart.
  const current = useRef<Trip>(undefined);
  const [isShown, setIsShown] = useState(false);
  const end = () => {
    current.current = undefined;
    setIsShown(false);
  };

  const goOn = async (answer?: OtpInfo, reason?: unknown) => {
    const trip = current.current;
    // Given up in the meantime.
    if (!trip) return;
    // Signed in by themselves in the meantime.
    if (selectSession(store.getState()).isLoginDone) return end();
    const { listing } = trip;
    // The sign-in is finished before the listing is loaded, so it stands even if loading fails or
    // the dialog is closed.
    if (answer) {
      const isKnown = Boolean(answer.data?.absher_id);
      const lead = listing && { entityId: listing.id, entityType: listing.type, sourcePg: listing.page };
      finishLinkSignIn(store, answer, isKnown ? undefined : lead);
    }
    const { sellerDetailsInfo } = selectAppConfig(store.getState());
    // A failed request counts as no listing, so the trip still ends below and the dialog does not
    // stay open.
    const found = listing && (await findListing(listing, sellerDetailsInfo).catch(() => undefined));
    // The dialog may have been closed or another link followed during the wait. Going on would
    // open a page that was given up, or end the newer trip.
    if (current.current !== trip) return;
    end();
    if (listing && found) {
      emit('APP_OPEN_VIA_DEEPLINK', {});
      // Runs at once after a success, or is handed to the phone sign-in to run later.
      const show = () => showAdvertiser(store, navigation, listing, found);
      if (!answer) return failedNavigation(navigation, listing, found, reason, show);
      trackEventName(events.LOGIN_SUCCESS, { ...paramsOf(listing, found), login_type });
      return show();
    }
    // Without a listing to show, a failure is told, and after a success an open sign-in is popped.
    // The target names the root navigator, as a nested one could take the pop instead.
    if (!answer) showFailure(reason);
    else if (isSigningIn(navigation))
      navigation.dispatch({ ...StackActions.pop(), target: navigation.getRootState()?.key });
  };
  const verification = useAnswer(verifyToken.type, {
    ok: answer => void goOn(answer),
    failed: reason => void goOn(undefined, reason),
  });

  const follow = useEffectEvent(({ url }: { url: string }) => {
    const { token, listing } = readSignInLink(url);
    // Phones may hand over a link twice, and its token counts once.
    if (!token || selectSession(store.getState()).isLoginDone || current.current?.url === url) return;
    // Set before the token is sent, so that the answer finds its trip and a repeat of the url is
    // dropped.
    current.current = { url, listing };
    setIsShown(true);
    if (listing) {
      const { id, type, page, address } = listing;
      trackEventName(events.REDIRECTED_FROM_SIGNIN_DEEPLINK, {
        entityId: String(id),
        entityType: String(type),
        srcPgValue: String(page),
        redi_url: address,
      });
    }
    verification.send({ data: { param: { auth_token: token } } });
  });
  // Depends on the link object, not its url, so the same url in a new object can be tried again
  // after its trip has ended.
  useEffect(() => follow(link), [link]);

  return isShown ? (
    <Dialog label={strings('login.authenticating')} onClose={end} style={styles.box}>
      <Live role="status" says={undefined}>
        <Text style={styles.text}>{strings('login.authenticating')}</Text>
      </Live>
      <ActivityIndicator size="large" color={tone.accent} />
    </Dialog>
  ) : null;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.ink },
});
