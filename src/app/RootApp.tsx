import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideBanner, showOfflineBanner, WithBanners } from '#/components/notices/Banner';
import { TapShield } from '#/components/pages/TapShield';
import { Questions } from '#/components/sheets/Questions';
import { loadFaces } from '#/components/theme/fonts';
import { selectAppConfig } from '#/features/session/selectors';
import { useRefreshToken } from '#/features/session/session';
import { device } from '#/platform/device';
import { afterLaunch, beginLaunch, endSplash } from '#/platform/launch';
import { useOnline } from '#/platform/life';
import { useBus } from '#/services/bus';
import { generateId } from '#/services/headers';
import { useApp } from '#/state/actions';
import { AppNavigator } from './AppNavigator';
import { ConfigScreen } from './ConfigScreen';
import { incrementAppOpenedCount, refreshTexts, setUpLanguage, setUpRemoteValues } from './startUp';

/** How long the splash stays once everything is ready; a browser has drawn it long before. */
const SPLASH = { android: 600, ios: 1000, web: 0 }[device.os];

/**
 * The splash until the app can speak, and for a moment longer: the pages load beneath it then. Above both the message
 * banner.
 */
export function RootApp() {
  const isLanguageReady = useStartUp();
  const isConfigAsked = useApp(state => selectAppConfig(state).appConfigReqComplete === true);
  // The pages ask for the configuration again, and stay.
  const [isReady, setIsReady] = useState(false);
  if (!isReady && isLanguageReady && isConfigAsked) setIsReady(true);
  const [isTimeUp, setIsTimeUp] = useState(!SPLASH);
  useEffect(() => {
    if (!isReady || !SPLASH) return;
    const timer = setTimeout(() => {
      setIsTimeUp(true);
      endSplash();
    }, SPLASH);
    return () => clearTimeout(timer);
  }, [isReady]);
  const showAppNavigator = isReady && isTimeUp;

  // The first answers come while the splash shows, so this listens from the start.
  const [isUnderMaintenance, setIsUnderMaintenance] = useState(false);
  useBus('MAINTENAINCE_ERROR', () => setIsUnderMaintenance(true));
  useRefreshToken();
  useDelayedIdGeneration();
  useOfflineBanner(isLanguageReady);

  return (
    <WithBanners>
      <View style={styles.app}>
        {/* Not collapsable: what is in it would lie beside the splash, and partly above it. */}
        <View style={styles.app} collapsable={false} aria-hidden={!showAppNavigator}>
          {isReady ? <AppNavigator isUnderMaintenance={isUnderMaintenance} /> : null}
        </View>
        {showAppNavigator ? null : <ConfigScreen />}
        {/* Whoever taps on the splash means nothing that is beneath it. */}
        {SPLASH && showAppNavigator ? <TapShield /> : null}
      </View>
      <Questions />
    </WithBanners>
  );
}

function useStartUp() {
  const [isLanguageReady, setIsLanguageReady] = useState(false);
  useEffect(() => {
    // The splash has told of itself by now: the effects of what is drawn come first.
    beginLaunch(SPLASH > 0);
    incrementAppOpenedCount();
    Promise.all([new Promise<void>(setUpLanguage), loadFaces()]).then(() => setIsLanguageReady(true));
    setUpRemoteValues();
    afterLaunch(refreshTexts);
  }, []);
  return isLanguageReady;
}

/** The first requests share an id; what follows them starts another. */
function useDelayedIdGeneration(delay = 1500) {
  useEffect(() => {
    const timer = setTimeout(generateId, delay);
    return () => clearTimeout(timer);
  }, [delay]);
}

/** Says that the connection is gone until it is back. */
function useOfflineBanner(isLanguageReady: boolean) {
  const isOnline = useOnline();
  const shown = useRef<number>(undefined);
  const tell = useEffectEvent((isOnline: boolean) => {
    hideBanner(shown.current ?? 0);
    shown.current = isOnline ? undefined : showOfflineBanner();
  });
  useEffect(() => {
    if (!isLanguageReady) return;
    const timer = setTimeout(() => tell(isOnline), 200);
    return () => clearTimeout(timer);
  }, [isOnline, isLanguageReady]);
}

const styles = StyleSheet.create({ app: { flex: 1 } });
