import { MAPBOX_DIRECTION } from './endpoints/mapServices';
// Our analytics and monitoring code together with the phones' adapters; only the SDKs are mocked.
import { events } from './names/events';

let mockCalls: [string, ...unknown[]][] = [];
const mockPhone = { OS: 'android', stored: new Map<string, string>() };
/** An SDK whose functions note their calls, unless `own` gives them. */
const mockSdk = (sdk: string, own: Record<string, unknown> = {}): Record<string, unknown> =>
  new Proxy<Record<string, unknown>>(
    { __esModule: true, ...own },
    {
      get: (given, name: string) =>
        name in given || name === 'then'
          ? given[name]
          : async (...values: unknown[]) => void mockCalls.push([`${sdk}.${name}`, ...values]),
    },
  );

jest.mock('#/platform/vendors', () => jest.requireActual('#/platform/vendors.native'));
jest.mock('#/platform/uncaught', () => jest.requireActual('#/platform/uncaught.native'));
jest.mock('#/platform/storage', () => ({ read: async (key: string) => mockPhone.stored.get(key) ?? null }));
jest.mock('react-native', () => ({ Platform: mockPhone }));
jest.mock('@react-native-firebase/analytics', () => mockSdk('analytics', { getAnalytics: () => 'app' }));
jest.mock('@react-native-firebase/crashlytics', () =>
  mockSdk('crashlytics', { getCrashlytics: () => 'app' }),
);
jest.mock('@react-native-firebase/in-app-messaging', () =>
  mockSdk('inApp', { getInAppMessaging: () => 'app' }),
);
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging() {},
  getAPNSToken: async () => 'a1b2',
}));
jest.mock('@react-native-firebase/remote-config', () => ({}));
jest.mock('@sentry/react-native', () =>
  mockSdk('sentry', {
    reactNavigationIntegration() {},
    reactNativeTracingIntegration() {},
    mobileReplayIntegration() {},
  }),
);
jest.mock('mixpanel-react-native', () => ({
  Mixpanel: jest.fn(() => mockSdk('mixpanel', { getPeople: () => mockSdk('mixpanel.people') })),
}));
jest.mock('react-native-appsflyer', () => ({ __esModule: true, default: mockSdk('appsFlyer') }));
jest.mock('react-native-ux-cam', () => mockSdk('', { default: mockSdk('uxCam'), OcclusionType: {} }));
jest.mock('@microsoft/react-native-clarity', () => mockSdk('clarity', { LogLevel: { Verbose: 'Verbose' } }));
jest.spyOn(globalThis, 'fetch').mockResolvedValue({} as Response);

const KEYS = {
  EXPO_PUBLIC_FIREBASE: '1',
  EXPO_PUBLIC_MONITORING: 'https://key@errors.example/1',
  EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN: 'token',
  EXPO_PUBLIC_ATTRIBUTION_KEY: 'devKey',
  EXPO_PUBLIC_RECORDING_KEY: 'appKey',
  EXPO_PUBLIC_CLARITY_ID: 'project',
};
const settled = () => new Promise(done => setTimeout(done));
const callsOf = (name: string) => mockCalls.filter(([called]) => called === name).map(call => call.slice(1));
const previousHandler = jest.fn();
let globalHandler: (error: unknown, isFatal: boolean) => void;

async function start(environment: string, keys: object = KEYS) {
  jest.resetModules();
  mockCalls = [];
  mockPhone.stored.clear();
  globalHandler = previousHandler.mockClear();
  const setGlobalHandler = (handler: typeof globalHandler) => {
    globalHandler = handler;
  };
  Object.assign(globalThis, { ErrorUtils: { getGlobalHandler: () => globalHandler, setGlobalHandler } });
  for (const name of Object.keys(KEYS)) delete process.env[name];
  Object.assign(process.env, keys, { EXPO_PUBLIC_ENVIRONMENT: environment });
  const app = {
    ...(require('./analytics') as typeof import('./analytics')),
    ...(require('./monitoring') as typeof import('./monitoring')),
    ...(require('./outside') as typeof import('./outside')),
    ...(require('./log') as typeof import('./log')),
  };
  app.startAnalytics();
  await settled();
  return app;
}
// The first start compiles the modules, which takes longer than a test may.
beforeAll(() => start('PROD'), 60_000);
afterAll(() => {
  for (const name of [...Object.keys(KEYS), 'EXPO_PUBLIC_ENVIRONMENT']) delete process.env[name];
});

test.each<[string, object, string[], unknown[]]>([
  [
    'PROD',
    KEYS,
    ['sentry', 'inApp', 'appsFlyer', 'mixpanel', 'uxCam', 'crashlytics', 'clarity'],
    [['app', true]],
  ],
  ['QA', KEYS, ['inApp', 'mixpanel', 'crashlytics'], [['app', false]]],
  ['PROD', {}, [], []],
])('the SDKs that start in %s, case %#', async (environment, keys, started, collection) => {
  const { recordErrorToSentry } = await start(environment, keys);
  recordErrorToSentry(new Error('caught'));
  expect([...new Set(mockCalls.map(([name]) => name.split('.')[0]))]).toEqual(started);
  expect(callsOf('crashlytics.setCrashlyticsCollectionEnabled')).toEqual(collection);
  expect(callsOf('sentry.captureException')).toHaveLength(started.includes('sentry') ? 1 : 0);
});

