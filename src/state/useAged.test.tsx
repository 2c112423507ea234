import { refresh } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { isOnline } from '#/platform/life';
import { start } from '#/testing/store';
import { useAged } from './useAged';
import { useOnFocus } from './useOnFocus';

jest.mock('#/platform/life', () => jest.requireActual('#/platform/life.native'));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);

const pause = (ms: number) => new Promise(done => setTimeout(done, ms));

test('what a phone asks for with each visit is not asked for twice once it is hours old', async () => {
  // A phone answers one question after the other.
  let last = Promise.resolve<unknown>(undefined);
  jest.mocked(refresh).mockImplementation(async () => {
    last = last.then(() => pause(20));
    await last;
    return { isConnected: true } as Awaited<ReturnType<typeof refresh>>;
  });
  const listen = jest.spyOn(AppState, 'addEventListener');
  const asked = jest.fn();
  const { onPage } = start();
  // Tests are offline otherwise.
  jest.mocked(isOnline).mockRestore();
  renderHook(
    () => {
      const ask = () => {
        noteAsked();
        asked();
      };
      const noteAsked = useAged(ask);
      useOnFocus(ask);
    },
    { wrapper: onPage },
  );
  expect(asked).toHaveBeenCalledTimes(1);
  const turn = (state: 'background' | 'active') => {
    for (const [, changed] of listen.mock.calls) changed(state);
  };
  turn('background');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 4 * 3_600_000);
  await act(async () => {
    turn('active');
    await pause(500);
  });
  expect(asked).toHaveBeenCalledTimes(2);
  clock.mockRestore();
});
