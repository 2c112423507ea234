import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { device } from '#/platform/device';

/** Whether the keyboard shows on Android; always false elsewhere. */
export function useAndroidKeyboard() {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (device.os !== 'android') return;
    const shows = Keyboard.addListener('keyboardDidShow', () => setIsShown(true));
    const hides = Keyboard.addListener('keyboardDidHide', () => setIsShown(false));
    return () => {
      shows.remove();
      hides.remove();
    };
  }, []);
  return isShown;
}
