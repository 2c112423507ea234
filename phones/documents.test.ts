import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { PdfFrame } from '#/platform/PdfFrame';

test('a swipe changes no prop of the PDF view, and a new scale keeps the page', async () => {
  const frame = (page: number, scale: number) => createElement(PdfFrame, { address: 'a.pdf', page, scale });
  await render(frame(1, 1));
  screen.root?.props.onPageChanged(2);
  await screen.rerender(frame(2, 1));
  expect(screen.root?.props).toMatchObject({ page: 1, scale: 1 });
  await screen.rerender(frame(2, 1.5));
  expect(screen.root?.props).toMatchObject({ page: 2, scale: 1.5 });
});
