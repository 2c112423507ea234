import { useEffect, useRef } from 'react';
import { StatusBar } from 'react-native';
import { Splash } from '#/components/pictures/Splash';
import { srpUpdateFilterSelection, updateFilterSelection } from '#/features/search/state/context';
import { selectSession } from '#/features/session/selectors';
import { actionAppConfig } from '#/features/session/state/appConfig';
import { actionZoomGalleryLastOrientPortrait, updateAppVersion } from '#/features/session/state/user';
import { endPageSplash } from '#/platform/splash';
import { trackEventName } from '#/services/analytics';
import { version } from '#/services/headers';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useApp, useAppDispatch } from '#/state/actions';

/** The splash, over the pages that are loading, and what is asked for before those are there. */
export function ConfigScreen() {
  const dispatch = useAppDispatch();
  const localAppVersion = useApp(state => selectSession(state).localAppVersion);
  const hasStarted = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each start
  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    // Android draws the clock in white until it is told otherwise, and the first page is as light as the splash.
    StatusBar.setBarStyle('dark-content');
    trackEventName(events.APP_OPEN_SPLASH_EVENT);
    if (localAppVersion !== version) {
      // Filters of another version may not be understood.
      dispatch(updateFilterSelection());
      dispatch(srpUpdateFilterSelection());
      dispatch(updateAppVersion(version));
    }
    dispatch(actionZoomGalleryLastOrientPortrait({ orient: consts.SCREEN_ORIENTATION_PORTRAIT }));
    dispatch(actionAppConfig({}));
  }, []);
  useEffect(() => endPageSplash, []);
  return <Splash />;
}
