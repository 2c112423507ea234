import { useEffect } from 'react';
import { useAppNavigation } from '#/services/navigation';
import { Loader } from '../notices/Loader';
import { useBackKey } from './back';

const stay = () => {};

/** Blocks Back and the swipe back while an outcome is on its way that leaving the page would lose. */
export function useStay(isOn: boolean) {
  const navigation = useAppNavigation();
  useBackKey(isOn ? stay : undefined);
  useEffect(() => {
    if (!isOn) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, isOn]);
}

/** Covers a form while its request is in flight, and keeps the person on it until the outcome shows. */
export function Sending({ isOn }: { isOn: boolean }) {
  useStay(isOn);
  return <Loader isLoading={isOn} />;
}
