import { Loader } from '#/components/notices/Loader';
import { useBackKey } from '#/components/pages/back';

const stay = () => {};

/** Covers a form and holds Android's back key while its request is in flight, so that the outcome is seen. */
export function Sending({ isOn }: { isOn: boolean }) {
  useBackKey(isOn ? stay : undefined);
  return <Loader isLoading={isOn} />;
}
