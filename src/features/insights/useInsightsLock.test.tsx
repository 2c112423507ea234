/*
 * Checks that a failed unlock shows one banner with the right words. A request that gets no answer
 * gives the general text, while a refusal gives the server's own message.
 */
import { act, renderHook } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useInsightsLock } from './useInsightsLock';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The arrow function puts off reading this one until a banner is shown.
 */
const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

test.each([
  ['without an answer', () => Promise.reject(new Error('offline')), strings('app.somethingWentWrong')],
  [
    'that is refused',
    async () => new Response(JSON.stringify({ status: false, message: 'No views left.' })),
    'No views left.',
  ],
])('an unlock %s is told', async (_, respond, text) => {
  mockShown.mockClear();
  const { store, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const { result } = renderHook(() => useInsightsLock(5), { wrapper: onPage });
  jest.mocked(fetch).mockImplementationOnce(respond);
  await act(async () => result.current.handleButtonPress());
  // Compares the whole list of calls, so a second banner would fail the test too.
  expect(mockShown.mock.calls).toEqual([[expect.objectContaining({ text })]]);
});
