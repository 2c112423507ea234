import { use, useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { columnOf } from './column';
import { Shows } from './covered';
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

function useSize(side: 'width' | 'height') {
  use(Shows);
  return useSyncExternalStore(subscribe, () => device.size[side]);
}

/** The app's width in points. The caller renders again when the phone is turned or the window resized. */
export const useWindowWidth = () => useSize('width');
export const useWindowHeight = () => useSize('height');
