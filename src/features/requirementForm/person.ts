import { personOf } from '#/domain/people/people';
import { selectProfile, selectSession } from '#/features/session/selectors';
import type { AppState } from '#/state/actions';

const savedUser = (state: AppState) => selectProfile(state).accountInfo?.data?.user;

/** The account's name and number; "" for what is not known. */
export const getFullName = (state: AppState, owner = selectSession(state).loginObject) =>
  personOf({ ...owner, fullName: owner?.previewFullName ?? owner?.fullName }, savedUser(state)).name;
const getNumber = (state: AppState) =>
  savedUser(state)?.mobileNumber || selectSession(state).loginObject?.phoneNumber || '';

/** The account's name and number, to lay over the typed ones. */
export function knownValues(state: AppState) {
  const [fullName, mobileNumber] = [getFullName(state), getNumber(state)];
  return { ...(fullName && { fullName }), ...(mobileNumber && { mobileNumber }) };
}
