import { app, install } from './support/app';
import { phone } from './support/nativeModules';
import { seeHomes } from './support/steps';

const SPLASH = process.env.EXPO_OS === 'android' ? 600 : 1000;

// Only a build with a message service asks for the permission.
jest.mock('#/platform/vendors', () => ({ vendors: { push: { listen() {} } } }));

/** Ends the splash, which stays until then. */
let endSplash: (() => void) | undefined;
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(set, self, [then, time, ...rest]) {
    if (time !== SPLASH) return Reflect.apply(set, self, [then, time, ...rest]);
    endSplash ??= then;
  },
});

test('the homes load beneath the splash, which nothing disturbs', async () => {
  await install();
  await app.waitFor(() =>
    expect(app.screen.queryAllByTestId('virediroCard', { includeHiddenElements: true })).not.toHaveLength(0),
  );
  // Screen readers find none of them yet.
  expect(app.screen.queryAllByTestId('virediroCard', { includeHiddenElements: false })).toHaveLength(0);
  expect(phone.asked).toEqual([]);

  const { BackHandler, DeviceEventEmitter } = require('react-native');
  const leave = jest.spyOn(BackHandler, 'exitApp');
  DeviceEventEmitter.emit('hardwareBackPress');
  expect(leave).toHaveBeenCalledTimes(process.env.EXPO_OS === 'android' ? 1 : 0);

  await app.act(async () => endSplash?.());
  await seeHomes();
  await app.waitFor(() => expect(phone.asked).toEqual(['notifications']));
});
