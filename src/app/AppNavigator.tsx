import { DefaultTheme, NavigationContainer, useNavigationContainerRef } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { PageRenderer } from '#/components/pages/EmbeddedPage';
import { useUserFeedbackSync } from '#/features/insights/useUserFeedbackSync';
import { useSearchSync } from '#/features/places/state/recent';
import { selectResults } from '#/features/results/selectors';
import { useMarkSync } from '#/features/saved/useMarkSync';
import { startOver } from '#/features/search/state/copies';
import { selectSession, useUser } from '#/features/session/selectors';
import { useEventRegisterListener } from '#/features/session/session';
import { actionAppConfigReset, setCurrentUserDeviceData } from '#/features/session/state/appConfig';
import { getFirebaseToken } from '#/features/session/state/push';
import { onBoardingScreenRender, setLanguageClick } from '#/features/session/state/user';
import { useLoginDataSync } from '#/features/session/useLoginDataSync';
import { device } from '#/platform/device';
import { watchHistory } from '#/platform/historyBack';
import { lockPortrait } from '#/platform/phone';
import { write } from '#/platform/storage';
import { openTestDoor } from '#/platform/testDoor';
import { startAnalytics } from '#/services/analytics';
import { fetchConfig } from '#/services/flags';
import { generateId } from '#/services/headers';
import { traceNavigation } from '#/services/monitoring';
import { lightHeader, type ParamList, type RouteName } from '#/services/names/routes';
import { isRTL } from '#/services/texts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { useLinks } from './links';
import { HomeNavigator } from './navigation/HomeNavigator';
import { LateLayer } from './navigation/LateLayer';
import { linking } from './navigation/linking';
import { embeddedPage } from './navigation/RoutePage';
import { usePreloadedPages } from './navigation/useLatePages';
import { MaintenanceError } from './pages/MaintenanceError';

watchHistory();

const direction = isRTL() ? 'rtl' : 'ltr';
/** The browser's window keeps the name of the app. */
const NO_TITLE = { enabled: false };

const hasResults = (state: AppState) =>
  Boolean(selectResults(state).propertyListSuccess || selectResults(state).propertyListFail);

/** The app once the splash has given way: its pages, or the maintenance screen until the next start. */
export function AppNavigator({ isUnderMaintenance }: { isUnderMaintenance: boolean }) {
  const navigation = useNavigationContainerRef<ParamList>();
  const isShown = useApp(state => selectSession(state).isOnBoardingCheckout);

  const isReady = useFirstSteps();
  useStoredPerson();
  useLoginDataSync();
  useMarkSync();
  useUserFeedbackSync();
  useSearchSync();
  const { link, signInLink } = useLinks();
  usePreloadedPages(useApp(hasResults));
  useEventRegisterListener(navigation);
  useEffect(() => openTestDoor({ go: navigation.navigate, route: navigation.getCurrentRoute }), [navigation]);

  if (!isShown || !isReady) return null;
  if (isUnderMaintenance) return <MaintenanceError />;
  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      direction={direction}
      theme={DefaultTheme}
      navigationInChildEnabled
      documentTitle={NO_TITLE}
      onReady={() => traceNavigation(navigation)}
      onStateChange={state => {
        const name = state?.routes.at(-1)?.name as RouteName | undefined;
        setTimeout(
          () => StatusBar.setBarStyle(name && lightHeader.includes(name) ? 'light-content' : 'dark-content'),
          150,
        );
        // The requests of the new page share an id.
        setTimeout(generateId, 1200);
      }}
    >
      <PageRenderer value={embeddedPage}>
        <HomeNavigator />
        {link ? <LateLayer name="LinkRouter" told={{ link }} /> : null}
        {signInLink ? <LateLayer name="SignInLink" told={{ url: signInLink }} /> : null}
      </PageRenderer>
    </NavigationContainer>
  );
}

/** What comes before the pages; true once they can show. */
function useFirstSteps() {
  const dispatch = useAppDispatch();
  const choices = useApp(state => selectSession(state).isOpenOnBoardingTab);
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender);
  const wasSwitched = useApp(state => selectSession(state).selectedLocationReset);
  // After a change of the language the pages must not ask for the old search first.
  const [isReady, setIsReady] = useState(!wasSwitched);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with what the last run left
  useEffect(() => {
    if (choices > 0 && isFirstRun) dispatch(onBoardingScreenRender(false));
    lockPortrait();
    startAnalytics();
    fetchConfig().catch(() => undefined);
    dispatch(getFirebaseToken());
    dispatch(actionAppConfigReset());
    device.id().then(deviceUniqueId => dispatch(setCurrentUserDeviceData({ deviceUniqueId })));
    if (wasSwitched) for (const action of startOver().concat(setLanguageClick(false))) dispatch(action);
    setIsReady(true);
  }, []);
  return isReady;
}

/** The signed-in person also stands in the storage, where analytics and the tab bar read them without the store. */
function useStoredPerson() {
  const person = useUser();
  useEffect(() => {
    write('LOGIN_OBJECT', person ? JSON.stringify(person) : null);
  }, [person]);
}
