import { act, renderHook } from '@testing-library/react-native';
import * as life from '#/platform/life';
import { ask } from '#/platform/phone';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useCreation } from './useCreation';

jest.mock('#/platform/phone', () => ({ ...jest.requireActual('#/platform/phone'), ask: jest.fn() }));
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

type Case = { status?: number; isOnline?: boolean; isCase?: boolean };

test.each([
  ['got no answer, the next press asks', {}, strings('app.unconfirmed'), 1],
  ['got none and opens no case, the next press sends', { isCase: false }, strings('app.unconfirmed'), 0],
  ['was refused, the next press sends', { status: 400 }, '', 0],
  ['never left, the next press sends', { isOnline: false }, undefined, 0],
])('after a form that %s', async (_, { status, isOnline = true, isCase = true }: Case, told, questions) => {
  jest.spyOn(life, 'useOnline').mockReturnValue(isOnline);
  const { calls, onPage } = start();
  const failed = jest.fn();
  const { result } = renderHook(() => useCreation('ADD_AN_AUCTION_LITE_REQUEST', { failed, isCase }), {
    wrapper: onPage,
  });
  const press = () => act(async () => result.current.send({ data: { bodyData: {} } }));
  await press();
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect(failed.mock.lastCall[0]).toBe(told);

  await press();
  const asked = jest.mocked(ask).mock.calls;
  expect([asked.length, calls.length]).toEqual([questions, 2 - questions]);
  await act(async () => asked[0]?.[2].at(-1)?.onPress?.());
  expect(calls).toHaveLength(2);
});
