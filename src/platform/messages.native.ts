import { applicationName } from 'expo-application';
import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  type Notification,
  type NotificationResponse,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { AppState } from 'react-native';
import { feedMessage, type PushMessage } from './messageFeed';

export { feedMessage, onMessage } from './messageFeed';
export { fetchRemote, remoteValue } from './remoteValues';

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
  // An iPhone keeps the sender's fields in the raw payload.
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return {
    messageId: identifier,
    notification: { title: content.title ?? undefined, body: content.body ?? undefined },
    data: { ...payload, ...content.data },
  };
}

/** The tap that started the app is both kept and reported by the phone: it counts once. */
let opened = '';
function open(response: NotificationResponse | null) {
  if (!response || response.notification.request.identifier === opened) return;
  opened = response.notification.request.identifier;
  // Else a restart of the app would open it again.
  clearLastNotificationResponse();
  feedMessage('opened', messageOf(response.notification));
}
addNotificationResponseReceivedListener(open);
open(getLastNotificationResponse());

addNotificationReceivedListener(notification => {
  const { trigger } = notification.request;
  // The app's own notifications are no news to it.
  if (trigger && 'type' in trigger && trigger.type === 'push')
    feedMessage(AppState.currentState === 'active' ? 'foreground' : 'background', messageOf(notification));
});

/** Shows a notification of the app's own; a tap on it arrives as an `opened` message with its own link. */
export async function showNotification({ notification, data }: PushMessage) {
  await scheduleNotificationAsync({
    content: { title: notification?.title, body: notification?.body, data },
    trigger: { channelId: CHANNEL },
  });
}

/** The token under which push messages reach this phone; null when the person wants none. */
export async function pushToken(): Promise<string | null> {
  // Android asks the person only once there is a channel.
  await setNotificationChannelAsync(CHANNEL, {
    name: applicationName ?? CHANNEL,
    importance: AndroidImportance.HIGH,
  });
  const { granted } = await requestPermissionsAsync();
  return granted ? String((await getDevicePushTokenAsync()).data) : null;
}
