import { act, renderHook } from '@testing-library/react-native';
import { Activity } from 'react';
import type { PickedFile } from '#/platform/phoneTypes';
import { sendFile } from '#/services/files';
import { start } from '#/testing/store';
import { uploadDocuments } from '../state/documentUploads';
import { useUploads } from './useUploads';

let mockComeBack = () => {};
jest.mock('#/platform/life', () => ({
  ...jest.requireActual('#/platform/life'),
  useForeground(then: () => void) {
    mockComeBack = then;
  },
}));
jest.mock('#/services/files', () => ({ ...jest.requireActual('#/services/files'), sendFile: jest.fn() }));

test('an upload that the phone cut off in the background goes again, whenever the app hears of it', async () => {
  const cut: (() => void)[] = [];
  jest.mocked(sendFile).mockImplementation(() => new Promise((_, fail) => cut.push(() => fail(new Error()))));
  const { result } = renderHook(() => useUploads({ type: uploadDocuments.type }), {
    wrapper: start().inStore,
  });
  const comeBack = () => act(async () => mockComeBack());
  const cutOff = () => act(async () => cut.at(-1)?.());
  const state = () => result.current.unsent[0]?.state;

  await act(async () => {
    result.current.send([{ name: 'deed.pdf' } as PickedFile]);
  });
  await comeBack();
  await cutOff();
  expect([cut.length, state()]).toEqual([2, 'sending']);

  await cutOff();
  expect([cut.length, state()]).toEqual([2, 'failed']);
  await comeBack();
  expect([cut.length, state()]).toEqual([3, 'sending']);
});

test('an upload that is stopped because its step is out of sight goes on when that shows again', async () => {
  const sent: string[] = [];
  jest.mocked(sendFile).mockImplementation((_api, _address, { file, stop }) => {
    sent.push(file.name);
    return new Promise((_, fail) => stop?.signal.addEventListener('abort', () => fail(new Error())));
  });
  const { inStore: InStore } = start();
  let mode: 'visible' | 'hidden' = 'visible';
  const { result, rerender } = renderHook(() => useUploads({ type: uploadDocuments.type }), {
    wrapper: ({ children }) => (
      <InStore>
        <Activity mode={mode}>{children}</Activity>
      </InStore>
    ),
  });
  const turn = (next: typeof mode) =>
    act(async () => {
      mode = next;
      rerender({});
    });
  await act(async () => {
    result.current.send([{ name: 'a.jpg' }, { name: 'b.jpg' }] as PickedFile[]);
  });
  await turn('hidden');
  await turn('visible');
  expect(sent).toEqual(['a.jpg', 'a.jpg']);
  expect(result.current.unsent.map(({ state }) => state)).toEqual(['sending', 'waiting']);
});
