import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { useStore } from 'react-redux';
import { PageRenderer } from '#/components/pages/EmbeddedPage';
import { useUserFeedbackSync } from '#/features/insights/useUserFeedbackSync';
import { useSearchSync } from '#/features/places/state/recent';
import { selectResults } from '#/features/results/selectors';
import { FirstSearch } from '#/features/results/widgets/FirstSearch';
import { useMarkSync } from '#/features/saved/useMarkSync';
import { startOver } from '#/features/search/state/copies';
import { renamePlaces } from '#/features/search/state/placeNames';
import { RECORD } from '#/features/session/record';
import { selectSession, useUser } from '#/features/session/selectors';
import { useEventRegisterListener, useSignInOffer } from '#/features/session/session';
import { actionAppConfigReset } from '#/features/session/state/appConfig';
import { getFirebaseToken } from '#/features/session/state/push';
import { setLanguageClick } from '#/features/session/state/user';
import { useLinkedAccount } from '#/features/session/useLinkedAccount';
import { useLoginDataSync } from '#/features/session/useLoginDataSync';
import { hasNews, selectLeftOpen } from '#/features/unsettled/unsettled';
import { beginFirstRun, putOffFirstRun } from '#/features/welcome/firstRun';
import { besideDrawing } from '#/platform/idle';
import { afterSplash } from '#/platform/launch';
import { useForeground } from '#/platform/life';
import { lockPortrait } from '#/platform/phone';
import { hasCome, write } from '#/platform/storage';
import { openTestDoor } from '#/platform/testDoor';
import { startAnalytics } from '#/services/analytics';
import { useBus } from '#/services/bus';
import { generateId } from '#/services/headers';
import { traceNavigation } from '#/services/monitoring';
import { lightHeader, type ParamList, type RouteName, type TabRoute } from '#/services/names/routes';
import { leaveAll } from '#/services/navigation';
import { startAnew } from '#/services/restart';
import { isRTL } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useLinks } from './links';
import { HomeNavigator } from './navigation/HomeNavigator';
import { LateLayer } from './navigation/LateLayer';
import { followNavigation, startPages } from './navigation/linking';
import { isForm } from './navigation/pages';
import './navigation/quietParams';
import { Rehearsal } from './navigation/Rehearsal';
import { embeddedPage } from './navigation/RoutePage';
import { useCloseOthers } from './navigation/useCloseOthers';
import { usePreloadedPages } from './navigation/useLatePages';
import { MaintenanceError } from './pages/MaintenanceError';

const direction = isRTL() ? 'rtl' : 'ltr';
const start = startPages();
/** The browser's window keeps the name of the app. */
const NO_TITLE = { enabled: false };

const hasResults = (state: AppState) =>
  Boolean(selectResults(state).propertyListSuccess || selectResults(state).propertyListFail);

