import { useSteady } from '#/components/choices/useSteady';
import { isRefusal, isSignOut } from '#/components/notices/outcomes';
import { identityOf, identityRecord } from '#/domain/people/identity';
import { useUser } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { sendUserInfoToServer } from '#/features/session/state/login';
import { updateAbsherStatus } from '#/features/session/state/user';
import { getAbsherUrl, REDIRECT_URI } from '#/services/address';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { Returned } from '#/services/payment';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';

type IdentityCheck = {
  /** Opens the in-app national-ID check if the content service allows it; else the single-sign-on page. */
  inApp: boolean;
  /** What the back end must confirm after a single sign-on: an identity, or that the user is a citizen. */
  needs: 'identity' | 'citizen';
  /** The check has passed, its screens are closed and the identity is in the user record. */
  done: () => void;
  /** The user has signed on but is no citizen, and a message has told them so. */
  unmet?: () => void;
  /** The check has failed, and the user has been told so. */
  refused?: () => void;
  /** Set by the pages that admit a lister. */
  lister?: { listingRoleId?: string | number };
};

/** Returns the function that starts the national identity check for the signed-in user. */
export function useIdentityCheck({ inApp, needs, done, unmet, refused, lister }: IdentityCheck) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const user = useUser();
  const { tell } = useProblem();

  const { send } = useAnswer(sendUserInfoToServer.type, {
    ok(body) {
      const identity = identityOf(body);
      if (needs === 'citizen' && identity.ksa_citizen !== true) {
        tell(strings('postProperty.userVerification.notAuthorizedPP'));
        return unmet?.();
      }
      dispatch(updateAbsherStatus(identity));
      if (needs === 'citizen' || identity.absher_id) return done();
      tell(strings('postProperty.userVerification.verficationError'));
      refused?.();
    },
    failed(message, _, status) {
      tell(message);
      if (message && !isSignOut(message) && isRefusal(message, status)) refused?.();
    },
  });
  const onPassed = useSteady(done);
  const onRefused = useSteady(() => refused?.());
  const onReturned = useSteady((value?: Returned) => {
    // The web page also calls back when the user leaves it, but without a value.
    if (!value || value === 'undefined') return;
    const absherData = typeof value === 'string' && identityRecord(value, user?.id, lister?.listingRoleId);
    if (absherData) send({ data: { absherData, forListing: Boolean(lister) } });
    else tell();
  });

  return () => {
    if (inApp && strings('iamVerification.isNafathVerificationEnable'))
      return navigation.navigate(routes.EWALLET_IAM_VERIFICATION, {
        callBackFunction: onPassed,
        refused: onRefused,
      });
    navigation.navigate(lister ? routes.WEBVIEW_PAGE_ROUTE : routes.EWALLET_I_AM_VERIFICATION_ROUTE, {
      url: getAbsherUrl() + REDIRECT_URI,
      title: '',
      incognito: true,
      callBackFunction: onReturned,
    });
  };
}
