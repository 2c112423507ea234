// Mocks of the native side only: all of our own code runs, and the JavaScript of most libraries.
// A mock refuses what the library's Kotlin or Swift refuses, whatever its types allow.

/** What a phone keeps from one start of the app to the next. */
const mockPhone = {
  storage: new Map(),
  keychain: new Map(),
  /** The key store can refuse for a while. */
  isLocked: false,
  /** The services whose own key Android's key store has lost for good. @type {Set<string>} */
  lostKeys: new Set(),
  /** How often the app has ended. */
  ends: 0,
  forcesRTL: false,
  wantsRestart: false,
  /** A push message starts Android without a window. */
  hasWindow: true,
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
  /** What the app has asked a permission for. @type {string[]} */
  asked: [],
  /** The web pages that have left cookies and storage. @type {Set<string>} */
  traces: new Set(),
  /** The link that starts the app. */
  /** @type {string | null} */
  link: null,
  /** Those who listen to links in the running app. @type {Set<(event: { url: string }) => void>} */
  listening: new Set(),
  /** @param {string} url */
  follow(url) {
    for (const then of mockPhone.listening) then({ url });
  },
};
module.exports = { phone: mockPhone };

// Expo's globals are installed already; installing them again at a restart would replace Node's `fetch`.
jest.mock('expo/src/winter', () => ({}));

/** A store as one run of the app sees it: what is left of an ended run, such as a slow encryption, writes nothing more. */
function mockStore(held) {
  const { ends } = mockPhone;
  const inRun = change => async (name, value) => void (ends === mockPhone.ends && change(name, value));
  return {
    get: async name => held.get(name) ?? null,
    set: inRun((name, value) => held.set(name, value)),
    remove: inRun(name => held.delete(name)),
  };
}
jest.mock('@react-native-async-storage/async-storage', () => {
  const { get, set, remove } = mockStore(mockPhone.storage);
  return { getItem: get, setItem: set, removeItem: remove };
});
jest.mock('expo-secure-store', () => {
  const { get, set, remove } = mockStore(mockPhone.keychain);
  const nameOf = (name, { keychainService } = {}) => [keychainService, name].filter(Boolean).join(':');
  const refuse = async () => {
    throw new Error('The key store refuses');
  };
  const isLost = ({ keychainService = '' } = {}) => mockPhone.lostKeys.has(keychainService);
  return {
    async getItemAsync(name, options) {
      const held = await get(nameOf(name, options));
      if (!mockPhone.isLocked) return held && isLost(options) ? refuse() : held;
      if (process.env.EXPO_OS === 'ios') return refuse();
      // Android's says that it holds no such key, and the library then deletes the item (SecureStoreModule.kt).
      await remove(nameOf(name, options));
      return null;
    },
    setItemAsync: (name, value, options) =>
      mockPhone.isLocked || isLost(options) ? refuse() : set(nameOf(name, options), value),
    deleteItemAsync: remove,
  };
});
jest.mock('expo-crypto/build/aes/ExpoCryptoAES', () => require('./aes'));
jest.mock('expo-crypto/build/ExpoCrypto', () => ({ randomUUID: require('node:crypto').randomUUID }));

jest.mock('react-native/Libraries/Linking/Linking', () => ({
  __esModule: true,
  default: {
    getInitialURL: async () => mockPhone.link,
    addEventListener(_, then) {
      mockPhone.listening.add(then);
      return { remove: () => mockPhone.listening.delete(then) };
    },
    openURL: async () => true,
  },
}));

// A forced direction applies from the next start.
jest.mock('react-native/Libraries/ReactNative/NativeI18nManager', () => ({
  __esModule: true,
  default: {
    getConstants: () => ({ isRTL: mockPhone.forcesRTL, doLeftAndRightSwapInRTL: true }),
    allowRTL() {},
    forceRTL: isForced => Object.assign(mockPhone, { forcesRTL: isForced }),
  },
}));
globalThis.expo.reloadAppAsync = async () => void Object.assign(mockPhone, { wantsRestart: true });

jest.mock('expo-device', () =>
  process.env.EXPO_OS === 'android'
    ? { brand: 'acme', modelName: 'A1', modelId: null, designName: 'a1x', osName: 'acme/a1x:15/AP3A:user' }
    : { brand: 'Apple', modelName: 'iPhone 16', modelId: 'iPhone17,3', designName: null, osName: 'iOS' },
);
// Everything lies in view: what waits to come near is drawn too.
jest.mock('@react-native/jest-preset/jest/MockNativeMethods', () => {
  const { default: methods } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
  return { __esModule: true, default: { ...methods, measureInWindow: done => done(0, 0, 320, 100) } };
});
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('react-native-safe-area-context', () => {
  const mocks = require('react-native-safe-area-context/jest/mock').default;
  const { createElement, useEffect, useState } = require('react');
  const metrics = { frame: { x: 0, y: 0, width: 320, height: 640 }, insets: mockPhone.insets };
  return {
    ...mocks,
    // Before there is a window, the native side knows none, and tells them once it is laid out.
    initialWindowMetrics: mockPhone.hasWindow ? metrics : null,
    SafeAreaProvider({ initialMetrics, children }) {
      const [known, setKnown] = useState(initialMetrics);
      useEffect(() => setKnown(metrics), []);
      return known && createElement(mocks.SafeAreaProvider, { initialMetrics: known }, children);
    },
  };
});
globalThis.expo.modules.WebData = { clear: async () => mockPhone.traces.clear() };
jest.mock('react-native-webview', () => ({ source, incognito }) => {
  if (!incognito || process.env.EXPO_OS === 'android') mockPhone.traces.add(source?.uri);
  // Cookies and storage would outlive the page, and tell its site who comes next.
  if (!incognito && /[?&](authToken|checkoutId)=/.test(source?.uri))
    console.error(`A page that learns who opens it must be private: ${source.uri}`);
  return null;
});
jest.mock('react-native-pdf', () => 'Pdf');
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-share', () => ({}));
jest.mock('expo-audio', () => ({}));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationHandler() {},
  addNotificationReceivedListener() {},
  addNotificationResponseReceivedListener() {},
  getLastNotificationResponse: () => null,
  setNotificationChannelAsync: async () => null,
  async requestPermissionsAsync() {
    mockPhone.asked.push('notifications');
    return { granted: false };
  },
}));
