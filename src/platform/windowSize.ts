import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { columnOf } from './column';
import { device } from './device';

const listeners = new Set<() => void>();

Dimensions.addEventListener('change', windows => {
  // In a wide browser window the app is a column as wide as the body.
  const body = globalThis.document?.body;
  const { width, height } = columnOf(windows);
  device.size = { width: body?.clientWidth || width, height: body?.clientHeight || height };
  for (const listener of listeners) listener();
});

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** The app's width in points. The caller renders again when the phone is turned or the window resized. */
export const useWindowWidth = () => useSyncExternalStore(subscribe, () => device.size.width);
export const useWindowHeight = () => useSyncExternalStore(subscribe, () => device.size.height);
