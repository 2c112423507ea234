import { applicationName } from 'expo-application';
import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type Notification,
  type NotificationResponse,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { feedMessage, type PushMessage } from './messageFeed';
import { vendors } from './vendors';

// Firebase gives the token and delivers messages. Expo asks for the permission, shows notifications in the
// foreground, and reports every tap, also on the notifications that Firebase showed.

export { feedMessage, onMessage } from './messageFeed';

/** Also named in app.json and firebase.json. */
const CHANNEL = 'default';

setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

function messageOf({ request: { identifier, content, trigger } }: Notification): PushMessage {
  // iOS keeps the sender's data in the raw payload.
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return {
    messageId: identifier,
    notification: { title: content.title ?? undefined, body: content.body ?? undefined },
    data: { ...payload, ...content.data },
  };
}

/** The tap that launched the app arrives twice, as the last response and as an event. */
let lastOpened = '';
function open(response: NotificationResponse | null) {
  if (!response || response.notification.request.identifier === lastOpened) return;
  lastOpened = response.notification.request.identifier;
  // Otherwise a restart of the app would open it again.
  clearLastNotificationResponse();
  feedMessage('opened', messageOf(response.notification));
}
addNotificationResponseReceivedListener(open);
open(getLastNotificationResponse());

vendors.push?.listen({
  foreground(message) {
    feedMessage('foreground', message);
    // iOS shows the message itself, through the handler above.
    if (Platform.OS === 'android' && message.notification) showNotification(message);
  },
  background: message => feedMessage('background', message),
});

/** Shows a local notification; a tap on it arrives as an `opened` message with the same data. */
export async function showNotification({ notification, data }: PushMessage) {
  await scheduleNotificationAsync({
    content: { title: notification?.title, body: notification?.body, data },
    trigger: { channelId: CHANNEL },
  });
}

/** This phone's Firebase push token; null when the user refuses notifications or the build has no Firebase. */
export async function pushToken(): Promise<string | null> {
  if (!vendors.push) return null;
  // Android shows the permission dialog only once a channel exists.
  await setNotificationChannelAsync(CHANNEL, {
    name: applicationName ?? CHANNEL,
    importance: AndroidImportance.HIGH,
  });
  const { granted } = await requestPermissionsAsync();
  return granted ? vendors.push.token() : null;
}
