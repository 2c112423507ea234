import { useEffect } from 'react';
import { setCurrentMukhatatScreen } from '#/features/developments/state/plan';
import { useAppDispatch } from '#/state/actions';

/** Tells the plots map from which of a plan's pages it opens. */
export function usePlanScreen(screen: string) {
  const dispatch = useAppDispatch();
  useEffect(() => dispatch(setCurrentMukhatatScreen(screen)), [dispatch, screen]);
}
