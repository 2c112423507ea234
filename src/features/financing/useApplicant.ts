import { useIsSignedIn, useUser } from '#/features/session/selectors';
import { useSignInCode } from '#/features/session/signIn';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';

/**
 * Who fills in a partner's form. `whenSignedIn` goes on at once for a signed-in user; a guest first enters the code
 * that is sent to the typed number. `loginFields` are added to that request.
 */
export function useApplicant(login_type: string, loginFields?: object) {
  const isSignedIn = useIsSignedIn();
  const user = useUser();
  const { busy, sendCode } = useSignInCode();
  return {
    account: isSignedIn ? user : undefined,
    busy,
    whenSignedIn(phoneNumber: string, then: () => void) {
      if (isSignedIn) return then();
      trackEventName(events.LOGIN_CONTINUE_CLICKED, { login_type });
      const LoginRequestSourceRoute = routes.PROPERTY_DETAIL_PAGE_ROUTE;
      const params = { then, login_type, login_initiation_screen: login_type, LoginRequestSourceRoute };
      sendCode(phoneNumber, params, loginFields);
    },
  };
}
