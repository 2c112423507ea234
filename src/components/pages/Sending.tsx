import { useEffect } from 'react';
import { useAppNavigation } from '#/services/navigation';
import { Loader } from '../notices/Loader';
import { useBackKey } from './back';
import { useIsLong } from './clocks';

const stay = () => {};

/**
 * Blocks Back and the swipe back while an outcome is on its way that leaving the page would lose. Nobody is held for long:
 * what matters then is told without the page, by `left` of `useAnswer` or by `LeftOpen`.
 */
export function useStay(isOn: boolean) {
  const navigation = useAppNavigation();
  const isLong = useIsLong(isOn);
  const isHeld = isOn && !isLong;
  useBackKey(isHeld ? stay : undefined);
  useEffect(() => {
    if (!isHeld) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, isHeld]);
}

/** Covers a form while its request is in flight, and keeps the person on it until the outcome shows. */
export function Sending({ isOn }: { isOn: boolean }) {
  useStay(isOn);
  return <Loader isLoading={isOn} />;
}
