import { act, renderHook } from '@testing-library/react-native';
import * as phone from '#/platform/phone';
import { start } from '#/testing/store';
import { useInvitationActions } from './useInvitationActions';

test.each([
  ['got no answer, the list is read again', undefined, 1],
  ['was refused, the list is read again', 409, 1],
  ['found the session ended, the list stays', 401, 0],
])('after a cancellation that %s', async (_, status, reads) => {
  const { calls, onPage } = start();
  jest.spyOn(phone, 'ask').mockImplementation((_title, _text, buttons) => buttons[1]?.onPress?.());
  const reload = jest.fn();
  const { result } = renderHook(() => useInvitationActions({ reload, closeMenu() {} }), { wrapper: onPage });
  await act(async () => result.current.rowsFor({ invitationId: 7, statusId: 1 })[0]?.onPress());
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect([reload.mock.calls.length, result.current.busy]).toEqual([reads, false]);
});
