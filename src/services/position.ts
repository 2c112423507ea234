import { ask, locate, locationAccess, openSettings } from '#/platform/phone';
import type { Access, Point } from '#/platform/phoneTypes';
import { showAlertWithDefaultTitle } from './phone';
import { strings } from './texts';

/**
 * Tells where the phone is, or null at once when it cannot; the person may then try again.
 * Gives whether it may be read at all: only the phone's settings can change `blocked`.
 */
export async function findPosition(then: (point: Point | null) => void): Promise<Access> {
  const access = await locationAccess();
  const read = async () => {
    const point = await locate();
    then(point);
    if (!point)
      ask(strings('geoLocation.title'), strings('geoLocation.message'), [
        { text: strings('geoLocation.positive'), onPress: read },
        { text: strings('geoLocation.negative'), style: 'cancel' },
      ]);
  };
  if (access === 'granted') await read();
  return access;
}

/** Opens the app's page in the phone's settings, or says that it must be looked for. */
export async function openAppSettings() {
  if (!(await openSettings())) showAlertWithDefaultTitle(strings('locationPermission.settingOpenError'));
}

/** Explains why the phone's place is wanted, before or after a refusal. */
export const showAlertPermissionDenied = (allow: () => void, deny: () => void) =>
  ask(strings('locationPermission.title'), strings('locationPermission.allowPermission'), [
    { text: strings('locationPermission.allowPermissionPositive'), onPress: allow },
    { text: strings('locationPermission.negative'), style: 'cancel', onPress: deny },
  ]);

/** The same where only the phone's settings can change it. */
export const showAlertToOpenFromSettting = () =>
  ask(strings('locationPermission.title'), strings('locationPermission.allowFromSetting'), [
    { text: strings('locationPermission.allowFromSettingPositive'), onPress: openAppSettings },
    { text: strings('locationPermission.negative'), style: 'cancel' },
  ]);
