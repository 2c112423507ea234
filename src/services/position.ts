import { ask, locate, locationAccess, openSettings } from '#/platform/phone';
import type { Access, Point } from '#/platform/phoneTypes';
import { showAlertWithDefaultTitle } from './phone';
import { strings } from './texts';

/**
 * Reports the current position, or null at once when there is none; the user may then try `again`.
 * Resolves to the permission status; only the system settings can change `blocked`.
 */
export async function findPosition(then: (point: Point | null) => void, again: () => void): Promise<Access> {
  const access = await locationAccess();
  if (access !== 'granted') return access;
  const point = await locate();
  then(point);
  if (!point)
    ask(strings('geoLocation.title'), strings('geoLocation.message'), [
      { text: strings('geoLocation.positive'), onPress: again },
      { text: strings('geoLocation.negative'), style: 'cancel' },
    ]);
  return access;
}

/** Opens the app's page in the phone's settings, or tells the user to open it by hand. */
export async function openAppSettings() {
  if (!(await openSettings())) showAlertWithDefaultTitle(strings('locationPermission.settingOpenError'));
}
