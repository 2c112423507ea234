import type * as RemoteValues from './remoteValues';

const mockStored = new Map<string, string>();
jest.mock('#/platform/storage', () => ({
  read: async (key: string) => mockStored.get(key) ?? null,
  write: async (key: string, value: string) => mockStored.set(key, value),
}));
jest.mock('#/platform/vendors', () => jest.requireActual('#/platform/vendors.native'));
jest.mock('@react-native-firebase/analytics', () => ({}));
jest.mock('@react-native-firebase/crashlytics', () => ({}));
jest.mock('@react-native-firebase/in-app-messaging', () => ({}));
jest.mock('@react-native-firebase/messaging', () => ({}));
jest.mock('@react-native-firebase/remote-config', () => ({
  getRemoteConfig: () => ({}),
  fetchAndActivate: async () => true,
  getAll: () => ({ banner: { asString: () => 'from Firebase' } }),
}));

const send = jest.spyOn(globalThis, 'fetch');
const answer = (status: number, body: string) =>
  send.mockResolvedValue({ status, text: async () => body } as Response);
function startApp() {
  jest.resetModules();
  return require('./remoteValues') as typeof RemoteValues;
}
// The first start compiles the modules, which takes longer than a test may.
beforeAll(() => void startApp(), 60_000);
beforeEach(() => {
  mockStored.clear();
  answer(200, '{"banner":"variantA","config":{"isNew":true}}').mockClear();
});
afterEach(() => {
  delete process.env.EXPO_PUBLIC_HOSTS;
  delete process.env.EXPO_PUBLIC_FIREBASE;
});

test("values come from the environment's server, in one request for callers that overlap or follow soon", async () => {
  process.env.EXPO_PUBLIC_HOSTS = '{"DEV4":{"api":"https://api.example"}}';
  const { fetchRemote, remoteValue } = startApp();
  await Promise.all([fetchRemote(), fetchRemote()]);
  await fetchRemote(10_000);
  expect(send.mock.calls.map(([url]) => url)).toEqual(['https://api.example/gateway/v1/remote-config']);
  expect(['banner', 'config', 'toString'].map(remoteValue)).toEqual([
    'variantA',
    '{"isNew":true}',
    undefined,
  ]);

  answer(200, '{}');
  await fetchRemote();
  expect(remoteValue('banner')).toBeUndefined();
});

test.each([
  [500, '{}'],
  [200, '{"status":false}'],
  [200, 'null'],
  [200, '<html>'],
])('after a restart, the last values outlast status %i with %s', async (status, body) => {
  await startApp().fetchRemote();
  answer(status, body);
  const { fetchRemote, remoteValue } = startApp();
  await expect(fetchRemote()).rejects.toThrow();
  expect(remoteValue('banner')).toBe('variantA');
});

test('a build with Firebase asks only Firebase', async () => {
  process.env.EXPO_PUBLIC_FIREBASE = '1';
  const { fetchRemote, remoteValue } = startApp();
  await fetchRemote();
  expect(remoteValue('banner')).toBe('from Firebase');
  expect(send).not.toHaveBeenCalled();
});
