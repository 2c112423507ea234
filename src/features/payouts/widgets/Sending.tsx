import { useEffect } from 'react';
import { Loader } from '#/components/notices/Loader';
import { useCloseOnBack } from '#/components/pages/back';
import { useAppNavigation } from '#/services/navigation';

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
