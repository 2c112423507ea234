/*
 * Taps twice in one go on a confirmation and counts what follows: calls of `send`, and requests to
 * the sign-in address for a code. The prompt and the navigation are mocked, while the store is a
 * real one.
 */
import { act, renderHook } from '@testing-library/react-native';
import { LOGIN_URL } from '#/services/endpoints/session';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { useConfirmMoney } from './useConfirmMoney';

const mockPrompt = jest.fn();
const mockNavigation = { isFocused: jest.fn(), navigate: jest.fn() };
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  // The arrow function puts off reading `mockPrompt` until the prompt is asked for, because Jest
  // lifts this mock above the constants.
  confirmPerson: () => mockPrompt(),
}));
jest.mock('#/services/navigation', () => ({ useAppNavigation: () => mockNavigation }));

const passes = () => Promise.resolve('yes');

// The last two columns are the expected calls of `send` and the expected requests for a code.
test.each([
  ['a passed prompt sends once', passes, {}, 1, 0],
  ['a refused prompt asks for a code', () => Promise.resolve('no'), {}, 0, 1],
  ['a broken sensor asks for a code', () => Promise.reject(new Error('sensor')), {}, 0, 1],
  ['a page that was left sends nothing', passes, { hasLeft: true }, 0, 0],
  ['a session that ends during the prompt sends nothing', passes, { signsOut: true }, 0, 0],
  ['a request in flight blocks the next', passes, { isSending: true }, 0, 0],
])(
  'on a double tap, %s',
  async (_, prompt, state: { hasLeft?: boolean; isSending?: boolean; signsOut?: boolean }, sent, codes) => {
    const { store, inStore, calls } = start();
    mockPrompt.mockImplementation(prompt);
    mockNavigation.isFocused.mockReturnValue(!state.hasLeft);
    const step = {
      page: routes.WALLET_WITHDRAW_PAGE_ROUTE,
      codeText: '',
      isSending: Boolean(state.isSending),
    };
    const { confirmMoney } = renderHook(() => useConfirmMoney(step), { wrapper: inStore }).result.current;
    const send = jest.fn();

    await act(() => {
      // Both taps start before the prompt answers, so the second one meets the first one's
      // `isPrompting` mark.
      const taps = Promise.all([confirmMoney(send), confirmMoney(send)]);
      // Dispatched after the taps have noted their session, so the comparison after the prompt
      // finds a different one.
      if (state.signsOut) store.dispatch({ type: 'RESET_USER_DATA' });
      return taps;
    });
    expect(send).toHaveBeenCalledTimes(sent);
    expect(calls.filter(({ path }) => path.endsWith(LOGIN_URL))).toHaveLength(codes);
    for (const call of calls) await call.fail();
  },
);
