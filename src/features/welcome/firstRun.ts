import { selectSession } from '#/features/session/selectors';
import { onBoardingScreenRender, setOpenOnBoardingTab } from '#/features/session/state/user';
import type { AppStore } from '#/state/store';

/**
 * Decides, once for each start and before any page, whether the first run shows: to a new person, until they have
 * chosen something in it.
 */
export function beginFirstRun({ getState, dispatch }: AppStore) {
  const { isOnBoardingScreenRender: isShown, isOpenOnBoardingTab: choices } = selectSession(getState());
  if (isShown === undefined) {
    dispatch(setOpenOnBoardingTab(0));
    dispatch(onBoardingScreenRender(true));
  } else if (isShown && choices > 0) dispatch(onBoardingScreenRender(false));
  return selectSession(getState()).isOnBoardingScreenRender === true;
}

/** Whoever came for what a link opens gets that; the first run waits for the next start, unless it has served already. */
export function putOffFirstRun({ getState, dispatch }: AppStore) {
  const { isOnBoardingScreenRender: isShown, isOpenOnBoardingTab: choices } = selectSession(getState());
  if (isShown) dispatch(onBoardingScreenRender(choices ? false : undefined));
}
