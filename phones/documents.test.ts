import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { PageFrame } from '#/platform/PageFrame';
import { PdfFrame } from '#/platform/PdfFrame';
import { saveFile } from '#/platform/phone';
import { clearTraces } from '#/platform/traces';
import { phone } from './support/nativeModules';

const mockSaved = new Map<string, string>();
jest.mock('expo-file-system', () => ({
  Paths: { document: 'documents' },
  Directory: class {
    list = () => [...mockSaved.keys()].map(name => ({ name, delete: () => mockSaved.delete(name) }));
  },
  File: class {
    name: string;
    constructor(...path: string[]) {
      this.name = path.at(-1)!;
    }
    delete = () => mockSaved.delete(this.name);
    get exists() {
      return mockSaved.has(this.name);
    }
    static downloadFileAsync = async (address: string, { name }: { name: string }) =>
      mockSaved.set(name, address);
  },
}));

test('a swipe changes no prop of the PDF view, and a new scale keeps the page', async () => {
  const frame = (page: number, scale: number) => createElement(PdfFrame, { address: 'a.pdf', page, scale });
  await render(frame(1, 1));
  screen.root?.props.onPageChanged(2);
  await screen.rerender(frame(2, 1));
  expect(screen.root?.props).toMatchObject({ page: 1, scale: 1 });
  await screen.rerender(frame(2, 1.5));
  expect(screen.root?.props).toMatchObject({ page: 2, scale: 1.5 });
});

test('a document that is downloaded each time leaves no copy, and one of the person’s own stays', async () => {
  for (const address of ['https://files.example/letter.pdf', 'file:///own.pdf']) {
    const path = `/${address.split('/').at(-1)}`;
    mockSaved.set(`file://${path}`, address);
    await render(createElement(PdfFrame, { address, isFresh: true }));
    screen.root?.props.onLoadComplete(1, path);
    await screen.unmount();
  }
  expect([...mockSaved.keys()]).toEqual(['file:///own.pdf']);
  mockSaved.clear();
});

// On the page below somebody may be paying, or be signed in.
test.each([true, false])(
  'what private pages leave behind goes with the last page (private: %s)',
  async isPrivate => {
    phone.traces.clear();
    const open = (name: string, isPrivate: boolean) => {
      const source = { uri: `https://${name}.example` };
      return render(createElement(PageFrame, { source, isPrivate }));
    };
    const below = await open('bank', isPrivate);
    const above = await open('loan', true);
    await above.unmount();
    const isShared = process.env.EXPO_OS === 'android';
    expect([...phone.traces]).toEqual([
      ...(isShared || !isPrivate ? ['https://bank.example'] : []),
      ...(isShared ? ['https://loan.example'] : []),
    ]);
    await below.unmount();
    if (isShared) expect(phone.traces.size).toBe(0);
  },
);

test('a sign-out takes documents and picked files out of the cache, and leaves the pictures of homes', async () => {
  for (const name of ['1f.pdf', '2e.pdf.tmp', 'DocumentPicker', 'ImagePicker', 'image_manager_disk_cache'])
    mockSaved.set(name, '');
  await clearTraces();
  expect([...mockSaved.keys()]).toEqual(['image_manager_disk_cache']);
  mockSaved.clear();
});

// Android's download manager does this by itself.
(process.env.EXPO_OS === 'ios' ? test : test.skip)(
  'a second invoice leaves the first one there',
  async () => {
    for (const address of ['first', 'second', 'third']) await saveFile(address, 'invoice.pdf');
    expect(Object.fromEntries(mockSaved)).toEqual({
      'invoice.pdf': 'first',
      'invoice-2.pdf': 'second',
      'invoice-3.pdf': 'third',
    });
  },
);
