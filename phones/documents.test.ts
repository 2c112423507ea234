import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { PdfFrame } from '#/platform/PdfFrame';
import { saveFile } from '#/platform/phone';

const mockSaved = new Map<string, string>();
jest.mock('expo-file-system', () => ({
  Paths: { document: 'documents' },
  File: class {
    name: string;
    constructor(_folder: string, name: string) {
      this.name = name;
    }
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
