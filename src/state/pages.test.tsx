import { renderHook } from '@testing-library/react-native';
import { usePages } from './pages';

test('an end that is reached during a refresh is followed by the next page', () => {
  const load = jest.fn();
  const { result, rerender } = renderHook(
    ({ busy }: { busy: boolean }) =>
      usePages({ held: 12, size: 12, busy, query: 'all', isAnswered: true, load }),
    { initialProps: { busy: true } },
  );
  result.current.more();
  expect(load).not.toHaveBeenCalled();
  rerender({ busy: false });
  expect(load.mock.calls).toEqual([[1]]);
});
