// The phones' push messages, with Firebase and Expo's notifications mocked.
import type * as Messages from './messages.native';

const mockPhone = { OS: 'android', granted: true, isRegistered: false };
jest.mock('react-native', () => ({ Platform: mockPhone }));
jest.mock('expo-application', () => ({}));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationHandler() {},
  setNotificationChannelAsync() {},
  clearLastNotificationResponse() {},
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(async () => mockPhone),
}));
jest.mock('@react-native-firebase/analytics', () => ({}));
jest.mock('@react-native-firebase/crashlytics', () => ({}));
jest.mock('@react-native-firebase/in-app-messaging', () => ({}));
jest.mock('@react-native-firebase/remote-config', () => ({}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging() {},
  onMessage: jest.fn(),
  setBackgroundMessageHandler: jest.fn(),
  isDeviceRegisteredForRemoteMessages: () => mockPhone.isRegistered,
  registerDeviceForRemoteMessages: async () => Object.assign(mockPhone, { isRegistered: true }),
  getToken: async () =>
    mockPhone.isRegistered ? 'firebase-token' : Promise.reject(new Error('unregistered')),
}));
jest.mock('./vendors', () => jest.requireActual('./vendors.native'));

function startApp(phone: Partial<typeof mockPhone>, firebase = '1') {
  jest.resetModules();
  Object.assign(mockPhone, { isRegistered: false }, phone);
  process.env.EXPO_PUBLIC_FIREBASE = firebase;
  return {
    app: require('./messages.native') as typeof Messages,
    expo: require('expo-notifications'),
    messaging: require('@react-native-firebase/messaging'),
  };
}
afterAll(() => delete process.env.EXPO_PUBLIC_FIREBASE);

test.each([
  ['is allowed', true, '1', 'firebase-token', 1],
  ['is refused', false, '1', null, 1],
  ['has no Firebase to come from', true, '', null, 0],
])('the token when push %s', async (_, granted, firebase, token, dialogs) => {
  const { app, expo } = startApp({ granted }, firebase);
  expect(await app.pushToken()).toBe(token);
  expect(expo.requestPermissionsAsync).toHaveBeenCalledTimes(dialogs);
});

const data = { deepLinkUrl: 'https://selvar.example/a' };
test.each([
  ['android', { data, notification: { title: 'New homes' } }, 1],
  ['android', { data }, 0],
  ['ios', { data, notification: { title: 'New homes' } }, 0],
])('on %s the foreground message %j makes %i local notifications', async (OS, message, count) => {
  const { app, expo, messaging } = startApp({ OS });
  const [foreground, background] = [jest.fn(), jest.fn()];
  app.onMessage({ foreground, background });
  messaging.onMessage.mock.lastCall[1](message);
  await messaging.setBackgroundMessageHandler.mock.lastCall[1](message);
  expect([foreground.mock.calls, background.mock.calls]).toEqual([[[message]], [[message]]]);
  expect(expo.scheduleNotificationAsync).toHaveBeenCalledTimes(count);
});

test.each([
  ['android', { content: { data }, trigger: { type: 'push' } }],
  ['ios', { content: { data: null }, trigger: { type: 'push', payload: data } }],
])('on %s a tap that is reported twice opens its link once', (OS, request) => {
  const { app, expo } = startApp({ OS });
  const tap = expo.addNotificationResponseReceivedListener.mock.lastCall[0];
  const response = { notification: { request: { identifier: 'm1', ...request } } };
  const opened = jest.fn();
  tap(response);
  app.onMessage({ opened });
  tap(response);
  expect(opened.mock.calls).toEqual([[expect.objectContaining({ data })]]);
});
