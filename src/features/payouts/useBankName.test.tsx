/*
 * Renders the lookup hook with a complete IBAN, ends its first request, and checks the problem
 * text that results.
 */
import { renderHook } from '@testing-library/react-native';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useBankName } from './useBankName';

// An undefined status makes the request fail without an answer. An undefined problem expects an
// empty text.
test.each([
  ['is refused blames the IBAN', 400, 'EWallet.bankNotFound'],
  ['gets no answer does not', undefined, 'app.somethingWentWrong'],
  ['comes after the session’s end does not', 401, undefined],
] as const)('a lookup of the bank that %s', async (_, status, problem) => {
  const { calls, onPage } = start();
  const { result } = renderHook(() => useBankName('0380000000608010167519'), { wrapper: onPage });
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect(result.current.problem).toBe(problem ? strings(problem) : '');
});
