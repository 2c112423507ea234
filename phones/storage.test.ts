import { read, write } from '#/platform/storage';
import { phone } from './support/nativeModules';

const isAndroid = process.env.EXPO_OS === 'android';

test('a session that is deleted while it is being stored is gone', async () => {
  await Promise.all([write('LOGIN_OBJECT', '{"token":"t"}'), write('LOGIN_OBJECT', null)]);
  expect(await read('LOGIN_OBJECT')).toBeNull();
});

test('a write waits for none of another key', async () => {
  const written: string[] = [];
  const keep = async (name: string) => {
    await write(name, 'kept');
    written.push(name);
  };
  await Promise.all(['LOGIN_OBJECT', 'LANGUAGE_CODE_ASYNC_KEY'].map(keep));
  // Sealing takes longer.
  expect(written).toEqual(['LANGUAGE_CODE_ASYNC_KEY', 'LOGIN_OBJECT']);
});

test('a session outlives a moment in which its key can not be read, and the move of that key', async () => {
  await write('root', 'kept');
  const key = phone.keychain.get('device-key');
  phone.keychain.clear();
  phone.keychain.set('storage-key', key);
  jest.resetModules();
  const library = require('expo-secure-store');
  jest.spyOn(library, 'getItemAsync').mockRejectedValueOnce(new Error('busy'));
  expect(await require('#/platform/storage').read('root')).toBe('kept');
  expect(phone.keychain.get('device-key')).toBe(key);
  expect(phone.keychain.has('storage-key')).toBe(false);
});

test('what can not be read is not written over until it has been', async () => {
  const { read, write } = require('#/platform/storage');
  await write('LANGUAGE_CODE_ASYNC_KEY', 'en');
  jest
    .spyOn(require('@react-native-async-storage/async-storage'), 'getItem')
    .mockRejectedValueOnce(new Error('busy'));
  expect(await read('LANGUAGE_CODE_ASYNC_KEY', [])).toBeNull();
  expect(await write('LANGUAGE_CODE_ASYNC_KEY', 'ar')).toBe(false);
  expect(await read('LANGUAGE_CODE_ASYNC_KEY')).toBe('en');
  expect(await write('LANGUAGE_CODE_ASYNC_KEY', 'ar')).toBe(true);
});

test.each([
  ['has lost its key', () => phone.keychain.clear()],
  ['is damaged', () => phone.storage.set('root', 'no record')],
])('a record that %s makes room for another, and is not thrown away', async (_, spoil) => {
  await write('root', 'old');
  spoil();
  const left = phone.storage.get('root');
  jest.resetModules();
  const next = require('#/platform/storage');
  expect(await next.read('root')).toBeNull();
  expect(await next.write('root', 'new')).toBe(true);
  expect(await next.read('root')).toBe('new');
  expect(phone.storage.get('root-unreadable')).toBe(left);
});

if (isAndroid)
  test('a guest whose phone has lost the key for good waits for it only once', async () => {
    await write('root', 'old');
    phone.lostKeys.add('');
    for (const held of [null, 'new']) {
      jest.resetModules();
      const next = require('#/platform/storage');
      expect(await next.read('root', [])).toBe(held);
      expect(await next.write('root', 'new')).toBe(true);
    }
    phone.lostKeys.clear();
  });

describe('after a start for which the key store has refused too long', () => {
  afterEach(() => {
    phone.isLocked = false;
    phone.lostKeys.clear();
  });

  type Case = [string, () => void, late: string | null | undefined];
  const lost: Case[] = [
    ['has lost another key, is read', () => phone.lostKeys.add('probe'), 'old'],
    ['has lost its key for good, makes room', () => phone.lostKeys.add(''), null],
  ];
  test.each<Case>([
    ['refuses it still, is left alone', () => Object.assign(phone, { isLocked: true }), undefined],
    ['gives it by now, is read', () => {}, 'old'],
    ...(isAndroid ? lost : []),
  ])('a record that the phone %s', async (_, spoil, late) => {
    phone.keychain.clear();
    phone.storage.clear();
    jest.resetModules();
    await require('#/platform/storage').write('root', 'old');
    const left = phone.storage.get('root');
    phone.isLocked = true;
    jest.resetModules();
    const next = require('#/platform/storage');
    expect(await next.read('root', [])).toBeNull();
    phone.isLocked = false;
    spoil();
    expect(await next.write('root', 'new')).toBe(false);
    expect(await next.readLate('root')).toBe(late);
    expect(await next.write('root', 'new')).toBe(late !== undefined);
    if (late === null) expect(phone.storage.get('root-unreadable')).toBe(left);
    phone.isLocked = false;
    jest.resetModules();
    expect(await require('#/platform/storage').read('root', [])).toBe(late === undefined ? 'old' : 'new');
  });
});

test('changes that come together are sealed together, at the latest when the app leaves the front', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const turn = () => new Promise(setImmediate);
  const { AppState } = require('react-native');
  const { configureStore } = require('#/app/store');
  const { store, persistor } = configureStore();
  while (!persistor.getState().bootstrapped) await turn();
  const sealed = jest.spyOn(phone.storage, 'set');
  for (const data of ['1.1', '1.2', '1.3']) {
    store.dispatch({ type: 'UPDATE_APP_VERSION', payload: { data } });
    jest.advanceTimersByTime(100);
    await turn();
  }
  for (const [, changed] of AppState.addEventListener.mock.calls) changed('inactive');
  while (!sealed.mock.calls.length) await turn();
  expect(sealed).toHaveBeenCalledTimes(1);
  expect(await require('#/platform/storage').read('root')).toContain('1.3');
  // The first use of the store compiles the whole app.
}, 600_000);
