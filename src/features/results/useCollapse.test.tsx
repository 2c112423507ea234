import { act, render } from '@testing-library/react-native';
import { Kept } from '#/components/pages/Kept';
import { useCollapse } from './useCollapse';

type Bar = ReturnType<typeof useCollapse>;

function List({ tell }: { tell: (bar: Bar) => void }) {
  tell(useCollapse(52));
  return null;
}

test('a bar that is on its way when its list goes out of sight has gone when that comes back', () => {
  jest.useFakeTimers();
  const tell = jest.fn<void, [Bar]>();
  const page = (isShown: boolean) => (
    <Kept isShown={isShown}>
      <List tell={tell} />
    </Kept>
  );
  const { rerender } = render(page(true));
  const { away, onMove } = tell.mock.calls[0]![0];
  act(() => {
    onMove(500);
    jest.advanceTimersByTime(100);
  });
  rerender(page(false));
  rerender(page(true));
  act(() => jest.advanceTimersByTime(1000));
  expect(away.get()).toBe(1);
});
