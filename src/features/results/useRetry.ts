import { useEffect, useRef } from 'react';
import { hideBanner, showOfflineBanner } from '#/components/notices/Banner';
import { useOnline } from '#/platform/life';

type Asked = { busy: boolean; failed: boolean; restart: () => void };

/** Asks for the list again; without a connection it says why nothing comes, until something does. */
export function useRetry({ busy, failed, restart }: Asked) {
  const isOnline = useOnline();
  const shown = useRef<number>(undefined);
  const isWell = !busy && !failed;
  useEffect(() => {
    if (!isWell || shown.current === undefined) return;
    hideBanner(shown.current);
    shown.current = undefined;
  }, [isWell]);
  return () => {
    restart();
    if (isOnline || shown.current !== undefined) return;
    shown.current = showOfflineBanner();
  };
}
