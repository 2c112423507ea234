import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PagerProps } from '#/components/lists/Pager';
import { IMAGE } from '#/domain/listing/gallery';
import { start } from '#/testing/store';
import { CarousalItemWidget } from './CarousalItemWidget';

const mockGo = jest.fn();
let mockSwipe: PagerProps<unknown>['onChange'];
jest.mock('#/components/lists/Pager', () => ({
  Pager: ({ ref, onChange }: PagerProps<unknown>) => {
    (ref as React.RefObject<unknown>).current = { go: mockGo };
    mockSwipe = onChange;
    return null;
  },
}));

test('an auction’s photos turn by themselves, but neither under a finger nor after a swipe', async () => {
  jest.useFakeTimers();
  const files = ['a', 'b'].map(content => ({ type: IMAGE, content }));
  const media = { auction: {} } as never;
  await render(
    <CarousalItemWidget media={media} medialFiles={files as never} height={9} onImagePress={() => {}} />,
    { wrapper: start().onPage },
  );
  const turns = () => {
    mockGo.mockClear();
    act(() => jest.advanceTimersByTime(3000));
    return mockGo.mock.calls.flat();
  };
  expect(turns()).toEqual([1]);
  const photos = screen.getByTestId('mediaCarousel');
  fireEvent(photos, 'touchStart');
  expect(turns()).toEqual([]);
  // Whoever scrolls the page may begin on a photo.
  fireEvent(photos, 'touchCancel');
  expect(turns()).toEqual([1]);
  act(() => mockSwipe?.(1, true));
  expect(turns()).toEqual([]);
});
