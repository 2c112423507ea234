import { isUserAbsherVerified } from '#/domain/people/people';
import { selectLogin, useUser } from '#/features/session/selectors';
import { useApp } from '#/state/actions';

/** The signed-in user's national identity. It is read from the user record, so it ends with the session. */
export function useIdentity() {
  const user = useUser();
  return {
    isAbsherVerified: isUserAbsherVerified(user),
    userNameEn: user?.englishName ?? '',
    userNameAr: user?.arabicName ?? '',
  };
}

/** For the loader of a page with `useIdentityCheck`: the record from the single-sign-on page is being sent. */
export const useIsSendingIdentity = () => useApp(state => selectLogin(state).isFatching === true);
