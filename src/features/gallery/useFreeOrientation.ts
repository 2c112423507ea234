import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useIsInFront } from '#/components/pages/useIsInFront';
import { selectLastOrientation } from '#/features/session/selectors';
import { actionZoomGalleryLastOrientAdd, screenOrientation } from '#/features/session/state/user';
import { lockPortrait, turnScreen } from '#/platform/phone';
import { consts } from '#/services/names/consts';
import type { AppStore } from '#/state/store';

const TURNING = 500;

/** Lets the screen turn while the page is in front, starting the way that it was last left. */
export function useFreeOrientation() {
  const store = useStore() as AppStore;
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    const wasLandscape = selectLastOrientation(store.getState()) === consts.SCREEN_ORIENTATION_LANDSCAPE;
    turnScreen(wasLandscape ? 'landscape' : 'any');
    const release = wasLandscape ? setTimeout(turnScreen, TURNING, 'any') : undefined;
    return () => {
      clearTimeout(release);
      store.dispatch(actionZoomGalleryLastOrientAdd({ orient: screenOrientation() }));
      lockPortrait();
    };
  }, [store, isInFront]);
}
