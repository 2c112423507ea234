import { useEffect, useRef } from 'react';
import { HideSnackBar, SnackBar } from '#/components/notices/SnackBar';
import { useOnline } from '#/platform/life';
import { strings } from '#/services/texts';

type Asked = { busy: boolean; failed: boolean; restart: () => void };

/** Asks for the list again; without a connection it says why nothing comes, until something does. */
export function useRetry({ busy, failed, restart }: Asked) {
  const isOnline = useOnline();
  const shown = useRef<number>(undefined);
  const isWell = !busy && !failed;
  useEffect(() => {
    if (!isWell || shown.current === undefined) return;
    HideSnackBar(shown.current);
    shown.current = undefined;
  }, [isWell]);
  return () => {
    restart();
    if (isOnline || shown.current !== undefined) return;
    shown.current = SnackBar(strings('app.nointernet'), 4, strings('app.nointernetDesc'), false, false, true);
  };
}
