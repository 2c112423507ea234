import { shallowEqual } from 'react-redux';
import { inOrder } from '#/domain/myListings/deactivation';
import { fetchDeactivateReasons, selectDeactivationReasons } from '#/features/posting/state/masters';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** The reasons on offer, requested when they aren't held yet. */
export function useDeactivationReasons() {
  const dispatch = useAppDispatch();
  const { held, hasFailed } = useApp(selectDeactivationReasons, shallowEqual);
  useAsk(!held && fetchDeactivateReasons());
  return {
    reasons: inOrder(held),
    isLoading: !held && !hasFailed,
    hasFailed: !held && hasFailed,
    retry: () => dispatch(fetchDeactivateReasons()),
  };
}
