import { getAnalytics, logEvent, logScreenView, setUserProperties } from '@react-native-firebase/analytics';
import {
  getCrashlytics,
  log,
  setAttributes,
  setCrashlyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/crashlytics';
import { getInAppMessaging, setMessagesDisplaySuppressed } from '@react-native-firebase/in-app-messaging';
import {
  getAPNSToken,
  getMessaging,
  getToken,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';
import type { CrashReporting, Push, Service, Vendors } from './types';

const push: Push = {
  async token() {
    // iOS rejects `getToken` until the device has registered with Apple.
    if (!isDeviceRegisteredForRemoteMessages(getMessaging()))
      await registerDeviceForRemoteMessages(getMessaging());
    return getToken(getMessaging());
  },
  apnsToken: () => getAPNSToken(getMessaging()),
  listen({ foreground, background }) {
    onMessage(getMessaging(), foreground);
    setBackgroundMessageHandler(getMessaging(), async message => background(message));
  },
};

async function fetchRemoteConfig() {
  const config = getRemoteConfig();
  // The caller keeps the minimum interval, so every fetch here reaches the service.
  config.settings = { minimumFetchIntervalMillis: 0, fetchTimeoutMillis: 10_000 };
  // The setter calls the native side in a microtask, which has to run before the fetch.
  await Promise.resolve();
  await fetchAndActivate(config);
  return Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()]));
}

const appAnalytics: Service = {
  // The SDK throws on a name with anything but letters, digits and underscores.
  event: (name, properties) => logEvent(getAnalytics(), name.replace(/\W/g, '_'), properties),
  screen: name => logScreenView(getAnalytics(), { screen_name: name, screen_class: name }),
  person: (_, properties = {}) =>
    setUserProperties(
      getAnalytics(),
      Object.fromEntries(
        Object.entries(properties).map(([name, value]) => [name, value === null ? null : String(value)]),
      ),
    ),
};

// `getCrashlytics` installs a global error handler, which records the error and then calls the previous handler.
const crashReporting: CrashReporting = {
  start: ({ isEnabled, userId }) =>
    Promise.all([
      setCrashlyticsCollectionEnabled(getCrashlytics(), isEnabled),
      setUserId(getCrashlytics(), userId),
    ]),
  log: line => log(getCrashlytics(), line),
  setAttributes: attributes => setAttributes(getCrashlytics(), attributes),
};

export const firebase = {
  push,
  fetchRemoteConfig,
  appAnalytics,
  crashReporting,
  inAppMessages: { start: () => setMessagesDisplaySuppressed(getInAppMessaging(), false) },
} satisfies Vendors;
