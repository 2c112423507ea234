import { ask, locate, locationAccess, openSettings } from '#/platform/phone';
import type { Access, Point } from '#/platform/phoneTypes';
import { showAlertWithDefaultTitle } from './phone';
import { strings } from './texts';

/**
 * Reports the current position, or null at once when there is none; the user may then retry.
 * Resolves to the permission status; only the system settings can change `blocked`.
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

/** Opens the app's page in the phone's settings, or tells the user to open it by hand. */
export async function openAppSettings() {
  if (!(await openSettings())) showAlertWithDefaultTitle(strings('locationPermission.settingOpenError'));
}
