import { useIdentity } from '#/features/identity/selectors';
import { useUser } from '#/features/session/selectors';
import { isRTL } from '#/platform/direction';

/** The name that the user's bank account must be in. */
export function useHolderName() {
  const { userNameAr, userNameEn } = useIdentity();
  const fullName = useUser()?.fullName;
  return (isRTL() ? userNameAr : userNameEn) || fullName || '';
}