test('events identify the user once, and signing out makes the services forget them', async () => {
  const { trackEventName, signOutOfAnalytics } = await start('PROD');
  mockPhone.stored.set('LOGIN_OBJECT', '{"id":7,"role":"Owner"}');
  await trackEventName(events.CALL_US_EVENT);
  await trackEventName('loan tab-2').finally(signOutOfAnalytics);
  await settled();
  expect(mockCalls.map(([name]) => name).filter(name => name.startsWith('mixpanel'))).toEqual(
    ['init', 'track', 'identify', 'people.set', 'track', 'reset'].map(name => `mixpanel.${name}`),
  );
  expect(callsOf('mixpanel.people.set')).toEqual([[{ $first_name: '7', $last_name: 'Owner' }]]);
  expect(callsOf('analytics.logEvent').at(-1)?.[1]).toBe('loan_tab_2');
  expect(callsOf('analytics.setUserProperties').at(-1)?.[1]).toMatchObject({ User_ID: null });
  expect(callsOf('crashlytics.setAttributes').at(-1)?.[1]).toMatchObject({ User_ID: '', user_mobile: '' });
});

test('the event-tracking API gets events only where a build has its key', async () => {
  const { postEvent } = await start('QA');
  await postEvent('call', {}, { id: 7 });
  expect(fetch).not.toHaveBeenCalled();
  process.env.EXPO_PUBLIC_EVENT_KEY = 'key';
  await postEvent('call', {}, { id: 7 });
  delete process.env.EXPO_PUBLIC_EVENT_KEY;
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('an SDK that throws does not keep an event from the others', async () => {
  const { trackEventName } = await start('PROD');
  require('@react-native-firebase/analytics').logEvent = () => {
    throw new Error('reserved name');
  };
  const logged = jest.spyOn(console, 'debug').mockImplementation();
  await trackEventName('error');
  expect(callsOf('analytics.logEvent')).toEqual([]);
  expect(callsOf('crashlytics.log')).toContainEqual(['app', 'error']);
  logged.mockRestore();
});

test('only harmless errors are kept from the global handler', async () => {
  await start('PROD');
  const fault = new TypeError('x is undefined');
  globalHandler(new Error('SIGABRT in a worker'), true);
  globalHandler(fault, true);
  expect(previousHandler.mock.calls).toEqual([[fault, true]]);
});

type Hooks = Record<
  'beforeSend' | 'beforeBreadcrumb' | 'beforeSendTransaction',
  (...values: object[]) => unknown
>;
const sentryHooks = () => callsOf('sentry.init')[0]![0] as Hooks;

test.each([
  [new TypeError('x is undefined'), {}, true],
  [undefined, {}, true],
  [new Error('appsflyer timed out'), {}, false],
  [Object.assign(new Error('crash'), { isNativeError: true }), {}, false],
  [undefined, { exception: { values: [{ value: '[remoteConfig/unknown]' }] } }, false],
])('error monitoring filters %p in %j', async (originalException, event, isSent) => {
  await start('PROD');
  expect(sentryHooks().beforeSend(event, { originalException })).toBe(isSent ? event : null);
});

test.each([
  ['https://api.example/gateway/v1/user/logout/s3cret', 'https://api.example/gateway/v1/user/logout/***'],
  ['https://api.example/user?phone=s3cret', 'https://api.example/user'],
  [`${MAPBOX_DIRECTION}46.6,24.8;46.7,24.9?access_token=s3cret`, `${MAPBOX_DIRECTION}***`],
])('%s is redacted in every report', async (url, redacted) => {
  const { log } = await start('PROD');
  log(url);
  expect(callsOf('crashlytics.log')).toEqual([['app', redacted]]);
  const { beforeSend, beforeBreadcrumb, beforeSendTransaction } = sentryHooks();
  const span = { description: `GET ${url}`, data: { url, 'http.url': url, 'http.query': '?s3cret' } };
  for (const report of [
    beforeSend({ request: { url } }, {}),
    beforeBreadcrumb({ data: { url } }),
    beforeSendTransaction({ spans: [span] }),
  ]) {
    expect(JSON.stringify(report)).toContain(redacted);
    expect(JSON.stringify(report)).not.toContain('s3cret');
  }
});

test.each([
  ['android', 'firebase-token'],
  ['ios', 'a1b2'],
])('on %s uninstalls are measured with the token %s', async (OS, token) => {
  mockPhone.OS = OS;
  const { services } = await start('QA');
  services.attribution?.pushToken?.('firebase-token');
  await settled();
  expect(callsOf('appsFlyer.updateServerUninstallToken')).toEqual([[token, expect.any(Function)]]);
});
