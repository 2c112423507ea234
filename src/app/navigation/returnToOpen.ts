import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

type Payload = { params?: { screen?: string }; pop?: boolean; merge?: boolean };

function returning<S extends NavigationState, A extends NavigationAction>(
  router: Router<S, A>,
  merges: (payload: Payload) => boolean,
): Partial<Router<S, A>> {
  return {
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const payload = action.payload as Payload;
      const merge = payload.merge ?? merges(payload);
      return router.getStateForAction(
        state,
        { ...action, payload: { ...payload, pop: payload.pop ?? true, merge } },
        options,
      );
    },
  };
}

/**
 * For `UNSTABLE_router` of the stacks and of the tabs: `navigate` returns to an open page and merges its parameters.
 * A call that names a nested screen is not merged, or one tab's parameters would leak into the next.
 */
export const returnToOpen = <S extends NavigationState, A extends NavigationAction>(router: Router<S, A>) =>
  returning(router, ({ params }) => params?.screen === undefined);

/**
 * The same for the sign-in. A link may ask for it while it is open for something else, such as a call, which must not
 * follow then.
 */
export const returnAnew = <S extends NavigationState, A extends NavigationAction>(router: Router<S, A>) =>
  returning(router, () => false);
