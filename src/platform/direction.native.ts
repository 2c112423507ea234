import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';

export type Direction = 'rtl' | 'ltr';

/** The direction that the app was started in; it lasts until the next start. */
export const isRTL = () => I18nManager.isRTL;

/** Sets the layout direction; it applies at the next start. */
export function setDirection(direction: Direction) {
  I18nManager.allowRTL(direction === 'rtl');
  I18nManager.forceRTL(direction === 'rtl');
}

/** It always begins at the first page. */
export const restart = (_?: boolean) => reloadAppAsync();
