import { act, renderHook } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { useAsk } from './useAsk';

let mockIsOnline = true;
jest.mock('#/platform/life', () => ({
  ...jest.requireActual('#/platform/life'),
  useOnline: () => mockIsOnline,
}));

test('a covered page asks for what it lacks once it is in front again, not when the connection returns', async () => {
  const { calls, navigation, onPage } = start();
  const { rerender } = renderHook(() => useAsk({ type: 'INSIGHTES_DATA_REQUEST' }), {
    wrapper: onPage,
  });
  const connect = (isOnline: boolean) =>
    act(async () => {
      mockIsOnline = isOnline;
      rerender(undefined);
    });
  const asked = () => calls.splice(0).length;
  // Not `fail`: what got no answer is sent a second time a little later, into the next test on a busy machine.
  await calls[0]?.answer({}, 500);
  expect(asked()).toBe(1);

  await act(async () => navigation.navigate('AUCTION_FAQ_PAGE_ROUTE'));
  await connect(false);
  await connect(true);
  expect(asked()).toBe(0);
  await act(async () => navigation.goBack());
  expect(asked()).toBe(1);

  await connect(false);
  await connect(true);
  expect(asked()).toBe(1);
});

test('a page that comes back hours later asks again, a little later it does not', async () => {
  const { calls, navigation, onPage } = start();
  renderHook(() => useAsk({ type: 'INSIGHTES_DATA_REQUEST' }), { wrapper: onPage });
  let now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);
  const comeBackAfter = async (hours: number) => {
    await act(async () => navigation.navigate('AUCTION_FAQ_PAGE_ROUTE'));
    now += hours * 3_600_000;
    await act(async () => navigation.goBack());
    await act(() => new Promise(done => setTimeout(done)));
  };
  await comeBackAfter(2);
  expect(calls).toHaveLength(1);
  await comeBackAfter(2);
  expect(calls).toHaveLength(2);
  await comeBackAfter(2);
  expect(calls).toHaveLength(2);
  clock.mockRestore();
});
