import { device } from './device';
import { feedMessage, onMessage, type PushMessage, shownNotifications } from './messageFeed';
import { openTestDoor } from './testDoor';

export { feedMessage, onMessage } from './messageFeed';
export { fetchRemote, remoteValue } from './remoteValues';

/** Shows a notification of the app's own; a tap on it arrives as an `opened` message with its own link. */
export async function showNotification(message: PushMessage) {
  shownNotifications.push(message);
}
onMessage({ foreground: showNotification });

/** The token under which push messages reach this phone; null when the person wants none. A browser has its id instead. */
export const pushToken = async (): Promise<string | null> => `browser-${await device.id()}`;

openTestDoor({ feedMessage, shownNotifications });
