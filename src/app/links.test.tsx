/*
 * Tests `useLinks` with a mounted hook and a test store. Links come in through `testDoor`, the
 * requests they cause gather in `calls`, and each is answered by hand, so a test can choose the
 * order of the replies.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import * as phone from '#/platform/phone';
import { emit } from '#/services/bus';
import { start } from '#/testing/store';
import { useLinks } from './links';

const { testDoor } = globalThis as unknown as { testDoor: { openLink: (url: string) => void } };

test('of two links the later one stays, whichever is resolved first', async () => {
  const { calls, inStore } = start();
  const { result } = renderHook(useLinks, { wrapper: inStore });
  const shown = () => result.current.link?.deepLinkUrlData;
  for (const url of ['/first', '/second', '/third']) await act(async () => testDoor.openLink(url));
  await waitFor(() => expect(calls).toHaveLength(3));
  const [first, second, third] = calls;
  await first?.answer({ module: 'deals' });
  expect(shown()).toBe('/first');
  // The third is answered before the second, so the second reply arrives late and must not push
  // '/third' aside.
  await third?.answer({ module: 'deals' });
  await second?.answer({ module: 'saved' });
  expect(shown()).toBe('/third');

  // A partner's page resolves its own link.
  await act(async () => testDoor.openLink('/fourth'));
  // While '/fourth' still waits, another link arrives already resolved. The reply to '/fourth'
  // then comes too late to count.
  await act(async () => emit('LINK_RESOLVED', { deepLinkData: {}, deepLinkUrlData: '/fifth' }));
  await calls[3]?.answer({ module: 'deals' });
  expect(shown()).toBe('/fifth');
});

test('the link of a reply signs a guest in, and shows its listing to whoever is signed in', async () => {
  const { store, calls, inStore } = start();
  const { result } = renderHook(useLinks, { wrapper: inStore });
  // `redi_url` is encoded and stays so: the link shown below is '%2Fvilla-7'. A guest gets the
  // whole address as `signInLink`, without any request.
  const reply = '/in?auth_token=t&entId=7&entType=95&srcPage=921&redi_url=%2Fvilla-7';
  const follow = () => act(async () => testDoor.openLink(reply));
  await follow();
  expect(result.current).toMatchObject({ link: null, signInLink: { url: reply } });
  expect(calls).toEqual([]);

  act(() => void store.dispatch(updateUserInfo({ data: { id: 8, token: 'own' } })));
  await follow();
  await calls.at(-1)?.answer({ module: 'property' });
  expect(result.current.link?.deepLinkUrlData).toBe('%2Fvilla-7');
});

test('a link that got no answer is offered again, one that was refused is not', async () => {
  const { calls, inStore } = start();
  const asked = jest.spyOn(phone, 'ask').mockReturnValue(undefined);
  const { result } = renderHook(useLinks, { wrapper: inStore });
  const follow = async (url: string) => {
    await act(async () => testDoor.openLink(url));
    return calls.at(-1)!;
  };
  // A 404 is an answer, so nobody is asked; `fail()` stands for none at all.
  await (await follow('/unknown')).answer(undefined, 404);
  expect(asked).not.toHaveBeenCalled();
  await (await follow('/deals')).fail();
  // The third argument of `ask` is the list of buttons, and the second button tries again.
  const [, , [, again]] = asked.mock.lastCall!;
  await act(async () => again!.onPress!());
  await calls.at(-1)!.answer({ module: 'deals' });
  expect(result.current.link?.deepLinkUrlData).toBe('/deals');
});
