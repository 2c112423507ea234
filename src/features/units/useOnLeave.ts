import { useEffect, useEffectEvent } from 'react';
import { type AppAction, useAppDispatch } from '#/state/actions';

/** Dispatches these actions when the component unmounts. */
export function useOnLeave(actions: () => readonly AppAction[]) {
  const dispatch = useAppDispatch();
  const leave = useEffectEvent(() => {
    for (const action of actions()) dispatch(action);
  });
  useEffect(() => () => leave(), []);
}
