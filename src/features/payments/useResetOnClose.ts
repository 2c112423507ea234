import { useEffect, useEffectEvent } from 'react';
import { type AppAction, useAppDispatch } from '#/state/actions';

/** Dispatches these actions when the screen closes. */
export function useResetOnClose(...resets: AppAction[]) {
  const dispatch = useAppDispatch();
  const reset = useEffectEvent(() => {
    for (const action of resets) dispatch(action);
  });
  useEffect(() => () => reset(), []);
}
