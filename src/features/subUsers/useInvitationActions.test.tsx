import { act, renderHook } from '@testing-library/react-native';
import * as phone from '#/platform/phone';
import { start } from '#/testing/store';
import { useInvitationActions } from './useInvitationActions';

test.each([
  ['that got no answer', undefined, 1],
  ['that a gateway gave up', 502, 1],
  ['that the server refused', 409, 0],
])('after a cancellation %s the list is read again, unless nothing was done', async (_, status, reads) => {
  const { calls, onPage } = start();
  jest.spyOn(phone, 'ask').mockImplementation((_title, _text, buttons) => buttons[1]?.onPress?.());
  const reload = jest.fn();
  const { result } = renderHook(() => useInvitationActions({ reload, closeMenu() {} }), { wrapper: onPage });
  await act(async () => result.current.rowsFor({ invitationId: 7, statusId: 1 })[0]?.onPress());
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect([reload.mock.calls.length, result.current.busy]).toEqual([reads, false]);
});
