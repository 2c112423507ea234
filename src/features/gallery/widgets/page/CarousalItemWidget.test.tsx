import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PagerHandle } from '#/components/lists/Pager';
import { IMAGE } from '#/domain/listing/gallery';
import { start } from '#/testing/store';
import { CarousalItemWidget } from './CarousalItemWidget';

const mockGo = jest.fn();
jest.mock('#/components/lists/Pager', () => ({
  Pager: ({ ref }: { ref: React.RefObject<PagerHandle> }) => {
    ref.current = { go: mockGo };
    return null;
  },
}));

test('an auction’s photos turn by themselves, but not away from somebody who has touched them', async () => {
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
  fireEvent(screen.getByTestId('mediaCarousel'), 'touchStart');
  expect(turns()).toEqual([]);
});
