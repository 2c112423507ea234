import { act, renderHook } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { SAVE_INSIGHTS_URL } from '#/services/endpoints/insights';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useInsightsLock } from './useInsightsLock';

const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

test('an unlock without an answer is told', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const { result } = renderHook(() => useInsightsLock(5), { wrapper: onPage });
  act(() => result.current.handleButtonPress());
  await calls.find(({ path }) => SAVE_INSIGHTS_URL.startsWith(path))?.fail();
  expect(mockShown.mock.calls).toEqual([
    [expect.objectContaining({ text: strings('app.somethingWentWrong') })],
  ]);
});
