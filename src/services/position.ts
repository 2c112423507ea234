import { ask, locate, locationAccess } from '#/platform/phone';
import type { Access, Point } from '#/platform/phoneTypes';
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
