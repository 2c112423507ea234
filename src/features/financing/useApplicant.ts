import { useOwner } from '#/features/session/selectors';
import { useSignInCode } from '#/features/session/signIn';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';

/**
 * Who fills in a partner's form. `whenSignedIn` goes on at once for whoever came signed in: if their session has ended
 * since, the request says so. A guest first enters the code that is sent to the typed number. `loginFields` are added to
 * that request.
 */
export function useApplicant(login_type: string, loginFields?: object) {
  const account = useOwner();
  const { busy, sendCode } = useSignInCode();
  return {
    account,
    busy,
    whenSignedIn(phoneNumber: string, then: () => void) {
      if (account) return then();
      trackEventName(events.LOGIN_CONTINUE_CLICKED, { login_type });
      const LoginRequestSourceRoute = routes.PROPERTY_DETAIL_PAGE_ROUTE;
      const params = { then, login_type, login_initiation_screen: login_type, LoginRequestSourceRoute };
      sendCode(phoneNumber, params, loginFields);
    },
  };
}