/** The app beneath the splash and after it: its pages, or the maintenance screen until the next start. */
export function AppNavigator({ isUnderMaintenance }: { isUnderMaintenance: boolean }) {
  const navigation = useNavigationContainerRef<ParamList>();
  const store = useStore();
  const isShown = useApp(state => selectSession(state).isOnBoardingCheckout);

  const isReady = useFirstSteps();
  const [isAsked, setIsAsked] = useState(start !== undefined);
  useStoredPerson();
  useLoginDataSync();
  useMarkSync();
  useUserFeedbackSync();
  useSearchSync();
  const { link, signInLink } = useLinks();
  const hasLeftOpen = useApp(state => selectLeftOpen(state) !== '' || hasNews(state));
  const follow = useRef<() => void>(undefined);
  useEventRegisterListener(navigation);
  useSignInOffer(navigation);
  useCloseOthers(navigation);
  useLateRecord(navigation);
  useLinkedAccount(navigation);
  useEffect(() => {
    const route = () => (navigation.isReady() ? navigation.getCurrentRoute() : undefined);
    const leaveTo = (tab: TabRoute) => leaveAll(navigation, tab);
    openTestDoor({ go: navigation.navigate, leaveTo, route, store });
  }, [navigation, store]);

  if (!isShown || !isReady) return null;
  if (isUnderMaintenance) return <MaintenanceError />;
  if (!isAsked) return <FirstSearch onAsked={() => setIsAsked(true)} />;
  return (
    <NavigationContainer
      ref={navigation}
      initialState={start}
      direction={direction}
      theme={DefaultTheme}
      navigationInChildEnabled
      documentTitle={NO_TITLE}
      onReady={() => {
        traceNavigation(navigation);
        styleClock(navigation.getRootState());
        follow.current = followNavigation(navigation);
      }}
      onStateChange={state => {
        besideDrawing(() => follow.current?.());
        setTimeout(styleClock, 150, state);
        // The requests of the new page share an id.
        setTimeout(generateId, 1200);
      }}
    >
      <PageRenderer value={embeddedPage}>
        <HomeNavigator />
        <LatePages />
        {link ? <LateLayer name="LinkRouter" told={{ link }} /> : null}
        {hasLeftOpen ? <LateLayer name="LeftOpen" told={{}} /> : null}
        {signInLink ? <LateLayer name="SignInLink" told={{ link: signInLink }} /> : null}
      </PageRenderer>
    </NavigationContainer>
  );
}

/** Loads the late pages behind the first screen, and gets them ready. */
function LatePages() {
  const areLoaded = usePreloadedPages(useApp(hasResults));
  return areLoaded ? <Rehearsal /> : null;
}

/** The clock and battery above the page, light on a dark header. */
function styleClock(state?: NavigationState) {
  const name = state?.routes.at(-1)?.name as RouteName | undefined;
  StatusBar.setBarStyle(name && lightHeader.includes(name) ? 'light-content' : 'dark-content');
}

/** Does what must happen before the first page shows; returns true once the pages can show. */
function useFirstSteps() {
  const store = useStore() as AppStore;
  const { dispatch } = store;
  const wasSwitched = useApp(state => selectSession(state).selectedLocationReset);
  const isAtHome = useApp(state => selectSession(state).isOnBoardingScreenRender === false);
  // After a change of the language the stored search is out of date, and a first run has none yet. So the pages wait
  // until the effect below has begun a new one.
  const [isReady, setIsReady] = useState(isAtHome && !wasSwitched);
  useBus('APP_OPEN_VIA_DEEPLINK', () => putOffFirstRun(store));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with what the last run left
  useEffect(() => {
    const isFirstRun = beginFirstRun(store);
    lockPortrait();
    startAnalytics();
    // This asks the user for the permission to send push messages.
    afterSplash(() => dispatch(getFirebaseToken()));
    dispatch(actionAppConfigReset());
    if (wasSwitched || isFirstRun) for (const action of startOver()) dispatch(action);
    if (wasSwitched) dispatch(setLanguageClick(false));
    renamePlaces(store);
    setIsReady(true);
  }, []);
  return isReady;
}

/**
 * The phone may keep back the user's record when the app starts, so that the app begins without it. Once the record is
 * there, the app restarts with it when the user comes back. It doesn't while a form is open, because a restart would close
 * the form: the user may have left the app only to look up a code.
 */
function useLateRecord(navigation: ReturnType<typeof useNavigationContainerRef<ParamList>>) {
  const { getState } = useStore() as AppStore;
  useForeground(async () => {
    const isFillingIn = () =>
      navigation.isReady() && navigation.getRootState()?.routes.some(({ name }) => isForm(name));
    // A user who has signed in since has a new record, and the app adds to it what it can of the old one.
    const isFree = () => !isFillingIn() && !selectSession(getState()).isLoginDone;
    if (isFree() && (await hasCome(RECORD)) && isFree()) startAnew();
  });
}

/** The signed-in user also stands in the storage, where analytics reads them without the store. */
function useStoredPerson() {
  const person = useUser();
  useEffect(() => {
    write('LOGIN_OBJECT', person ? JSON.stringify(person) : null);
  }, [person]);
}
