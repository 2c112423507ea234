import { useEffect } from 'react';
import { useAppNavigation } from '#/services/navigation';
import { Loader } from '../notices/Loader';
import { useCloseOnBack } from './back';

const stay = () => {};

/** Covers a form and blocks Back and the swipe back while its request is in flight, so that the outcome is seen. */
export function Sending({ isOn }: { isOn: boolean }) {
  const navigation = useAppNavigation();
  useCloseOnBack(isOn ? stay : undefined);
  useEffect(() => {
    if (!isOn) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, isOn]);
  return <Loader isLoading={isOn} />;
}
