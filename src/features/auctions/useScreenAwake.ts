import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { keepAwake } from '#/platform/phone';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { selectAuction } from './state/open';

/** One of these pages may open before the one below it lets go. */
let pages = 0;

/** For the pages of an auction: the screen stays on while the one in front shows a live one. */
export function useScreenAwake() {
  const isFocused = useIsFocused();
  const isLive = useApp(state => selectAuction(state)?.status === consts.LIVE);
  const isOn = isFocused && isLive;
  useEffect(() => {
    if (!isOn) return;
    pages += 1;
    if (pages === 1) keepAwake(true);
    return () => {
      pages -= 1;
      if (pages === 0) keepAwake(false);
    };
  }, [isOn]);
}
