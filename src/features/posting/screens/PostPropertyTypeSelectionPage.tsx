import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { useBackKey } from '#/components/pages/back';
import { tone } from '#/components/theme/colors';
import { hasPPAuthority } from '#/domain/people/people';
import { gateBody, listingLink } from '#/domain/posting/entry';
import { AbsherVerifyPage } from '#/features/identity/screens/AbsherVerifyPage';
import { PPTypeSelectionPage } from '#/features/identity/screens/PPTypeSelectionPage';
import { UserCompanyVerificationPage } from '#/features/identity/screens/UserCompanyVerificationPage';
import { selectDeepLink } from '#/features/search/selectors';
import { clearDeepLinkURLData } from '#/features/search/state/deeplink';
import { trackLogin } from '#/features/session/events';
import { LoginPage } from '#/features/session/screens/LoginPage';
import { selectProfile, useIsSignedIn, useOwner, useUser } from '#/features/session/selectors';
import { createUserProfile } from '#/features/session/state/profile';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { selectDraft } from '../selectors';
import { FormPending } from '../widgets/form/FormPending';
import { PostPropertyUserPage } from './PostPropertyUserPage';

export type GateParams = { isOnBoardingScreen?: boolean; navigateBackSource?: string };

const CHECKS = {
  identity: AbsherVerifyPage,
  companyName: UserCompanyVerificationPage,
  listerType: PPTypeSelectionPage,
};

/** The one way into posting: it shows whatever the user still has to do, and at last their draft or a new listing. */
export function PostPropertyTypeSelectionPage({ route }: { route?: { params?: GateParams } }) {
  const isOnBoardingScreen = route?.params?.isOnBoardingScreen === true;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const user = useUser();
  const owner = useOwner();
  const isSignedIn = useIsSignedIn();
  const ppSession = useApp(state => state.postPropertyReducer.ppSession);
  const hasDraft = useApp(state => Boolean(selectDraft(state)));
  const isFetchingProfile = useApp(state => selectProfile(state).isAccountFetching === true);
  const isFetchingSteps = useApp(state => state.postPropertyReducer.stepsFeteching === true);

  /** What was found on this visit to be next. */
  const [known, setKnown] = useState<string>();
  const load = () => isSignedIn && dispatch(createUserProfile({ forListing: true }));
  useOnFocus(load, String(isSignedIn));
  const callprofileData = () => {
    setKnown(undefined);
    load();
  };
  usePendingLink(isSignedIn);

  // Whoever has signed in for a listing is past the first run, by whichever page they leave.
  useEffect(() => {
    if (isOnBoardingScreen && isSignedIn) dispatch(onBoardingScreenRender(false));
  }, [isOnBoardingScreen, isSignedIn, dispatch]);

  // Whoever is signed out in the middle of a check finds it as it was, with what was typed there.
  const begun = owner ? gateBody(owner, true, ppSession) : 'signIn';
  const body = isSignedIn || begun === 'drafts' ? gateBody(user, isSignedIn, ppSession) : begun;
  const backClick = () => {
    if (body === 'signIn') trackLogin(events.LOGIN_FORM_BACK, {}, false);
    if (!isOnBoardingScreen || isSignedIn) return navigation.goBack();
    // Whoever came from the first run and won't sign in goes on to the home page.
    dispatch(onBoardingScreenRender(false));
    navigation.replace(routes.HOME_PAGE_ROUTE);
  };
  const Check = body !== 'signIn' && body !== 'drafts' && CHECKS[body];
  useBackKey(body === 'signIn' || (isOnBoardingScreen && !Check) ? backClick : undefined);
  const isFetching = isFetchingProfile || isFetchingSteps;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFetching) return () => setKnown(body);
  }, [isFetching, body]);
  useEffect(() => {
    if (isFocused) return () => setKnown(undefined);
  }, [isFocused]);
  const isCovered = isSignedIn && isFetching && known !== body;

  return (
    <View style={styles.page}>
      <View aria-hidden={isCovered} style={styles.page}>
        {body === 'signIn' || (body === 'drafts' && hasDraft && hasPPAuthority(user)) ? (
          <NewHeader onClosePress={backClick} />
        ) : null}
        {Check ? (
          <Check callprofileData={callprofileData} backClick={backClick} />
        ) : body === 'drafts' ? (
          <PostPropertyUserPage />
        ) : (
          <LoginPage
            backBtnEnable={false}
            LoginRequestSourceProps={routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE}
          />
        )}
      </View>
      {isCovered ? (
        <View style={styles.cover}>
          <NewHeader onClosePress={backClick} />
          <FormPending />
        </View>
      ) : null}
    </View>
  );
}

/** Carries out, once, a link to one of the forms that has waited for the sign-in. */
function usePendingLink(isSignedIn: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const link = useApp(selectDeepLink);
  // The sign-in returns to this page first, which would close a form opened before.
  const isFocused = useIsFocused();
  const follow = useEffectEvent(() => {
    const form = listingLink(link?.module, link?.parameters);
    if (!form) return;
    goTo(navigation.navigate, form);
    dispatch(clearDeepLinkURLData());
  });
  useEffect(() => {
    if (isSignedIn && isFocused) follow();
  }, [isSignedIn, isFocused]);
  // Whoever leaves without signing in has given it up: it must not open a form at the next visit.
  useEffect(
    () => () => {
      dispatch(clearDeepLinkURLData());
    },
    [dispatch],
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: tone.white },
});
