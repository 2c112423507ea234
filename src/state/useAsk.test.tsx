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
  await calls[0]?.fail();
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
