import { personOf } from '#/domain/people/people';
import { selectSession } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import type { AppState } from '#/state/actions';

/** In these forms a browser counts as an iPhone, unlike in `platformName`. */
export const leadPlatform = () => (device.os === 'android' ? consts.ANDROID : consts.IOS);

/** The first values of a lead form: what the user typed last time, else their account's. */
export function knownContact(state: AppState) {
  const user = selectSession(state).loginObject;
  return {
    userName: personOf(user).name,
    phoneNumber: String(user?.phoneNumber ?? ''),
    ...state.userInfoReducer.userWhatsAppContactedData,
  };
}
