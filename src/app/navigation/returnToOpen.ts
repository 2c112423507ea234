import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * For `UNSTABLE_router` of the stacks and of the tabs: `navigate` returns to an open page and merges its parameters.
 * A call that names a nested screen is not merged, or one tab's parameters would leak into the next.
 */
export function returnToOpen<S extends NavigationState, A extends NavigationAction>(
  router: Router<S, A>,
): Partial<Router<S, A>> {
  return {
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const payload = action.payload as { params?: { screen?: string }; pop?: boolean; merge?: boolean };
      const merge = payload.merge ?? payload.params?.screen === undefined;
      return router.getStateForAction(
        state,
        { ...action, payload: { ...payload, pop: payload.pop ?? true, merge } },
        options,
      );
    },
  };
}
