import { act, renderHook, waitFor } from '@testing-library/react-native';
import { emit } from '#/services/bus';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useLinks } from './links';

const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({
  ...jest.requireActual('#/components/notices/Banner'),
  showBanner: ({ text }: { text?: string }) => mockShown(text),
}));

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
  await third?.answer({ module: 'deals' });
  await second?.answer({ module: 'saved' });
  expect(shown()).toBe('/third');

  // A partner's page resolves its own link.
  await act(async () => testDoor.openLink('/fourth'));
  await act(async () => emit('LINK_RESOLVED', { deepLinkData: {}, deepLinkUrlData: '/fifth' }));
  await calls[3]?.answer({ module: 'deals' });
  expect(shown()).toBe('/fifth');
});

test.each([
  ['gets no answer says so', undefined, [strings('app.somethingWentWrong')]],
  ['leads nowhere says nothing', 404, []],
])('a link that %s', async (_, status, told) => {
  const { calls, inStore } = start();
  renderHook(useLinks, { wrapper: inStore });
  await act(async () => testDoor.openLink('/any'));
  await waitFor(() => expect(calls).toHaveLength(1));
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect(mockShown.mock.calls.flat()).toEqual(told);
  mockShown.mockClear();
});
