import { useEffect } from 'react';
import { useToken } from '#/features/session/selectors';
import { useForeground } from '#/platform/life';
import { useReconnect } from '#/platform/useReconnect';
import { useAppDispatch } from '#/state/actions';

const SYNC = { type: 'ACTION_SYNC_USER_DATA' } as const;

/**
 * Keeps the marks of the device and those of the account in step: at every start, with each new token, and whenever the
 * person comes back to the app or the connection returns. Several places may ask for it at once; the watcher does it
 * once for all.
 */
export function useMarkSync() {
  const dispatch = useAppDispatch();
  const token = useToken();
  useForeground(() => dispatch(SYNC));
  useReconnect(() => dispatch(SYNC));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new token may stand for another person
  useEffect(() => {
    dispatch(SYNC);
  }, [token, dispatch]);
}
