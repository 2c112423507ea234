import { device } from './device';
import { feedMessage, onMessage, type PushMessage, shownNotifications } from './messageFeed';
import { openTestDoor } from './testDoor';

export { feedMessage, onMessage } from './messageFeed';

/** Records the notification that a phone would show. */
export async function showNotification(message: PushMessage) {
  shownNotifications.push(message);
}
onMessage({ foreground: showNotification });

/** The browser gets no push messages; its device id stands in for the token. */
export const pushToken = async (): Promise<string | null> => `browser-${await device.id()}`;

openTestDoor({ feedMessage, shownNotifications });
